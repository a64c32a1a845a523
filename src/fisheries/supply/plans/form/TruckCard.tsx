/*
 * Draws one truck of the plan form, from its heading and permit down to its loads, and keeps none
 * of the values itself. Edits from the fields, the plate and the loads all pass through `change`,
 * which adds the truck's key and hands the parent a patch; the factory is instead picked
 * elsewhere, by way of `onPickFactory`. The logistics right opens the permit, driver, plate, ice,
 * boxes and factory, while the harvest right opens the seal, baskets and loads. A problem comes in
 * as the props left over in `flaw` and is handed to the field it belongs to.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../../../core/a11y';
import { AppText } from '../../../../core/AppText';
import { FCard, FPill } from '../../../../core/cards';
import { ChoiceField } from '../../../../core/ChoiceField';
import { useNavigationDirection } from '../../../../core/direction';
import { FieldPairs } from '../../../../core/FieldPairs';
import { FormField } from '../../../../core/FormField';
import { useTranslation } from '../../../../core/i18n';
import { PressField } from '../../../../core/PressField';
import { Row } from '../../../../core/Row';
import { colors, spacing, typography } from '../../../../core/theme';
import { PERMIT_STATUSES, wasSent, type PlanTruckForm } from '../../../domain/trucks';
import { choicesOf } from '../../../kit/choicesOf';
import { flawAt, type RowFlaw } from '../../../kit/rowProblem';
import { TypedNumberField } from '../../../kit/TypedNumberField';
import { formatTruckLoadKg } from '../../../kit/units';
import type { BASKET_COUNTS, LOGISTICS_COUNTS, PlanRights } from '../planForm';
import { PlateField } from './PlateField';
import { TruckLoads } from './TruckLoads';

/** What a field of the truck shows of its problem; fields without one show nothing. */
export type ProblemAt = (field: string) => { error?: string; reveal?: number };

/**
 * Follows the two lists, so a name added there is accepted by `counts` at once. It isn't drawn
 * until the card names it too, though `truckProblem` would check it already.
 */
type Count = (typeof LOGISTICS_COUNTS | typeof BASKET_COUNTS)[number];

interface TruckCardProps extends RowFlaw {
  truck: PlanTruckForm;
  /** Counted from 1. */
  number: number;
  rights: PlanRights;
  factoryName: string;
  removable: boolean;
  /**
   * Takes the key so that the parent can give every card the same function. A closure made for
   * each card at each draw would be a new prop each time and defeat `memo`.
   */
  onChange: (truckKey: string, values: Partial<PlanTruckForm>) => void;
  onPickFactory: (truckKey: string) => void;
  onRemove: (truckKey: string) => void;
}

/** One of many with many fields each: typing in one must not draw the others. */
export const TruckCard = memo(function TruckCard({
  truck,
  number,
  rights,
  factoryName,
  removable,
  onChange,
  onPickFactory,
  onRemove,
  ...flaw
}: TruckCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const name = t('fisheries.plan.truckN', { n: number });
  const load = formatTruckLoadKg(truck);
  // The plate and the loads don't know which truck they belong to; the key is added here. A patch
  // replaces whole fields, so `{ loads }` has to carry the complete list.
  const change = (values: Partial<PlanTruckForm>) => onChange(truck.key, values);
  // `flaw` is whatever the parameters above don't take out by name, so a new prop of the card has
  // to be named there or it ends up in here. The field asked for is a name such as
  // 'processingFactoryId' or, for a load, the key of that load.
  const problemAt: ProblemAt = (field) => flawAt(field, flaw);

  const text = (
    field: 'driverName' | 'trackingCode' | 'sealNo',
    label: string,
    mayEdit: boolean,
  ) => (
    <FormField
      label={label}
      placeholder="—"
      disabled={!mayEdit}
      value={truck[field]}
      onChange={(value) => change({ [field]: value })}
    />
  );
  // The inner `name` is the field's and hides the truck's title of the same name. A truck without
  // `stored` gives undefined as the stored value, which the optional access allows for.
  const counts = (names: readonly Count[], mayEdit: boolean) => (
    <FieldPairs>
      {names.map((name) => (
        <TypedNumberField
          whole
          key={name}
          label={t(`fisheries.plan.${name}`)}
          placeholder="—"
          disabled={!mayEdit}
          value={truck[name]}
          stored={truck.stored?.[name]}
          onChange={(value) => change({ [name]: value })}
          {...problemAt(name)}
        />
      ))}
    </FieldPairs>
  );

  // A cleared permit goes back to 'not_done' and isn't left empty. The factory closes once the
  // truck was sent, even with the logistics right; if it is sent while the form is open, the save
  // has to catch that, as this card still shows the truck as it was read.
  return (
    <FCard style={styles.card}>
      <Row style={styles.head}>
        <AppText accessibilityRole="header" style={styles.title}>
          {name}
        </AppText>
        {load ? <FPill label={load} /> : null}
        {removable ? (
          <Pressable
            {...buttonA11y(`${t('common.delete')}: ${name}`)}
            onPress={() => onRemove(truck.key)}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
          >
            <AppText style={styles.removeText}>{t('common.delete')}</AppText>
          </Pressable>
        ) : null}
      </Row>
      <ChoiceField
        label={t('fisheries.plan.permit')}
        disabled={!rights.logistics}
        choices={choicesOf('fisheries.plan.permitStatus.', PERMIT_STATUSES)}
        value={truck.permitStatus}
        onChange={(status) => change({ permitStatus: status || 'not_done' })}
      />
      {text('driverName', t('fisheries.plan.driver'), rights.logistics)}
      <PlateField truck={truck} disabled={!rights.logistics} onChange={change} />
      {counts(['iceBlockCount', 'icePowderCount'], rights.logistics)}
      {text('trackingCode', t('fisheries.plan.trackingCode'), rights.logistics)}
      {counts(['boxCount', 'tubCount'], rights.logistics)}
      <PressField
        label={t('fisheries.plan.processingFactory')}
        text={factoryName}
        placeholder={t('fisheries.plan.pickProcessingFactory')}
        icon={navChevronName}
        // Its receipts are written there.
        disabled={!rights.logistics || wasSent(truck)}
        onPress={() => onPickFactory(truck.key)}
        {...problemAt('processingFactoryId')}
      />
      {text('sealNo', t('fisheries.plan.sealNo'), rights.harvest)}
      {counts(['fullBasketCount', 'emptyBasketCount'], rights.harvest)}
      <TruckLoads
        truck={truck}
        disabled={!rights.harvest}
        problemAt={problemAt}
        onChange={(loads) => change({ loads })}
      />
    </FCard>
  );
});

/**
 * The margin of -8 takes back the padding of 8, so the delete button can be pressed 8 points
 * beyond its text on both sides while the text stays in line with the card's content.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { gap: spacing.sm },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
  remove: {
    minHeight: spacing.minTouchTarget,
    justifyContent: 'center',
    paddingHorizontal: 8,
    marginHorizontal: -8,
  },
  pressed: { opacity: 0.6 },
  removeText: { ...typography.subhead, fontWeight: '600', color: colors.systemRed },
});
