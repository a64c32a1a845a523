/*
 * Shows how far a farm has come through the approval stages, and lets a permitted user verify or
 * reject it. The workflow is worked out once from the farm record and shared by the coloured head
 * and the stage rail, so the two agree on the current stage. A verdict is not written here: it
 * goes up through `onVerify`, and the buttons give way to the result once the farm comes back with
 * a status other than 'pending'. The only local state is whether the verification block is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FPill, FSection } from '../../../core/cards';
import type { DateInput } from '../../../core/dates';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { SideBySide } from '../../../core/SideBySide';
import { RowCard } from '../../../core/RowCard';
import { colors, spacing, typography } from '../../../core/theme';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { Icon } from '../../../platform/Icon';
import { verificationPill } from './farmFacts';
import { StageRail } from './StageRail';
import { FARM_WORKFLOW_STAGES, workflowOf, type FarmWorkflow } from './workflow';

interface FisheriesWorkflowPanelProps {
  farm: FarmRecord;
  /**
   * Marks both verdict buttons busy together, whichever of them was pressed.
   */
  busy: boolean;
  /**
   * Takes the bare verdict; the write is the caller's job, as is passing in the updated farm
   * afterwards.
   */
  onVerify: (verdict: { status: 'verified' | 'rejected' }) => void;
  /**
   * May give null, which is why both uses below fall back to '' before joining the facts.
   */
  fmtD: (date: DateInput) => string | null;
  /** Undefined until it is known. */
  canVerify: boolean | undefined;
}

/** Where a farm stands on its way to the approval, and its verification. */
export function FisheriesWorkflowPanel(props: FisheriesWorkflowPanelProps) {
  const { farm, fmtD } = props;
  const workflow = workflowOf(farm);
  return (
    <View style={styles.panel}>
      <RowCard>
        <Hero farm={farm} workflow={workflow} fmtD={fmtD} />
        <StageRail workflow={workflow} />
      </RowCard>
      <Verification {...props} />
    </View>
  );
}

/**
 * `||` rather than `??`, so an empty status counts as 'pending' just as a missing one does.
 */
const statusOf = (farm: FarmRecord) => farm.verificationStatus || 'pending';

function Hero({
  farm,
  workflow: { current, percent, hint },
  fmtD,
}: Pick<FisheriesWorkflowPanelProps, 'farm' | 'fmtD'> & { workflow: FarmWorkflow }) {
  const { t } = useTranslation();
  // `current` is an index counted from 0, and the `!` takes for granted that it lies within the
  // list. An index past the end would make `stage` undefined and reading its icon would throw, so
  // a finished farm needs a valid index as well.
  const stage = FARM_WORKFLOW_STAGES[current]!;
  // Uses the approval date alone, while the verification block prefers `verificationAt` and falls
  // back to this one. An empty result leaves the text out of the foot.
  const decided = joinFacts(ownWords(farm.verificationByName), fmtD(farm.approvedAt) ?? '');
  // The index becomes a step number by adding one: `current` 0 reads as step 1 of the total. The
  // same text also names the progress bar for screen readers.
  const step = t('fisheries.workflow.stepOf', {
    current: current + 1,
    total: FARM_WORKFLOW_STAGES.length,
  });
  // One `percent` feeds the figure, the spoken value and the bar's width, so it has to be on a
  // scale of 0 to 100: 40 gives "40%", `now` 40 and a bar over 40% of the track.
  return (
    <View style={styles.hero}>
      <SideBySide style={styles.heroHead}>
        <Row style={[styles.heroHead, styles.grow]}>
          <View style={styles.heroIcon}>
            <Icon name={stage.icon} size={24} color={WHITE} />
          </View>
          <View style={styles.grow}>
            <AppText style={styles.heroText}>{step}</AppText>
            <AppText style={styles.heroTitle}>{t(`fisheries.workflow.stage.${stage.id}`)}</AppText>
          </View>
        </Row>
        <AppText style={styles.heroTitle}>{`${percent}%`}</AppText>
      </SideBySide>
      <Row
        accessibilityRole="progressbar"
        accessibilityLabel={step}
        accessibilityValue={{ min: 0, max: 100, now: percent }}
        style={styles.track}
      >
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </Row>
      {hint ? <AppText style={styles.heroText}>{t(hint)}</AppText> : null}
      <Row style={styles.heroFoot}>
        <FPill color={WHITE} label={verificationPill(farm).label} />
        {decided ? <AppText style={[styles.heroText, styles.grow]}>{decided}</AppText> : null}
      </Row>
    </View>
  );
}

/**
 * The block that can be folded away, with either the verdict or the means to give one. A farm that
 * already has a verdict gets no buttons, so it can't be judged a second time from here.
 */
function Verification({ farm, busy, onVerify, fmtD, canVerify }: FisheriesWorkflowPanelProps) {
  const { t } = useTranslation();
  const workflowStage = farm.workflowStage || 'registered';
  // Starts open while verification is still due; a farm without a stage counts as 'registered' and
  // so starts open too. The value is read on the first render only: if the stage moves on while
  // the block is mounted, it stays as the user left it.
  const [open, setOpen] = useState(
    workflowStage === 'registered' || workflowStage === 'verification',
  );
  const status = statusOf(farm);
  // The same label as on the pill in the head. It goes into the button's spoken label too, so the
  // status can be heard while the block is folded.
  const statusText = verificationPill(farm).label;
  const title = t('fisheries.workflow.verification');
  // Only 'rejected' gets the red cross; whatever other status is not 'pending' gets the check
  // mark.
  const isRejected = status === 'rejected';
  // While the status is 'pending', `canVerify` has three outcomes: true shows both buttons, false
  // shows the locked note, and undefined shows neither. The explicit `=== false` keeps the locked
  // note from appearing briefly to someone whose rights are still being found out.
  return (
    <FCard style={styles.verification}>
      <Pressable
        {...buttonA11y(`${title}. ${statusText}`)}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Row style={styles.blockHead}>
          <FSection
            compact
            icon="shield-checkmark-outline"
            title={title}
            hint={statusText}
            style={styles.section}
          />
          <Icon
            name={open ? 'chevron-up' : 'chevron-down'}
            size={18}
            color={colors.tertiaryLabel}
          />
        </Row>
      </Pressable>
      {open ? (
        <>
          <AppText style={styles.lead}>{t('fisheries.workflow.verifyLead')}</AppText>
          {status !== 'pending' ? (
            <Row style={styles.verdict}>
              <Icon
                name={isRejected ? 'close-circle' : 'checkmark-circle'}
                size={22}
                color={isRejected ? colors.systemRed : F_ACCENT}
              />
              <AppText style={[styles.grow, isRejected && { color: colors.systemRed }]}>
                {joinFacts(
                  statusText,
                  ownWords(farm.verificationByName),
                  fmtD(farm.verificationAt || farm.approvedAt) ?? '',
                )}
              </AppText>
            </Row>
          ) : canVerify ? (
            <>
              <Button
                accent={F_ACCENT}
                label={t('fisheries.workflow.verify')}
                busy={busy}
                onPress={() => onVerify({ status: 'verified' })}
              />
              <Button
                kind="tinted"
                accent={colors.systemRed}
                label={t('fisheries.workflow.reject')}
                busy={busy}
                onPress={() => onVerify({ status: 'rejected' })}
              />
            </>
          ) : canVerify === false ? (
            <AppText style={styles.locked}>{t('fisheries.workflow.verifyLocked')}</AppText>
          ) : null}
        </>
      ) : null}
    </FCard>
  );
}

/**
 * The components above can read this although it is declared after them, because they run once the
 * module has been evaluated. `styles` reads it at once, so it must stay above that.
 */
const WHITE = '#FFFFFF';
/** The accent, deep enough for small white text. */
const HERO = '#1B659F';

/**
 * The bar is square-cut by its width in percent, so `track` hides the overflow to keep the fill
 * within its rounded ends. Its radius of 4 is half the height of 8; change them together, in `bar`
 * as well.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.md },
  grow: { flex: 1 },
  pressed: { opacity: 0.8 },
  hero: { gap: spacing.sm, padding: spacing.md, backgroundColor: HERO },
  heroHead: { gap: spacing.sm },
  heroIcon: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  heroText: { ...typography.footnote, color: WHITE },
  heroTitle: { ...typography.title3, fontWeight: '800', color: WHITE },
  track: {
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.28)',
  },
  bar: { height: 8, borderRadius: 4, backgroundColor: WHITE },
  heroFoot: { gap: spacing.xs },
  verification: { gap: spacing.sm },
  blockHead: { minHeight: spacing.minTouchTarget },
  section: { flex: 1, marginBottom: 0 },
  lead: { ...typography.footnote, color: colors.secondaryLabel },
  verdict: { gap: spacing.xs },
  locked: { ...typography.subhead, color: colors.systemOrange },
});
