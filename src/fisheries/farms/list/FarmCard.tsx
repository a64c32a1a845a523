/*
 * Draws one farm of a list as a card that can be pressed, with its name, owner, place and
 * progress, and beside it a delete button where the caller allows one. The progress comes from
 * `farmFlowProgress`, which gives a flag for each of the five steps; the count, the bar, the
 * colour and the hint about the next step are all derived from those flags. Opening and deleting
 * are left to the caller, which also says through `goingId` which farm is being deleted.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FPill } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { IconButton } from '../../../core/IconButton';
import { ownWords } from '../../../core/ownWords';
import { PressCard } from '../../../core/PressCard';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, tintBorder, typography } from '../../../core/theme';
import type { FarmSummary } from '../../../gateway/endpoints/fisheryRecords';
import { Icon, type IconName } from '../../../platform/Icon';
import { farmFlowProgress, type FarmFlowFlags } from '../../domain/progress';

/**
 * The order matters twice: it is that of the segments in the bar, and the first step here that is
 * not done is named as the next one.
 */
const STEPS: readonly { id: keyof FarmFlowFlags; label: TextKey }[] = [
  { id: 'tonnage', label: 'fisheries.tonnage.tab' },
  { id: 'ponds', label: 'fisheries.tabInventory' },
  { id: 'inspections', label: 'fisheries.tabInspections' },
  { id: 'labs', label: 'fisheries.workflow.labs' },
  { id: 'contracts', label: 'fisheries.workflow.contracts' },
];

interface FarmCardProps {
  farm: FarmSummary;
  /**
   * Takes the id, so a list can pass the same function to all its cards. With a new function on
   * each render, `memo` would not spare a card any drawing.
   */
  onOpen: (farmId: string) => void;
  /** For the farm's creator alone. */
  onDelete?: (farm: FarmSummary) => void;
  /** Of the farm that is being deleted: they go one after the other. */
  goingId: string | undefined;
}

/** A farm and how far its file has come. */
export const FarmCard = memo(function FarmCard({ farm, onOpen, onDelete, goingId }: FarmCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  // A name of blanks becomes empty, and then the title is a dash and the tile shows its fallback
  // letter. The tile takes the first letter by spreading the name, which splits by code point and
  // so does not cut a surrogate pair in half.
  const name = (farm.name ?? '').trim();
  // Absent parts drop out before joining, so a city without a province has no stray separator.
  const place = [farm.city, farm.province].filter(Boolean).join('، ');
  const flags = farmFlowProgress(farm);
  // Steps may be done out of order. With only tonnage and labs done, this is 2, the pill reads
  // 2/5, the first and fourth segments are filled, and `next` is the ponds.
  const done = STEPS.filter(({ id }) => flags[id]).length;
  const next = STEPS.find(({ id }) => !flags[id]);
  // `next` is undefined only when each step is done, which turns the whole card green and changes
  // the progress text.
  const accent = next ? F_ACCENT : colors.systemGreen;
  const progress = next
    ? t('fisheries.flow.progress', { done, total: STEPS.length })
    : t('fisheries.flow.complete');
  // Undefined for a complete farm, so it drops out of the spoken label and its line is not drawn.
  const nextStep = next && t('fisheries.flow.next', { step: t(next.label) });

  // The delete button stands beside the pressable card and not inside it, so that the two presses
  // stay apart. While `goingId` is set, the button is disabled on each card that has one, but only
  // the card of that farm shows it as busy.
  return (
    <Row style={styles.row}>
      <View style={styles.grow}>
        <PressCard
          label={[name || '—', farm.ownerName, place, progress, nextStep]
            .filter(Boolean)
            .join('. ')}
          onPress={() => onOpen(farm._id)}
          style={[styles.card, !next && { borderColor: tintBorder(accent) }]}
        >
          <View style={[styles.strip, { backgroundColor: accent }]} />
          <Row style={styles.top}>
            <View style={[styles.tile, { backgroundColor: tint(accent) }]}>
              <AppText style={[styles.initial, { color: accent }]}>{[...name][0] ?? 'م'}</AppText>
            </View>
            <View style={styles.grow}>
              <AppText numberOfLines={1} style={styles.name}>
                {ownWords(name) || '—'}
              </AppText>
              <Line icon="person-outline" text={farm.ownerName} />
              <Line icon="location-outline" text={place} />
            </View>
            <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
          </Row>
          <Row style={styles.top}>
            <AppText style={[styles.grow, styles.progress]}>{progress}</AppText>
            <FPill label={`${done}/${STEPS.length}`} color={accent} />
          </Row>
          <Row style={styles.bar}>
            {STEPS.map(({ id }) => (
              <View key={id} style={[styles.step, flags[id] && { backgroundColor: accent }]} />
            ))}
          </Row>
          {nextStep ? <AppText style={styles.next}>{nextStep}</AppText> : null}
        </PressCard>
      </View>
      {onDelete ? (
        <IconButton
          icon="trash-outline"
          color={colors.systemRed}
          label={t('fisheries.deleteFarm')}
          busy={isSameId(goingId, farm._id)}
          disabled={goingId !== undefined}
          onPress={() => onDelete(farm)}
          style={styles.delete}
        />
      ) : null}
    </Row>
  );
});

/**
 * Draws nothing for an absent or empty text, so a farm without an owner or place has no lone icon.
 */
function Line({ icon, text }: { icon: IconName; text: string | undefined }) {
  return text ? (
    <Row style={styles.line}>
      <Icon name={icon} size={13} color={colors.tertiaryLabel} />
      <AppText numberOfLines={1} style={styles.lineText}>
        {ownWords(text)}
      </AppText>
    </Row>
  ) : null;
}

/**
 * `overflow: 'hidden'` on the card clips the strip, which lies along its edge, to the card's
 * outline. The steps share the width of the bar equally through `flex: 1`, whatever their number.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.xs },
  grow: { flex: 1 },
  card: { gap: spacing.xs, overflow: 'hidden' },
  // At the left in both languages.
  strip: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4 },
  top: { gap: spacing.sm },
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  initial: { ...typography.headline, fontWeight: '800' },
  name: { ...typography.callout, fontWeight: '700' },
  line: { gap: 4 },
  lineText: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
  progress: { ...typography.footnote, fontWeight: '600' },
  bar: { gap: 4 },
  step: { flex: 1, height: 5, borderRadius: 3, backgroundColor: colors.fill },
  next: { ...typography.footnote, color: colors.secondaryLabel },
  delete: { borderRadius: 14, backgroundColor: tint(colors.systemRed) },
});
