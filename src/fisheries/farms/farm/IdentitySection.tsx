/*
 * Gathers what identifies a farm: its people and place, its ponds, the estimated and firm tonnage,
 * and its location. The cards read the same farm record, and estimates pass through
 * `tonnageProductsFromEstimates` wherever they are used, so the total in one card and the rows in
 * another rest on the same products. The water source is the one value edited in the code here; it
 * is sent as soon as it is chosen, with no save button. Facts that are missing show a dash, a text
 * of their own or a hint about what is still to be filled in.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FPill, FSection } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { changed } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { FarmRecord, PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { isFarmCreator } from '../../domain/access';
import { WATER_SOURCES } from '../../domain/options';
import { estimatedTotal, tonnageProductsFromEstimates } from '../../domain/tonnage';
import { dial } from '../../kit/dial';
import { FisheriesKvGrid } from '../../kit/FisheriesKvGrid';
import { savedTexts } from '../../kit/savedTexts';
import { speciesLabel } from '../../kit/speciesLabel';
import { inKilograms, inTons, inWeightRange } from '../../kit/units';
import { colorScaleFact, placeOf, productFacts, verificationPill } from './farmFacts';
import { FarmPlaceCard } from './FarmPlaceCard';
import type { SectionProps } from './sectionProps';

/** All that tells a farm from others. */
export function IdentitySection(props: SectionProps) {
  const { farm, loaded } = props;
  return (
    <>
      <IdentityCard {...props} />
      <PondsCard ponds={listOf(farm.ponds)} />
      <EstimatesCard farm={farm} />
      <FarmPlaceCard farm={farm} loaded={loaded} />
    </>
  );
}

function IdentityCard({ farm, access, work }: SectionProps) {
  const { t, i18n } = useTranslation();
  const place = placeOf(farm);
  const products = tonnageProductsFromEstimates(farm.tonnageEstimates);
  const pondCount = listOf(farm.ponds).length;
  const waterSource = farm.waterSource || '';
  const waterLabel = (source: string) => i18n.tValue('fisheries.water.', source, source);
  // Gives the value and its press handler together, to be spread beside a label, so the number
  // shown and the number dialled can't differ.
  const phone = (number: string | undefined) => ({
    value: number,
    onPress: () => dial(number),
  });
  // Holds a label for each thing that is missing and false for each that is there. With one
  // product and no ponds it is [false, the ponds label], so the hint names the ponds alone; with
  // both present no entry is truthy and the hint is left out.
  const missing = [
    !products.length && t('fisheries.tonnage.tab'),
    !pondCount && t('fisheries.tabPonds'),
  ];
  // Decides in which form the water source appears: a choice field for the farm's creator, a plain
  // row in the grid for others. The row becomes null when the field is shown, so it never appears
  // twice.
  const mayEdit = isFarmCreator(farm, access);
  // `void` drops the promise, as the choice field has no use for the outcome. The write is
  // confirmed by the farm itself having the chosen source.
  const chooseWater = (source: string) =>
    void work.write({
      key: 'water',
      // Sends the one changed field, not the whole farm as this screen knows it.
      request: () => api.updateFisheriesFarm(farm._id, { waterSource: source }),
      proof: changed(
        (now) => now,
        (now) => now.waterSource === source,
      ),
      // Describes the farm with the choice already made, as a copy, so the record passed in is not
      // altered.
      show: (now) => ({ ...now, waterSource: source }),
      ...savedTexts(),
    });
  // The choice field takes its value from the farm record and not from local state, so it follows
  // whatever record the page is given. It is disabled while a write is running, which keeps a
  // second choice from overlapping the first.
  return (
    <FCard style={styles.card}>
      <FSection
        compact
        icon="id-card-outline"
        title={t('fisheries.identity')}
        hint={t('fisheries.detail.identityHint')}
        style={styles.heading}
      />
      <Row style={styles.pills}>
        <FPill {...verificationPill(farm)} />
        {place ? <FPill label={place} color={colors.secondaryLabel} /> : null}
      </Row>
      <FisheriesKvGrid
        items={[
          { label: t('fisheries.fields.createdBy'), value: farm.createdByName },
          { label: t('fisheries.fields.ownerName'), value: farm.ownerName },
          { label: t('fisheries.fields.ownerPhone'), ...phone(farm.ownerPhone) },
          { label: t('fisheries.fields.tenantName'), value: farm.tenantName },
          { label: t('fisheries.fields.tenantPhone'), ...phone(farm.tenantPhone) },
          {
            label: t('fisheries.tonnage.estimatedTons'),
            value: inTons(estimatedTotal(products)) || t('fisheries.tonnage.empty'),
          },
          { label: t('fisheries.fields.ponds'), value: pondCount },
          {
            label: t('fisheries.tonnage.totalFirm'),
            value: inTons(farm.pondTonnage?.totalTons) || '—',
          },
          { label: t('fisheries.fields.maxCapacityTons'), value: inTons(farm.maxCapacityTons) },
          { label: t('fisheries.fields.address'), value: farm.address, wide: true },
          mayEdit
            ? null
            : { label: t('fisheries.waterSource'), value: waterLabel(waterSource) || '—' },
          { label: t('fisheries.notes'), value: farm.notes, wide: true },
        ]}
      />
      {mayEdit ? (
        <ChoiceField
          label={t('fisheries.waterSource')}
          placeholder={t('fisheries.selectWaterSource')}
          choices={WATER_SOURCES.map((id) => ({ id: id as string, label: waterLabel(id) }))}
          value={waterSource}
          disabled={work.busy}
          onChange={chooseWater}
        />
      ) : null}
      {missing.some(Boolean) ? (
        <AppText style={styles.missing}>
          {t('fisheries.detail.statusHint', { items: joinFacts(...missing) })}
        </AppText>
      ) : null}
    </FCard>
  );
}

/**
 * Limits the rows, not the count: for a farm of 14 ponds the identity card says 14 while 12 are
 * listed here.
 */
const SHOWN_PONDS = 12;

/**
 * Without ponds there is no card at all; the hint in the identity card names the gap instead. The
 * early return comes after the hook, so the order of hooks stays the same when ponds are added
 * later.
 */
function PondsCard({ ponds }: { ponds: readonly PondRecord[] }) {
  const { t } = useTranslation();
  if (!ponds.length) return null;
  // Most are called by their number alone.
  const nameOf = (pond: PondRecord, at: number) => {
    const name = (pond.name || '').trim();
    // `\d*` matches digits alone and also the empty string. '7' is shown as pond 7, a nameless
    // pond at index 2 as pond 3, and a name such as 'North 2' stays as it is.
    return /^\d*$/.test(name) ? t('fisheries.pondN', { n: name || at + 1 }) : name;
  };
  return (
    <FCard>
      <FSection compact icon="water-outline" title={t('fisheries.tabPonds')} />
      <FisheriesKvGrid
        items={ponds.slice(0, SHOWN_PONDS).map((pond, at) => ({
          label: nameOf(pond, at),
          value:
            joinFacts(
              pond.species && speciesLabel(pond.species),
              inWeightRange(pond),
              colorScaleFact(pond.colorScale),
              inKilograms(pond.biomassKg),
            ) || '—',
        }))}
      />
    </FCard>
  );
}

/**
 * Shown for each farm, unlike the ponds: without estimates the grid has a single row that says so.
 * The button leads to the route that also shows this section, with 'workflow' as the section.
 */
function EstimatesCard({ farm }: { farm: FarmRecord }) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const products = tonnageProductsFromEstimates(farm.tonnageEstimates);
  // A farm without pond tonnage gives an empty list, which hides the heading and the grid of firm
  // figures together.
  const firm = Object.entries(farm.pondTonnage?.bySpecies ?? {});
  return (
    <FCard style={styles.card}>
      <FSection
        compact
        icon="call-outline"
        title={t('fisheries.detail.estimateBySpecies')}
        style={styles.heading}
      />
      <FisheriesKvGrid
        items={
          products.length
            ? products.map((product) => ({
                label: speciesLabel(product.species),
                value: joinFacts(...productFacts(product)) || '—',
              }))
            : [
                {
                  label: t('fisheries.tonnage.estimatedTons'),
                  value: t('fisheries.tonnage.empty'),
                },
              ]
        }
      />
      {firm.length ? (
        <>
          <FSection
            compact
            icon="scale-outline"
            title={t('fisheries.tonnage.pondFirm')}
            style={styles.heading}
          />
          <FisheriesKvGrid
            items={firm.map(([species, tons]) => ({
              label: speciesLabel(species),
              value: inTons(tons),
            }))}
          />
        </>
      ) : null}
      <Button
        kind="tinted"
        accent={F_ACCENT}
        icon="git-branch-outline"
        label={t('fisheries.detail.openWorkflow')}
        onPress={() =>
          navigation.navigate('FisheriesFarmSection', { farmId: farm._id, section: 'workflow' })
        }
      />
    </FCard>
  );
}

/**
 * `card` spaces its children by its gap, so `heading` gives up its own bottom margin to avoid a
 * double distance.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md },
  heading: { marginBottom: 0 },
  pills: { flexWrap: 'wrap', gap: spacing.xs },
  missing: { ...typography.footnote, color: colors.systemOrange },
});
