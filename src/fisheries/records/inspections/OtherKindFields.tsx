import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { ChoiceField } from '../../../core/ChoiceField';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { colors, typography } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { InspectionForm } from '../../domain/inspections';
import { FISH_SMELL_OPTIONS } from '../../domain/options';
import { farmPurchaseSpeciesOptions } from '../../domain/tonnage';
import { choicesOf } from '../../kit/choicesOf';
import { speciesLabel } from '../../kit/speciesLabel';
import { TypedNumberField } from '../../kit/TypedNumberField';

interface OtherKindFieldsProps {
  farm: FarmRecord;
  form: DraftForm<InspectionForm>;
  busy: boolean;
}

/** What is known so far of the kinds that the phone doesn't record yet. */
export function OtherKindFields({ farm, form: { draft, field }, busy }: OtherKindFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <ChoiceField
        label={t('fisheries.insp.productSpecies')}
        placeholder={t('fisheries.insp.pickOptional')}
        choices={choicesOf('fisheries.species.', farmPurchaseSpeciesOptions(farm))}
        text={speciesLabel(draft.species)}
        {...field('species')}
        disabled={busy}
      />
      <TypedNumberField
        label={t('fisheries.insp.waterTempC')}
        placeholder="—"
        {...field('waterTempC')}
        disabled={busy}
      />
      <TypedNumberField
        label={t('fisheries.insp.estimatedTons')}
        placeholder="—"
        {...field('estimatedTons')}
        disabled={busy}
      />
      <ChoiceField
        label={t('fisheries.insp.smell')}
        placeholder={t('fisheries.insp.pickOptional')}
        choices={choicesOf<string>('fisheries.fishSmell.', FISH_SMELL_OPTIONS)}
        {...field('smell')}
        disabled={busy}
      />
      <FormField
        multiline
        label={t('fisheries.insp.inspectorOpinion')}
        placeholder="—"
        style={styles.text}
        {...field('inspectorOpinion')}
        disabled={busy}
      />
      <FormField
        multiline
        label={t('fisheries.notes')}
        placeholder="—"
        style={styles.text}
        {...field('notes')}
        disabled={busy}
      />
      <AppText style={styles.hint}>{t('fisheries.insp.otherKindStubHint')}</AppText>
    </>
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 72 },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
});
