/*
 * Lets people narrow the desk's list by text, status and amount. The filter itself belongs to the
 * caller: the panel draws what it is given and hands back only the fields that change. Its own
 * state is just the text being typed and whether the further choices are open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { ChipRow } from '../../core/Chip';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { AmountField } from '../../core/NumberField';
import { ownText } from '../../core/ownText';
import { Row } from '../../core/Row';
import { colors, spacing, tint } from '../../core/theme';
import { Icon } from '../../platform/Icon';
import { statusLook } from './advance';
import { isUnreadable, type DeskFilter } from './deskRules';

/**
 * The chips follow this order. `as const` keeps each id a literal type, so that a chosen chip fits
 * the filter's `status` without a cast.
 */
const STATUSES = [
  'pending_manager',
  'pending_ceo',
  'pending_expert',
  'approved',
  'rejected',
  'paid',
  'settled',
] as const;

interface DeskFilterPanelProps {
  filter: DeskFilter;
  /**
   * Gets only the changed fields, so the caller has to merge them into the filter it holds.
   */
  change: (values: Partial<DeskFilter>) => void;
}

/** Narrows what the desk lists. The search counts once it is sent off, the rest at once. */
export function DeskFilterPanel({ filter, change }: DeskFilterPanelProps) {
  const { t } = useTranslation();
  // Kept apart from `filter.search`, so that typing a word of five letters changes the filter
  // once, when it is sent, and not five times.
  const [typed, setTyped] = useState('');
  // Closing only hides the chips and amounts. What was chosen there stays in `filter` and goes on
  // narrowing the list.
  const [open, setOpen] = useState(false);
  // Shared by the keyboard's search key and the button in the field, so both send the same text.
  const search = () => change({ search: typed });
  const placeholder = t('finance.deskSearchPlaceholder');
  // The first two ids are no single status, so they bring their own labels; `statusLook` names the
  // rest as it does on the cards.
  const statuses = [
    { id: 'all', label: t('finance.filterAll') },
    { id: 'pending', label: t('finance.filterPendingAll') },
    ...STATUSES.map((status) => ({ id: status, label: t(statusLook(status).label) })),
  ] as const;
  return (
    <>
      <Row style={styles.row}>
        <View style={styles.grow}>
          <FormField
            hideLabel
            skipFocusChain
            label={placeholder}
            placeholder={placeholder}
            value={typed}
            onChange={setTyped}
            autoCorrect={false}
            returnKeyType="search"
            onSubmitEditing={search}
            end={
              <Pressable
                {...buttonA11y(ownText(['جستجو', 'Search']))}
                onPress={search}
                style={styles.button}
              >
                <Icon name="search" size={20} color={colors.systemIndigo} />
              </Pressable>
            }
          />
        </View>
        <Pressable
          {...buttonA11y(ownText(['فیلتر', 'Filter']), { selected: open })}
          onPress={() => setOpen(!open)}
          style={[styles.button, styles.toggle, open && styles.open]}
        >
          <Icon
            name="options-outline"
            size={20}
            color={open ? colors.systemIndigo : colors.secondaryLabel}
          />
        </Pressable>
      </Row>
      {open ? (
        <>
          <ChipRow
            choices={statuses}
            chosen={filter.status}
            onChoose={(status) => change({ status })}
          />
          <Row style={styles.row}>
            {(['minAmount', 'maxAmount'] as const).map((bound) => {
              // Serves as the placeholder as well, since the field hides its label.
              const label = t(
                bound === 'minAmount' ? 'finance.deskMinAmount' : 'finance.deskMaxAmount',
              );
              // The key is computed from `bound`, so typing in the first field hands over `{
              // minAmount: text }` and leaves the maximum alone. An amount that can't be read
              // stays in the filter and is marked in its field, so people can correct it.
              return (
                <View key={bound} style={styles.grow}>
                  <AmountField
                    hideLabel
                    label={label}
                    placeholder={label}
                    value={filter[bound]}
                    error={isUnreadable(filter[bound]) ? t('finance.amountInvalid') : undefined}
                    onChange={(text) => change({ [bound]: text })}
                  />
                </View>
              );
            })}
          </Row>
        </>
      ) : null}
    </>
  );
}

/**
 * `button` sizes both the search button and the toggle, which keeps them equally high in the row.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.xs },
  grow: { flex: 1 },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  toggle: {
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.fill,
  },
  open: { borderColor: colors.systemIndigo, backgroundColor: tint(colors.systemIndigo) },
});
