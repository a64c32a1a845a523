import { StyleSheet } from 'react-native';
import { FButton, FCard } from '../../../../core/cards';
import { ChoiceField } from '../../../../core/ChoiceField';
import { FormFocusProvider } from '../../../../core/formFocus';
import { useTranslation } from '../../../../core/i18n';
import { idOf } from '../../../../core/idOf';
import { listOf } from '../../../../core/listOf';
import { spacing } from '../../../../core/theme';
import type { DraftForm } from '../../../../core/useDraft';
import { useFiling } from '../../../../core/useFiling';
import { api } from '../../../../gateway/api';
import type {
  PlanProcessingBody,
  PlanProcessingRecord,
} from '../../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../../domain/farms';
import { PROC_KINDS } from '../../../domain/trucks';
import { choicesOf } from '../../../kit/choicesOf';
import { TypedNumberField } from '../../../kit/TypedNumberField';
import { useFarmWrite } from '../../../kit/useFarmWrite';
import {
  isRecordedAs,
  netWithoutGlaze,
  processingBody,
  weightsOf,
  type ProcessingForm,
} from '../processingForm';

interface ProcessingFieldsProps {
  farmId: string;
  planId: string;
  /** Lives with the screen: the form may be closed and opened again. */
  form: DraftForm<ProcessingForm>;
  onSaved: () => Promise<void>;
}

export function ProcessingFields({ farmId, planId, form, onSaved }: ProcessingFieldsProps) {
  const { t } = useTranslation();
  const { busy, write } = useFarmWrite(onSaved);
  const file = useFiling<PlanProcessingBody, PlanProcessingRecord>({
    file: (record) => api.createFisheriesProcessing(planId, record),
    list: async () => ({
      data: listOf((await readFarm(farmId)).processing).filter(
        (record) => idOf(record.planId) === planId,
      ),
    }),
    isSame: isRecordedAs,
  });
  const { kind, netWeightKg } = form.draft;
  const net = netWithoutGlaze(netWeightKg);

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <ChoiceField
          label={t('fisheries.plan.procKindLabel')}
          choices={choicesOf('fisheries.plan.procKind.', PROC_KINDS)}
          value={kind}
          onChange={(chosen) => chosen && form.change({ kind: chosen })}
        />
        {weightsOf(kind).map(({ name, label }) => (
          <TypedNumberField
            key={name}
            label={t(label)}
            placeholder="—"
            {...form.field(name)}
            note={
              name === 'netWeightKg' && net !== undefined
                ? `${t('fisheries.plan.netWithoutGlaze')}: ${net}`
                : undefined
            }
          />
        ))}
        <FButton
          icon="checkmark"
          label={t('fisheries.plan.saveProcessing')}
          busy={busy}
          onPress={() => form.check() && void write(() => file(processingBody(form.draft)))}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
