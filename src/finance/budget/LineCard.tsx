/*
 * Shows one budget line with its amounts, and the actions its parent allows. The optional
 * callbacks are the switches: a button appears only if its handler is given, and `onAllocate`
 * brings in a small form. That form keeps the amounts as text, checks them and hands numbers up.
 * No request starts here; the parent writes and reports back through `busy` and `disabled`.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { FieldPairs } from '../../core/FieldPairs';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { NumberField } from '../../core/NumberField';
import { colors, spacing, typography } from '../../core/theme';
import { useDraft } from '../../core/useDraft';
import type { BudgetAllocation, BudgetLine } from '../../gateway/endpoints/budget';
import { allocationDraft, allocationProblems, newAllocation } from './budget';

interface LineCardProps {
  line: BudgetLine;
  /**
   * Set for a write on this very line, while `disabled` is set for a write on any part of the
   * period, so one button spins and the others wait.
   */
  busy: boolean;
  disabled: boolean;
  /** Given while lines can still be taken back. */
  onDelete?: () => void;
  /** Given to those who say how much the line gets. */
  onEdit?: () => void;
  /** In place of `onEdit` while they do. */
  onAllocate?: (amounts: BudgetAllocation) => void;
}

/**
 * A missing allocation prints as a dash, so it can be told from an allocation of 0, while missing
 * spending simply counts as 0. The edit button takes no `disabled`, since it only opens the form.
 */
export function LineCard({ line, busy, disabled, onDelete, onEdit, onAllocate }: LineCardProps) {
  const { t } = useTranslation();
  return (
    <FCard style={styles.card}>
      <AppText numberOfLines={2} style={styles.title}>
        {ownWords(line.description)}
      </AppText>
      <AppText style={styles.note}>
        {t('budget.lineMetaShort', {
          req: line.requestedAmount,
          alloc: line.allocatedAmount ?? '—',
          spent: line.spentAmount ?? 0,
        })}
      </AppText>
      {onDelete ? (
        <Button
          kind="plain"
          accent={colors.systemRed}
          label={t('common.delete')}
          busy={busy}
          disabled={disabled}
          onPress={onDelete}
        />
      ) : null}
      {onEdit ? (
        <Button
          kind="plain"
          accent={colors.systemBlue}
          label={t('budget.editAlloc')}
          onPress={onEdit}
        />
      ) : null}
      {onAllocate ? (
        <AllocationForm line={line} busy={busy} disabled={disabled} onSave={onAllocate} />
      ) : null}
    </FCard>
  );
}

interface AllocationFormProps extends Pick<LineCardProps, 'line' | 'busy' | 'disabled'> {
  onSave: (amounts: BudgetAllocation) => void;
}

/**
 * The draft starts from the line's present amounts: an allocation of 500 with no approved amount
 * gives "500" and "".
 */
function AllocationForm({ line, busy, disabled, onSave }: AllocationFormProps) {
  const { t } = useTranslation();
  const form = useDraft(allocationDraft(line), allocationProblems);
  return (
    <>
      <FieldPairs>
        <NumberField decimals label={t('budget.approvedPlaceholder')} {...form.field('approved')} />
        <NumberField
          decimals
          label={t('budget.allocatedPlaceholder')}
          {...form.field('allocated')}
        />
      </FieldPairs>
      <Button
        label={t('common.save')}
        busy={busy}
        disabled={disabled}
        onPress={() => {
          // The check has to come first, because `newAllocation` does not look for unreadable text
          // and would pass NaN on. An empty field gets through the check and is then left out of
          // the amounts.
          if (form.check()) onSave(newAllocation(form.draft));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  title: { ...typography.subhead, fontWeight: '600' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
