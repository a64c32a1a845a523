/*
 * Draws one inventory line for reading: its number, a title and a summary of its facts. With
 * actions set to false the card is just that text. Otherwise the text itself can be pressed to
 * edit, and a row beneath offers sending, editing and removal. The line has a say too: once sent
 * to the shop it can't be sent again or removed from this card.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, F_ACCENT_SOFT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { joinFacts } from '../../../core/joinFacts';
import { Row } from '../../../core/Row';
import { RowCard } from '../../../core/RowCard';
import { colors, spacing, typography } from '../../../core/theme';
import type { InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { inventoryFishTypeLabel } from '../../domain/inventory';
import { inGrams, inTons } from '../../kit/units';

interface AssetLineCardProps {
  line: InventoryLine;
  /**
   * Counted from 1; the inventory list passes position + 1.
   */
  number: number;
  busy: boolean;
  /** This is the line that the host removes. */
  removing: boolean;
  /** None for those who may only look. */
  actions: false | { edit: () => void; remove: () => void; sendToShop?: () => void };
}

export function AssetLineCard({ line, number, busy, removing, actions }: AssetLineCardProps) {
  const { t } = useTranslation();
  const { _id, fishWeightGrams, amountTons, fishType, sentToShop } = line;
  // Goes into the label or subject of the buttons too, so a screen reader can tell the same button
  // on different cards apart.
  const title = t('fisheries.inventory.lineN', { n: number });
  // With no fact to join, the dash stands in, both on the card and in the spoken label.
  const summary =
    joinFacts(
      inGrams(fishWeightGrams),
      inTons(amountTons),
      inventoryFishTypeLabel(fishType),
      sentToShop && t('fisheries.inventory.sentBadge'),
    ) || '—';
  // Shared by both forms of the card, so a line looks the same with and without actions. The badge
  // is hidden from screen readers because the title already contains the number.
  const texts = (
    <Row style={styles.line}>
      <View style={styles.number} aria-hidden>
        <AppText style={styles.numberText}>{number}</AppText>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText numberOfLines={2} style={styles.summary}>
          {summary}
        </AppText>
      </View>
    </Row>
  );
  // Past this point actions is an object, so its handlers can be used without further checks,
  // except for the optional sendToShop.
  if (!actions) return <RowCard>{texts}</RowCard>;
  // A line without an _id keeps its send button, but disabled. Once the line is sent that button
  // goes altogether, while the one for removal stays and is disabled. The view around the send
  // button is drawn either way, since it holds the space in front of the icons.
  return (
    <RowCard>
      <Pressable
        {...buttonA11y(`${title}. ${summary}`)}
        onPress={actions.edit}
        style={({ pressed }) => pressed && styles.pressed}
      >
        {texts}
      </Pressable>
      <Row style={styles.actions}>
        <View style={styles.send}>
          {actions.sendToShop && !sentToShop ? (
            <Button
              kind="plain"
              icon="storefront-outline"
              accent={F_ACCENT}
              label={t('fisheries.inventory.sendToShop')}
              subject={title}
              disabled={busy || !_id}
              onPress={actions.sendToShop}
            />
          ) : null}
        </View>
        <IconButton
          icon="create-outline"
          color={F_ACCENT}
          label={`${t('fisheries.inventory.editTitle')}: ${title}`}
          disabled={busy}
          onPress={actions.edit}
        />
        <IconButton
          icon="trash-outline"
          color={colors.systemRed}
          label={`${t('common.delete')}: ${title}`}
          disabled={busy || sentToShop}
          busy={removing}
          onPress={actions.remove}
        />
      </Row>
    </RowCard>
  );
}

/**
 * send takes the free width even when it is empty, which keeps the two icons at the end of the
 * row.
 */
const styles = StyleSheet.create({
  line: { gap: spacing.sm, padding: spacing.md },
  pressed: { backgroundColor: colors.fill },
  number: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: F_ACCENT_SOFT,
  },
  numberText: { ...typography.subhead, fontWeight: '700', color: F_ACCENT },
  texts: { flex: 1 },
  title: { ...typography.callout, fontWeight: '700' },
  summary: { ...typography.footnote, color: colors.secondaryLabel },
  actions: {
    paddingHorizontal: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  send: { flex: 1, alignItems: 'flex-start' },
});
