/*
 * Collects one more line for a period that is still a draft. The typed text is checked by
 * `lineProblems`, turned into a request body by `newLine` and written with the period's own lines
 * as proof. After a success the form stays in place for the next line.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { Chip } from '../../core/Chip';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { NumberField } from '../../core/NumberField';
import { added } from '../../core/proofs';
import { Row } from '../../core/Row';
import { spacing } from '../../core/theme';
import { useDraft } from '../../core/useDraft';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { BudgetPeriod } from '../../gateway/endpoints/budget';
import { BUDGET_REQUEST_TYPES, EMPTY_LINE, isSameLine, lineProblems, newLine } from './budget';

interface NewLineFormProps {
  id: string;
  /**
   * The loaded period itself and not just its data, because `useWrite` works on it and the proof
   * looks through its `lines`.
   */
  period: Loaded<BudgetPeriod>;
  disabled: boolean;
}

export function NewLineForm({ id, period, disabled }: NewLineFormProps) {
  const { t } = useTranslation();
  const form = useDraft(EMPTY_LINE, lineProblems);
  // This write has a name and a `busy` of its own, apart from the period screen's, so adding a
  // line makes only this form's button spin.
  const { busy, write } = useWrite(`budget lines ${id}`, period);
  const { requestType } = form.draft;
  // The line is built once, after the check, and the same object is both sent and searched for.
  // Building it from an unchecked draft could put NaN into the amount, which equals nothing, so
  // `isSameLine` could not find it.
  const save = async () => {
    if (!form.check()) return;
    const line = newLine(form.draft);
    // The draft is touched only on success, so a failed write leaves the typed text ready to be
    // sent again.
    const isSaved = await write({
      request: () => api.budgetAddLine(id, line),
      proof: added(({ lines }) => lines, line, isSameLine),
    });
    // The next line is often of the same kind.
    if (isSaved) form.reset({ ...form.draft, description: '', amount: '' });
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
            label={t(`budget.requestTypes.${type}`)}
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
