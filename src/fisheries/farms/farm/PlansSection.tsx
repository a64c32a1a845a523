/*
 * Lists a farm's harvest plans as cards, each of which opens the plan's details or its form. The
 * plans come from the farm record and keep its order; nothing is fetched or written here.
 */
import { FCard, FEmpty, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { sumTruckKg } from '../../domain/trucks';
import { planStatusPill } from '../../kit/planStatus';
import { RecordCard } from '../../kit/RecordCard';
import { fmtD, inKilograms } from '../../kit/units';
import type { SectionProps } from './sectionProps';

export function PlansSection({ farm }: SectionProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const farmId = farm._id;
  const plans = listOf(farm.harvestPlans);
  // A plan without a date still gets a card, titled with a dash. Trucks that add up to 0 kg are
  // passed on as undefined, so they are treated as an unknown weight and not as a real zero.
  return (
    <>
      <FSection
        compact
        icon="calendar-outline"
        title={t('fisheries.plan.listTitle')}
        hint={t('fisheries.plan.listHint')}
      />
      {plans.map(({ _id: planId, ...plan }) => (
        <RecordCard
          key={planId}
          title={fmtD(plan.plannedAt) ?? '—'}
          pill={planStatusPill(plan)}
          facts={[
            plan.factory,
            plan.contractCode,
            inKilograms(sumTruckKg(plan.trucks) || undefined),
            plan.notes,
          ]}
          onOpen={() => navigation.navigate('FisheriesPlanDetail', { farmId, planId })}
          actions={[
            {
              icon: 'create-outline',
              label: t('fisheries.plan.edit'),
              // The plan's id is what tells the form to edit; the page's add action opens the same
              // form with the farm's id alone.
              onPress: () => navigation.navigate('FisheriesPlanForm', { farmId, planId }),
            },
          ]}
        />
      ))}
      {plans.length ? null : (
        <FCard>
          <FEmpty icon="calendar-outline" label={t('fisheries.plan.empty')} />
        </FCard>
      )}
    </>
  );
}
