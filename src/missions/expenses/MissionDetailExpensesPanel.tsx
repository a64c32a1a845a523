/*
 * Lays out the rows of an open expense form, checks them on submit and hands them over for filing.
 * The rows and the actions that add, change or cancel them belong to the form object; this
 * component itself keeps just the problems found by the last check. Each problem is addressed by
 * row id and field name, so it reaches the right field among several rides.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { useRevealed } from '../../core/revealing';
import { spacing } from '../../core/theme';
import { useProblems } from '../../core/useDraft';
import type { WriteToMission } from '../detail/useMissionCourse';
import { fileRides, placeOf, problemsOf, ridesOf } from './rides';
import { RideFields } from './RideFields';
import type { ExpenseForm } from './useExpenseForm';

interface MissionDetailExpensesPanelProps {
  missionId: string;
  form: ExpenseForm;
  busy: boolean;
  write: WriteToMission;
}

/** The form for one ride or several. */
export function MissionDetailExpensesPanel({
  missionId,
  form,
  busy,
  write,
}: MissionDetailExpensesPanelProps) {
  const { t } = useTranslation();
  // The closure reads the rows of the current render, so a check judges what the fields show now.
  const { problemAt, check, forget } = useProblems(() => problemsOf(form.rows));
  // The rides that were filed before stand above it.
  const top = useRevealed(0);

  // The order matters: a failed check stops before anything is sent and leaves its problems on the
  // fields, and forget runs only after a check that passed.
  const submit = () => {
    if (!check()) return;
    // What is added next isn't wrong before it is sent.
    forget();
    const done = t('missionDetail.taxiExpenseSubmitSuccess');
    // Not awaited: progress shows through form.isSending, which also feeds the busy flag from the
    // tab.
    void fileRides(missionId, ridesOf(form.rows), write, done);
  };

  // Rows are keyed by id, not by position, so taking one out of the middle leaves the others with
  // their own fields. Every button stops while busy, but the submit button shows progress just for
  // this form's own sending.
  return (
    <View ref={top}>
      <FCard style={styles.card}>
        <FSection compact title={t('missionDetail.taxiExpenseTitle')} style={styles.title} />
        {form.rows.map((row, index) => (
          <RideFields
            key={row.id}
            row={row}
            form={form}
            busy={busy}
            divided={index > 0}
            problemAt={(name) => problemAt(placeOf(row.id, name))}
          />
        ))}
        <View style={styles.buttons}>
          <Button
            kind="outlined"
            label={t('missionDetail.taxiExpenseAddRow')}
            disabled={busy}
            onPress={form.addRow}
          />
          <Button
            label={t('missionDetail.taxiExpenseSubmit')}
            busy={form.isSending}
            disabled={busy}
            onPress={submit}
          />
          <Button
            kind="plain"
            label={t('missionDetail.cancel')}
            disabled={busy}
            onPress={form.cancel}
          />
        </View>
      </FCard>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  title: { marginBottom: 0 },
  buttons: { gap: spacing.sm },
});
