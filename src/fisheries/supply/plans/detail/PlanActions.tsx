import { StyleSheet, View } from 'react-native';
import { Button } from '../../../../core/Button';
import { F_ACCENT } from '../../../../core/cards';
import { delivery } from '../../../../core/delivery';
import { useTranslation } from '../../../../core/i18n';
import { SoftBanner } from '../../../../core/SoftBanner';
import { colors, spacing } from '../../../../core/theme';
import type { Loaded } from '../../../../core/useLoad';
import { api } from '../../../../gateway/api';
import type {
  FarmRecord,
  HarvestPlan,
  HarvestPlanChanges,
} from '../../../../gateway/endpoints/fisheryRecords';
import { answered } from '../../../../gateway/failures';
import { readFarm } from '../../../domain/farms';
import { useFarmWrite } from '../../../kit/useFarmWrite';
import { planOf, withPlan } from '../planRecords';

interface PlanActionsProps {
  farmId: string;
  plan: HarvestPlan;
  loaded: Loaded<FarmRecord>;
}

export function PlanActions({ farmId, plan, loaded }: PlanActionsProps) {
  const { t } = useTranslation();
  const { busy, busyKey, write } = useFarmWrite();

  const act = async (
    key: string,
    action: HarvestPlanChanges,
    isDone: (plan: HarvestPlan) => boolean,
    shown: Partial<HarvestPlan>,
  ) => {
    const done = await write(
      () =>
        delivery()(
          () => answered(api.updateFisheriesPlan(farmId, plan._id, action)),
          async () => {
            const now = planOf(await readFarm(farmId), plan._id);
            return now !== undefined && isDone(now);
          },
        ),
      key,
    );
    if (done) loaded.setData((farm) => withPlan(farm, plan._id, shown));
    // Also after a failure: a colleague may have removed the plan.
    void loaded.reload();
  };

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
              ({ feedCutoffNotifiedAt }) => Boolean(feedCutoffNotifiedAt),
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
              ({ status }) => status === 'teams_confirmed',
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
