import { StyleSheet, View } from 'react-native';
import { Button } from '../../../../core/Button';
import { F_ACCENT } from '../../../../core/cards';
import { useTranslation } from '../../../../core/i18n';
import { changed, decided, type Proof } from '../../../../core/proofs';
import { SoftBanner } from '../../../../core/SoftBanner';
import { colors, spacing } from '../../../../core/theme';
import type { Loaded } from '../../../../core/useLoad';
import { useWrite } from '../../../../core/useWrite';
import { api } from '../../../../gateway/api';
import type {
  FarmRecord,
  HarvestPlan,
  HarvestPlanChanges,
} from '../../../../gateway/endpoints/fisheryRecords';
import { planOf, withPlan } from '../planRecords';

interface PlanActionsProps {
  farmId: string;
  plan: HarvestPlan;
  loaded: Loaded<FarmRecord>;
}

export function PlanActions({ farmId, plan, loaded }: PlanActionsProps) {
  const { t } = useTranslation();
  const { busy, busyKey, write } = useWrite(`plan ${plan._id}`, loaded);

  const act = (
    key: string,
    action: HarvestPlanChanges,
    proof: Proof<FarmRecord>,
    shown: Partial<HarvestPlan>,
  ) =>
    write({
      key,
      request: () => api.updateFisheriesPlan(farmId, plan._id, action),
      proof,
      done: t('fisheries.saved'),
      failed: t('fisheries.saveError'),
      show: (farm) => withPlan(farm, plan._id, shown),
    });
  const stored = (farm: FarmRecord) => planOf(farm, plan._id);

  return (
    <View style={styles.actions}>
      {plan.feedCutoffNotifiedAt ? (
        <SoftBanner
          icon="checkmark-circle"
          color={colors.systemGreen}
          text={t('fisheries.plan.cutoffNotified')}
        />
      ) : (
        <Button
          kind="tinted"
          accent={F_ACCENT}
          icon="notifications-outline"
          label={t('fisheries.plan.notifyCutoff')}
          busy={busyKey === NOTIFY}
          disabled={busy}
          onPress={() =>
            void act(
              NOTIFY,
              { notifyFeedCutoff: true },
              changed(stored, ({ feedCutoffNotifiedAt }) => Boolean(feedCutoffNotifiedAt)),
              { feedCutoffNotifiedAt: new Date().toISOString() },
            )
          }
        />
      )}
      {plan.status === 'planned' ? (
        <Button
          kind="tinted"
          accent={F_ACCENT}
          icon="people-outline"
          label={t('fisheries.plan.confirmTeams')}
          busy={busyKey === CONFIRM}
          disabled={busy}
          onPress={() =>
            void act(
              CONFIRM,
              { confirmTeams: true },
              decided(stored, ({ status }) => status === 'teams_confirmed'),
              { status: 'teams_confirmed' },
            )
          }
        />
      ) : null}
    </View>
  );
}

const NOTIFY = 'notify';
const CONFIRM = 'confirm';

const styles = StyleSheet.create({ actions: { gap: spacing.sm } });
