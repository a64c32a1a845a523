import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { SheetFrame, type SheetProps } from './BottomSheet';
import { Button } from './Button';
import { FEmpty } from './cards';
import { useTranslation } from './i18n';
import { NotLoaded } from './LoadedPart';
import { ownText } from './ownText';
import { Row } from './Row';
import { matchesSearch } from './search';
import { SearchField } from './SearchField';
import { colors, spacing, typography } from './theme';
import type { LoadStatus } from './useLoad';

export interface Choice<Id extends string = string> {
  id: Id;
  label: string;
  detail?: string;
  /** What it is found by as well. */
  keywords?: string;
}

export type Choices<Id extends string = string> = readonly Choice<Id>[];

export interface ChoiceSheetProps<Id extends string> extends Omit<SheetProps, 'children'> {
  /** Given as they are, or as `useLoad` has them. */
  choices: Choices<Id> | LoadStatus<Choices<Id>>;
  chosen?: Id | readonly Id[];
  onChoose: (id: Id) => void;
  /** Stays open after a choice, with "Done" in place of "Cancel". */
  several?: boolean;
  /** Says that there is nothing to choose from. */
  empty?: string;
  /** Asks for a search in these words, however short the list is. */
  searchPlaceholder?: string;
  /** What the button says that leaves the sheet. */
  closeLabel?: string;
  /** For a search by the gateway, which then finds the choices; long lists are searched here. */
  search?: { query: string; onChange: (query: string) => void; placeholder?: string };
}

const SEARCHED_FROM = 9;

/** Lets the user pick one of a list, or several. */
export function ChoiceSheet<Id extends string>(props: ChoiceSheetProps<Id>) {
  const { visible, onClose, title, hint, several, closeLabel, search } = props;
  const { t } = useTranslation();
  return (
    <SheetFrame
      visible={visible}
      onClose={onClose}
      title={title}
      hint={hint}
      // Many press there to put the keyboard away.
      keepOpen={search !== undefined}
    >
      <ChoiceList {...props} />
      <Button
        kind={several ? 'tinted' : 'plain'}
        label={closeLabel ?? t(several ? 'common.done' : 'common.cancel')}
        onPress={onClose}
      />
    </SheetFrame>
  );
}

/** Apart from the sheet, which builds it anew: the next search starts empty. */
function ChoiceList<Id extends string>({
  choices,
  chosen,
  onChoose,
  onClose,
  several,
  empty,
  search,
  searchPlaceholder,
}: ChoiceSheetProps<Id>) {
  const [typed, setTyped] = useState('');
  const status = 'refresh' in choices ? choices : undefined;
  const all = 'refresh' in choices ? choices.data : choices;
  const found = all?.filter(
    ({ label, detail, keywords }) => search || matchesSearch(typed, label, detail, keywords),
  );
  const isChosen = (id: Id) => (typeof chosen === 'object' ? chosen.includes(id) : id === chosen);
  return (
    <>
      {search ? (
        <SearchField
          autoFocus
          value={search.query}
          onChange={search.onChange}
          placeholder={search.placeholder}
        />
      ) : all && (searchPlaceholder || all.length >= SEARCHED_FROM) ? (
        <SearchField value={typed} onChange={setTyped} placeholder={searchPlaceholder} />
      ) : null}
      <FlatList
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ChoiceRow
            choice={item}
            chosen={isChosen(item.id)}
            onPress={() => {
              onChoose(item.id);
              if (!several) onClose();
            }}
          />
        )}
        ListEmptyComponent={
          status && !found ? (
            <NotLoaded loaded={status} />
          ) : (
            <FEmpty
              icon="search"
              accent={colors.systemGreen}
              label={empty ?? ownText(['چیزی پیدا نشد', 'Nothing found'])}
            />
          )
        }
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={search ? styles.found : styles.list}
      />
    </>
  );
}

interface ChoiceRowProps {
  choice: Choice;
  chosen: boolean;
  onPress: () => void;
}

function ChoiceRow({ choice: { label, detail }, chosen, onPress }: ChoiceRowProps) {
  return (
    <Pressable
      {...buttonA11y([label, detail], { selected: chosen })}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Row style={styles.row}>
        <View style={styles.texts}>
          <AppText style={[styles.label, chosen && styles.chosen]}>{label}</AppText>
          {detail ? <AppText style={styles.detail}>{detail}</AppText> : null}
        </View>
        {chosen ? <Icon name="checkmark" size={20} color={colors.systemGreen} /> : null}
      </Row>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  // The same height whatever is found, or the field would move while one types.
  found: { flexGrow: 0, flexShrink: 1, flexBasis: 420 },
  row: {
    minHeight: 50,
    gap: spacing.sm,
    paddingVertical: spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
  label: typography.callout,
  chosen: { fontWeight: '700', color: colors.systemGreen },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
