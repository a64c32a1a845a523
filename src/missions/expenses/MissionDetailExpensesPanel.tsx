import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { useRevealed } from '../../core/revealing';
import { spacing } from '../../core/theme';
import { toastError } from '../../core/toast';
import type { WriteToMission } from '../detail/useMissionCourse';
import { fileRides, problemOf, ridesOf, type RideProblem } from './rides';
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
  const [problem, setProblem] = useState<RideProblem & { attempt: number }>();
  // The rides that were filed before stand above it.
  const top = useRevealed(0);

  const submit = () => {
    const rides = ridesOf(form.rows);
    const found = problemOf(rides);
    setProblem(found && { ...found, attempt: (problem?.attempt ?? 0) + 1 });
    if (found) return toastError(t(found.text));
    void fileRides(missionId, rides, write, t('missionDetail.taxiExpenseSubmitSuccess'));
  };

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
            problem={problem?.rowId === row.id ? problem : undefined}
            onMend={() => setProblem(undefined)}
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
