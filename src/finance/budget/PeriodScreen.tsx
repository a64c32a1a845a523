import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { BudgetAllocation } from '../../gateway/endpoints/budget';
import { onSystemBack } from '../../platform/backButton';
import { useAuth } from '../../session/AuthProvider';
import { allocatesBudget, statusLabel } from './budget';
import { LineCard } from './LineCard';
import { NewLineForm } from './NewLineForm';

interface PeriodScreenProps {
  id: string;
  onClose: () => void;
  onChange: () => void;
}

/** One week's budget. It stands in the budget's own screen, so it leaves by itself. */
export function PeriodScreen({ id, onClose, onChange }: PeriodScreenProps) {
  const { t } = useTranslation();
  const isElevated = allocatesBudget(useAuth().user);
  const period = useLoad(async () => (await api.budgetGetPeriod(id)).data ?? {}, {
    key: id,
    once: true,
  });
  const { busy, busyKey, send } = useSend();
  const [editedLine, setEditedLine] = useState<string>();
  const close = useRef(onClose);
  useEffect(() => {
    close.current = onClose;
  });
  useEffect(
    () =>
      onSystemBack(() => {
        close.current();
        return true;
      }),
    [],
  );

  /** What is sent stays busy until the period tells how it stands now. */
  const change = (request: () => Promise<unknown>, key: string) =>
    send(
      async () => {
        await request();
        await period.reload();
        onChange();
      },
      { key },
    );

  const allocate = async (lineId: string, amounts: BudgetAllocation) => {
    if (await change(() => api.budgetUpdateLine(lineId, amounts), lineId)) setEditedLine(undefined);
  };

  const { year, week, status } = period.data ?? {};
  const isDraft = status === 'draft';
  const allocates = isElevated && (status === 'submitted' || status === 'finalized');
  return (
    <LoadedScreen
      lead={{
        title: period.data ? t('budget.weekLabel', { year, week }) : t('nav.budget'),
        subtitle: period.data && statusLabel(period.data, t),
        accent: colors.systemBlue,
        onBackPress: onClose,
      }}
      loaded={period}
    >
      {({ lines }) => (
        <View style={styles.content}>
          {isDraft ? (
            <>
              <Button
                label={t('budget.submit')}
                busy={busyKey === 'submit'}
                disabled={busy}
                onPress={() => void change(() => api.budgetSubmitPeriod(id), 'submit')}
              />
              <NewLineForm
                busy={busyKey === 'line'}
                disabled={busy}
                onSave={(line) => change(() => api.budgetAddLine(id, line), 'line')}
              />
            </>
          ) : null}
          {isElevated && status === 'submitted' ? (
            <Button
              label={t('budget.finalize')}
              busy={busyKey === 'finalize'}
              disabled={busy}
              onPress={() => void change(() => api.budgetFinalizePeriod(id), 'finalize')}
            />
          ) : null}
          <FSection compact title={t('budget.linesSection')} style={styles.section} />
          {listOf(lines).map((line) => {
            const { _id: lineId = '' } = line;
            return (
              <LineCard
                key={lineId}
                line={line}
                busy={busyKey === lineId}
                disabled={busy}
                onDelete={
                  isDraft
                    ? () => void change(() => api.budgetDeleteLine(lineId), lineId)
                    : undefined
                }
                {...(allocates
                  ? lineId === editedLine
                    ? { onAllocate: (amounts) => void allocate(lineId, amounts) }
                    : { onEdit: () => setEditedLine(lineId) }
                  : undefined)}
              />
            );
          })}
        </View>
      )}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  section: { marginTop: spacing.xs, marginBottom: 0 },
});
