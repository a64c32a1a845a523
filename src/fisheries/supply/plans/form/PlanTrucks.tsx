import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { Button } from '../../../../core/Button';
import { F_ACCENT, FSection } from '../../../../core/cards';
import { ChoiceSheet } from '../../../../core/ChoiceSheet';
import { confirmRemoval } from '../../../../core/confirm';
import { useTranslation } from '../../../../core/i18n';
import { spacing, typography } from '../../../../core/theme';
import type { DraftForm } from '../../../../core/useDraft';
import type { LoadStatus } from '../../../../core/useLoad';
import type { ProcessingFactory } from '../../../../gateway/endpoints/processingRecords';
import {
  emptyPlanTruck,
  mayRemoveTruck,
  sumTruckKg,
  type PlanForm,
  type PlanTruckForm,
} from '../../../domain/trucks';
import { useRowProblem } from '../../../kit/rowProblem';
import { inKilograms } from '../../../kit/units';
import { truckProblem, type PlanRights } from '../planForm';
import { TruckCard } from './TruckCard';

interface PlanTrucksProps {
  form: DraftForm<PlanForm>;
  rights: PlanRights;
  factories: LoadStatus<readonly ProcessingFactory[]>;
}

export function PlanTrucks({ form, rights, factories }: PlanTrucksProps) {
  const { t } = useTranslation();
  const { draft, change } = form;
  const { trucks } = draft;
  const [picking, setPicking] = useState<string>();
  const flawOf = useRowProblem(form.field('trucks'), truckProblem(trucks, rights));

  const changeTruck = useCallback(
    (truckKey: string, values: Partial<PlanTruckForm>) =>
      change((before) => ({
        trucks: before.trucks.map((truck) =>
          truck.key === truckKey ? { ...truck, ...values } : truck,
        ),
      })),
    [change],
  );
  const remove = useCallback(
    (truckKey: string) =>
      confirmRemoval(t('fisheries.deleteTruckConfirm'), () =>
        change((before) => ({ trucks: before.trucks.filter(({ key }) => key !== truckKey) })),
      ),
    [change, t],
  );

  const names = useMemo(
    () => new Map(factories.data?.map(({ _id, name }) => [String(_id), name || ''])),
    [factories.data],
  );
  const pickFactory = (processingFactoryId: string) => {
    const name = names.get(processingFactoryId) ?? '';
    if (picking) changeTruck(picking, { processingFactoryId, destination: name, factory: name });
  };
  const hint = rights.logistics
    ? rights.harvest
      ? t('fisheries.plan.trucksHint')
      : t('fisheries.plan.trucksLogisticsOnly')
    : t('fisheries.plan.trucksHarvestOnly');

  return (
    <View style={styles.trucks}>
      <FSection
        icon="car-outline"
        title={t('fisheries.plan.trucks')}
        hint={hint}
        style={styles.head}
      />
      {trucks.map((truck, index) => (
        <TruckCard
          key={truck.key}
          truck={truck}
          number={index + 1}
          rights={rights}
          factoryName={names.get(truck.processingFactoryId) || truck.destination}
          removable={rights.logistics && trucks.length > 1 && mayRemoveTruck(trucks, index)}
          {...flawOf(truck.key)}
          onChange={changeTruck}
          onPickFactory={setPicking}
          onRemove={remove}
        />
      ))}
      {rights.logistics ? (
        <Button
          kind="tinted"
          accent={F_ACCENT}
          icon="add"
          label={t('fisheries.plan.addTruck')}
          onPress={() => change((before) => ({ trucks: [...before.trucks, emptyPlanTruck()] }))}
        />
      ) : null}
      <AppText style={styles.total}>
        {`${t('fisheries.plan.trucksLoadTotal')}: ${inKilograms(sumTruckKg(trucks))}`}
      </AppText>
      <ChoiceSheet
        visible={picking !== undefined}
        onClose={() => setPicking(undefined)}
        title={t('fisheries.plan.processingFactory')}
        choices={{
          ...factories,
          data: factories.data?.map(({ _id, name }) => ({
            id: String(_id),
            label: name || String(_id),
          })),
        }}
        chosen={trucks.find(({ key }) => key === picking)?.processingFactoryId}
        onChoose={pickFactory}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  trucks: { gap: spacing.md },
  head: { marginTop: spacing.xs, marginBottom: 0 },
  total: { ...typography.subhead, fontWeight: '700' },
});
