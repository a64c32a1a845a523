import { StyleSheet } from 'react-native';
import { FButton, FCard } from '../../../../core/cards';
import { ChoiceField } from '../../../../core/ChoiceField';
import { FormFocusProvider } from '../../../../core/formFocus';
import { useTranslation } from '../../../../core/i18n';
import { isSameId } from '../../../../core/idOf';
import { listOf } from '../../../../core/listOf';
import { added } from '../../../../core/proofs';
import { spacing } from '../../../../core/theme';
import type { DraftForm } from '../../../../core/useDraft';
import type { Loaded } from '../../../../core/useLoad';
import { useWrite } from '../../../../core/useWrite';
import { api } from '../../../../gateway/api';
import type { FarmRecord } from '../../../../gateway/endpoints/fisheryRecords';
import { PROC_KINDS } from '../../../domain/trucks';
import { choicesOf } from '../../../kit/choicesOf';
import { TypedNumberField } from '../../../kit/TypedNumberField';
import {
  isRecordedAs,
  netWithoutGlaze,
  processingBody,
  weightsOf,
  type ProcessingForm,
} from '../processingForm';

interface ProcessingFieldsProps {
  planId: string;
  /** Lives with the screen: the form may be closed and opened again. */
  form: DraftForm<ProcessingForm>;
  loaded: Loaded<FarmRecord>;
}

export function ProcessingFields({ planId, form, loaded }: ProcessingFieldsProps) {
  const { t } = useTranslation();
  const { busy, write } = useWrite(`processing of ${planId}`, loaded);
  const { kind, netWeightKg } = form.draft;
  const net = netWithoutGlaze(netWeightKg);

  const save = () => {
    if (!form.check()) return;
    const record = processingBody(form.draft);
    void write({
      request: () => api.createFisheriesProcessing(planId, record),
      proof: added(
        ({ processing }) => listOf(processing).filter((one) => isSameId(one.planId, planId)),
        record,
        isRecordedAs,
      ),
      done: t('fisheries.saved'),
      failed: t('fisheries.saveError'),
    });
  };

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
          onPress={save}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
