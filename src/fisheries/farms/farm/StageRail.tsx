/*
 * Draws the approval stages as a vertical rail of nodes joined by lines. Names and order come from
 * the fixed stage list, while `done` and `current` come from the workflow and are matched to it by
 * index.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, typography } from '../../../core/theme';
import { Icon } from '../../../platform/Icon';
import { FARM_WORKFLOW_STAGES, type FarmWorkflow } from './workflow';

/** All stages below one another; unlike on a timeline, a later one may be done before an earlier. */
export function StageRail({ workflow: { done, current } }: { workflow: FarmWorkflow }) {
  const { t } = useTranslation();
  return (
    <View style={styles.rail}>
      {FARM_WORKFLOW_STAGES.map(({ id, optional }, at) => {
        // An index that `done` does not have counts as not done.
        const isDone = Boolean(done[at]);
        // Being done wins over being current, so a finished last stage shows its check mark and no
        // stage is highlighted. With `done` [true, false, true] and `current` 1, the first and
        // third get check marks and the second gets the dot.
        const isCurrent = at === current && !isDone;
        // The line belongs to the stage above it and takes its colour from that stage alone. It is
        // left out after the last entry of `done`, so `done` has to be as long as the stage list
        // for the rail to end at the right place.
        return (
          <Row key={id} style={[styles.stage, isCurrent && styles.currentStage]}>
            <View style={styles.way}>
              <View style={[styles.node, (isDone || isCurrent) && styles.reached]}>
                {isDone ? <Icon name="checkmark" size={13} color={WHITE} /> : null}
                {isCurrent ? <View style={styles.centre} /> : null}
              </View>
              {at < done.length - 1 ? (
                <View style={[styles.line, isDone && styles.lineDone]} />
              ) : null}
            </View>
            <View style={styles.texts}>
              <AppText
                style={[styles.label, isDone && styles.labelDone, isCurrent && styles.labelCurrent]}
              >
                {t(`fisheries.workflow.stage.${id}`)}
              </AppText>
              {optional ? (
                <AppText style={styles.detail}>{t('fisheries.workflow.optionalStep')}</AppText>
              ) : null}
              {isCurrent ? (
                <AppText style={[styles.detail, { color: F_ACCENT }]}>
                  {t('fisheries.detail.currentStep')}
                </AppText>
              ) : null}
            </View>
          </Row>
        );
      })}
    </View>
  );
}

const WHITE = '#fff';

/**
 * `stretch` makes the node's column as tall as the texts beside it, which gives the line its
 * height through `flex: 1`. The line's margin of -9 offsets the `paddingTop` of 9 in `way`, so the
 * two must change together or a gap opens above the next node.
 */
const styles = StyleSheet.create({
  rail: { padding: spacing.xs },
  stage: {
    alignItems: 'stretch',
    gap: spacing.sm,
    paddingHorizontal: spacing.xs,
    borderRadius: 14,
  },
  currentStage: { backgroundColor: tint(F_ACCENT) },
  way: { width: 26, alignItems: 'center', paddingTop: 9 },
  node: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.quaternaryLabel,
  },
  reached: { borderColor: F_ACCENT, backgroundColor: F_ACCENT },
  centre: { width: 8, height: 8, borderRadius: 4, backgroundColor: WHITE },
  // Down to the next stage's node.
  line: { flex: 1, width: 2, marginBottom: -9, backgroundColor: colors.border },
  lineDone: { backgroundColor: F_ACCENT },
  texts: { flex: 1, paddingVertical: spacing.xs },
  label: { ...typography.subhead, color: colors.tertiaryLabel },
  labelDone: { color: colors.secondaryLabel },
  labelCurrent: { fontWeight: '700', color: colors.label },
  detail: { ...typography.caption1, color: colors.tertiaryLabel },
});
