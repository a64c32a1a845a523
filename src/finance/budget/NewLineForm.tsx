import { StyleSheet } from 'react-native';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { Chip } from '../../core/Chip';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { NumberField } from '../../core/NumberField';
import { Row } from '../../core/Row';
import { spacing } from '../../core/theme';
import { useDraft } from '../../core/useDraft';
import type { NewBudgetLine } from '../../gateway/endpoints/budget';
import { BUDGET_REQUEST_TYPES, EMPTY_LINE, lineProblems, newLine } from './budget';

interface NewLineFormProps {
  busy: boolean;
  disabled: boolean;
  /** True when the line has arrived. */
  onSave: (line: NewBudgetLine) => Promise<boolean>;
}

export function NewLineForm({ busy, disabled, onSave }: NewLineFormProps) {
  const { t } = useTranslation();
  const form = useDraft(EMPTY_LINE, lineProblems);
  const { requestType } = form.draft;
  const save = async () => {
    if (form.check() && (await onSave(newLine(form.draft)))) {
      // The next line is often of the same kind.
      form.reset({ ...form.draft, description: '', amount: '' });
    }
  };
  return (
    <FCard style={styles.card}>
      <FSection compact title={t('budget.addLine')} style={styles.title} />
      <FormField label={t('budget.description')} {...form.field('description')} />
      <FormField
        autoCapitalize="none"
        label={t('budget.expenseTypeKey')}
        {...form.field('expenseTypeKey')}
      />
      <Row style={styles.types}>
        {BUDGET_REQUEST_TYPES.map((type) => (
          <Chip
            key={type}
            label={type.replace('_', ' ')}
            active={type === requestType}
            onPress={() => form.change({ requestType: type })}
          />
        ))}
      </Row>
      <NumberField decimals label={t('budget.requestedAmount')} {...form.field('amount')} />
      <Button
        kind="tinted"
        label={t('budget.saveLine')}
        busy={busy}
        disabled={disabled}
        onPress={() => void save()}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  title: { marginBottom: 0 },
  types: { flexWrap: 'wrap', gap: spacing.xs },
});
