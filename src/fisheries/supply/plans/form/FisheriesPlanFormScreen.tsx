import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../../core/Button';
import { F_ACCENT, FCard, FEmpty } from '../../../../core/cards';
import { FormFocusProvider } from '../../../../core/formFocus';
import { useTranslation } from '../../../../core/i18n';
import { LoadedScreen } from '../../../../core/LoadedScreen';
import type { ScreenProps } from '../../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../../core/navigation/useLeaveScreen';
import { spacing } from '../../../../core/theme';
import { useDraft } from '../../../../core/useDraft';
import type { FarmRecord, HarvestPlan } from '../../../../gateway/endpoints/fisheryRecords';
import type { FisheriesAccess } from '../../../domain/access';
import { emptyPlanForm, type PlanForm } from '../../../domain/trucks';
import { useFarmForm } from '../../../kit/useFarm';
import { planProblems, planRights, type PlanRights } from '../planForm';
import { planOf } from '../planRecords';
import { useFactories } from '../useFactories';
import { PlanHead } from './PlanHead';
import { PlanTrucks } from './PlanTrucks';
import { useNewPlan, usePlanUpdate, type PlanSaving } from './usePlanSave';

export function FisheriesPlanFormScreen({ route }: ScreenProps<'FisheriesPlanForm'>) {
  const { t } = useTranslation();
  const { farmId, planId } = route.params;
  const { ready, farm, access } = useFarmForm(farmId);
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(planId ? 'fisheries.plan.editPlan' : 'fisheries.plan.newPlan'),
        subtitle: farm?.name,
        icon: 'calendar-outline',
        accent: F_ACCENT,
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) => {
        const plan = planOf(farm, planId);
        if (planId && !plan) return <Nothing text={t('fisheries.plan.empty')} />;
        const rights = planRights(access, plan);
        const props = { farm, access, rights };
        if (plan) {
          const mayFill = rights.head || rights.logistics || rights.harvest;
          return mayFill ? (
            <StoredPlan key={planId} {...props} plan={plan} />
          ) : (
            <Nothing denied text={t('fisheries.accessDeniedAssignee')} />
          );
        }
        return rights.head ? (
          <NewPlan key={farmId} {...props} />
        ) : (
          <Nothing denied text={t('fisheries.accessDenied')} />
        );
      }}
    </LoadedScreen>
  );
}

interface PlanProps {
  farm: FarmRecord;
  access: FisheriesAccess;
  rights: PlanRights;
}

function NewPlan(props: PlanProps) {
  const saving = useNewPlan(props.farm._id, props.rights);
  return <PlanFields {...props} initial={emptyPlanForm} saving={saving} />;
}

function StoredPlan({ plan, ...props }: PlanProps & { plan: HarvestPlan }) {
  const { opened, ...saving } = usePlanUpdate(props.farm._id, plan, props.rights);
  return <PlanFields {...props} plan={plan} initial={() => opened} saving={saving} />;
}

interface PlanFieldsProps extends PlanProps {
  /** None for a new one. */
  plan?: HarvestPlan;
  initial: () => PlanForm;
  saving: PlanSaving;
}

function PlanFields({ access, plan, initial, saving, ...props }: PlanFieldsProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  // The same ones in every render, for the trucks' cards.
  const [rights] = useState(props.rights);
  const [first] = useState(initial);
  const form = useDraft(first, planProblems(rights));
  const factories = useFactories({ once: true });

  const save = async () => {
    if (form.check() && (await saving.save(form.draft))) goBack();
  };

  return (
    <FormFocusProvider>
      <View style={styles.content}>
        <PlanHead
          form={form}
          rights={rights}
          pool={access.pool}
          createdByName={plan?.createdByName}
        />
        {rights.logistics || rights.harvest ? (
          <PlanTrucks form={form} rights={rights} factories={factories} />
        ) : null}
        <Button
          label={t(plan ? 'fisheries.plan.saveEdit' : 'fisheries.plan.create')}
          accent={F_ACCENT}
          busy={saving.busy}
          onPress={() => void save()}
        />
      </View>
    </FormFocusProvider>
  );
}

function Nothing({ text, denied }: { text: string; denied?: boolean }) {
  return (
    <View style={styles.content}>
      <FCard>
        <FEmpty icon={denied ? 'lock-closed-outline' : 'calendar-outline'} label={text} />
      </FCard>
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md, paddingTop: spacing.md } });
