import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FSection } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FieldFrame } from '../../../core/FieldFrame';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { spacing } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { emptyPurchaseSample, MAX_SAMPLES, type InspectionForm } from '../../domain/inspections';
import {
  DISEASE_STATUS_OPTIONS,
  FISH_SMELL_OPTIONS,
  LAB_SENT_OPTIONS,
  ROAD_ACCESS_OPTIONS,
} from '../../domain/options';
import { farmPurchaseSpeciesOptions } from '../../domain/tonnage';
import { choicesOf } from '../../kit/choicesOf';
import { unreadNumber, useRowProblem } from '../../kit/rowProblem';
import { speciesLabel } from '../../kit/speciesLabel';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';
import { SAMPLE_WEIGHTS, withProduct } from './inspectionDraft';
import { SampleCard } from './SampleCard';
import { useAddressOfPin } from './useAddressOfPin';

interface PurchaseFieldsProps {
  farm: FarmRecord;
  form: DraftForm<InspectionForm>;
  busy: boolean;
}

export function PurchaseFields({ farm, form, busy }: PurchaseFieldsProps) {
  const { t } = useTranslation();
  const { draft, change, field } = form;
  const pin = useAddressOfPin(draft.address, (address) => change({ address }));
  // The map waits until typed coordinates are complete; a save doesn't.
  const [shown, setShown] = useState(draft.location);
  const { error: locationError, reveal } = field('location');
  const pick = t('fisheries.insp.pick');
  return (
    <>
      <FieldFrame
        label={`${t('fisheries.fields.gps')} *`}
        note={pin.isFinding ? t('fisheries.resolvingAddress') : undefined}
        error={locationError}
        reveal={reveal}
      >
        <NeshanMapPicker
          lat={shown?.lat}
          lng={shown?.lng}
          onType={(typed) => change({ location: typed ?? shown })}
          onChange={(lat, lng) => {
            setShown({ lat, lng });
            change({ location: { lat, lng } });
            void pin.find({ lat, lng });
          }}
        />
      </FieldFrame>
      <FormField
        label={t('fisheries.fields.address')}
        placeholder="—"
        {...field('address')}
        disabled={busy}
      />
      <ChoiceField
        label={t('fisheries.insp.productSpecies')}
        hint={t('fisheries.insp.purchasePerProductHint')}
        placeholder={pick}
        choices={choicesOf('fisheries.species.', farmPurchaseSpeciesOptions(farm))}
        text={speciesLabel(draft.species)}
        {...field('species')}
        onChange={(species) => change(withProduct(farm, draft, species))}
        disabled={busy}
      />
      <TypedNumberField
        label={t('fisheries.insp.estimatedTons')}
        placeholder="—"
        {...field('estimatedTons')}
        disabled={busy}
      />
      <TypedNumberField
        label={t('fisheries.insp.waterTempC')}
        placeholder="—"
        {...field('waterTempC')}
        disabled={busy}
      />
      <ChoiceField
        label={t('fisheries.insp.roadAccess')}
        placeholder={pick}
        choices={choicesOf<string>('fisheries.roadAccess.', ROAD_ACCESS_OPTIONS)}
        {...field('roadAccess')}
        onChange={(roadAccess) => change({ roadAccess, roadType: roadAccess })}
        disabled={busy}
      />
      <Samples form={form} busy={busy} />
      <ChoiceField
        label={t('fisheries.insp.diseaseStatus')}
        placeholder={pick}
        choices={choicesOf<string>('fisheries.diseaseStatus.', DISEASE_STATUS_OPTIONS)}
        {...field('diseaseStatus')}
        disabled={busy}
      />
      <ChoiceField
        label={t('fisheries.insp.smell')}
        placeholder={pick}
        choices={choicesOf<string>('fisheries.fishSmell.', FISH_SMELL_OPTIONS)}
        {...field('smell')}
        disabled={busy}
      />
      <ChoiceField
        label={t('fisheries.insp.labSent')}
        placeholder={pick}
        choices={choicesOf<string>('fisheries.labSent.', LAB_SENT_OPTIONS)}
        {...field('labSent')}
        disabled={busy}
      />
      <FormField
        multiline
        label={t('fisheries.notes')}
        placeholder="—"
        style={styles.notes}
        {...field('notes')}
        disabled={busy}
      />
    </>
  );
}

function Samples({ form, busy }: Pick<PurchaseFieldsProps, 'form' | 'busy'>) {
  const { t } = useTranslation();
  const { value: samples, onChange, ...flaw } = form.field('dissections');
  const flawOf = useRowProblem(flaw, unreadNumber(samples, SAMPLE_WEIGHTS));
  return (
    <View style={styles.samples}>
      <FSection compact title={t('fisheries.insp.samplingSection')} style={styles.section} />
      {samples.map((sample, index) => (
        <SampleCard
          key={sample.key}
          sample={sample}
          number={index + 1}
          disabled={busy}
          {...flawOf(sample.key)}
          change={form.change}
        />
      ))}
      {samples.length < MAX_SAMPLES ? (
        <Button
          kind="outlined"
          icon="add"
          accent={F_ACCENT}
          label={t('fisheries.insp.addSampleBtn')}
          disabled={busy}
          onPress={() => onChange([...samples, emptyPurchaseSample()])}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { minHeight: 72 },
  samples: { gap: spacing.sm },
  section: { marginBottom: 0 },
});
