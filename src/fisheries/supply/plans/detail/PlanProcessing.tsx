import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { Button } from '../../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../../core/cards';
import { useTranslation } from '../../../../core/i18n';
import { idOf } from '../../../../core/idOf';
import { joinFacts } from '../../../../core/joinFacts';
import { ownWords } from '../../../../core/ownWords';
import { spacing, typography } from '../../../../core/theme';
import { useDraft } from '../../../../core/useDraft';
import type { Loaded } from '../../../../core/useLoad';
import type {
  FarmRecord,
  PlanProcessingRecord,
} from '../../../../gateway/endpoints/fisheryRecords';
import { numberText } from '../../../domain/numbers';
import { inKilograms } from '../../../kit/units';
import { EMPTY_PROCESSING, processingProblems } from '../processingForm';
import { ProcessingFields } from './ProcessingFields';

interface PlanProcessingProps {
  planId: string;
  records: readonly PlanProcessingRecord[];
  loaded: Loaded<FarmRecord>;
}

/** What the factory made of the plan's fish, and a form for one more result. */
export function PlanProcessing({ planId, records, loaded }: PlanProcessingProps) {
  const { t, i18n } = useTranslation();
  const [open, setOpen] = useState(false);
  const form = useDraft(EMPTY_PROCESSING, processingProblems);
  return (
    <View style={styles.part}>
      <FSection
        compact
        icon="cube-outline"
        title={t('fisheries.plan.processing')}
        style={styles.head}
      />
      {records.map((record, index) => (
        <FCard key={idOf(record) || index} style={styles.record}>
          <AppText style={styles.facts}>
            {joinFacts(
              record.kind && i18n.tValue('fisheries.plan.procKind.', record.kind, record.kind),
              inKilograms(record.inputKg),
              numberText(record.netWeightKg) && ownWords(`Net ${record.netWeightKg}`),
            )}
          </AppText>
        </FCard>
      ))}
      <Button
        kind={open ? 'filled' : 'tinted'}
        accent={F_ACCENT}
        icon="add-circle-outline"
        label={t('fisheries.plan.processing')}
        onPress={() => setOpen(!open)}
      />
      {open ? <ProcessingFields planId={planId} form={form} loaded={loaded} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: spacing.sm },
  head: { marginBottom: 0 },
  record: { padding: 12, borderRadius: 16 },
  facts: typography.subhead,
});
