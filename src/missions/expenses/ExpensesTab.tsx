import { useEffect } from 'react';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { spacing } from '../../core/theme';
import type { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { TaxiExpenseReview } from '../../gateway/endpoints/missionExpenses';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import type { MissionRights } from '../detail/rights';
import { MissionDetailExpensesPanel } from './MissionDetailExpensesPanel';
import { MissionTaxiReviewPanel } from './MissionTaxiReviewPanel';
import { dropArrivedRows } from './rides';
import { downloadTravelExpenseExcel } from './travelExpenseExcel';
import type { ExpenseForm } from './useExpenseForm';

export interface ExpensesTabProps {
  missionId: string;
  mission: MissionRecord;
  rights: MissionRights;
  form: ExpenseForm;
  /** Something is being sent from the mission's screen; nothing else starts meanwhile. */
  busy: boolean;
  /** The `send` that all of the screen shares. */
  runBusy: ReturnType<typeof useSend>['send'];
  /** Loads the mission and its log again. */
  reload: () => Promise<void>;
}

/** The rides of a mission: those that were filed, and the form for new ones. */
export function ExpensesTab(props: ExpensesTabProps) {
  const { missionId, mission, rights, form, runBusy, reload } = props;
  const { t } = useTranslation();
  const { seesExpenses, isCreator, showsReview, canSubmitTaxiExpense } = rights;
  const { taxiExpenses } = mission;
  // Rides may still be on their way from an earlier visit.
  const busy = props.busy || form.isSending;

  useEffect(() => dropArrivedRows(missionId, taxiExpenses), [missionId, taxiExpenses]);

  const review = async (expenseId: string, action: TaxiExpenseReview['action']) => {
    const { reviewNotes } = form;
    const reviewNote = reviewNotes.get(expenseId) ?? '';
    const isDone = await runBusy(
      () => api.reviewMissionTaxiExpense(missionId, expenseId, { action, reviewNote }),
      {
        done: t(
          action === 'approved'
            ? 'missionDetail.taxiReviewApproved'
            : 'missionDetail.taxiReviewRejected',
        ),
      },
    );
    if (isDone) reviewNotes.delete(expenseId);
    // After a failure too: only the answer may have been lost, or a colleague was faster.
    void reload();
  };

  return (
    <>
      {showsReview ? (
        <MissionTaxiReviewPanel
          expenses={listOf(taxiExpenses)}
          canReview={rights.canReview}
          busy={busy}
          notes={form.reviewNotes}
          onReview={(expenseId, action) => void review(expenseId, action)}
          onDownloadTravelExcel={() => void downloadTravelExpenseExcel(missionId, runBusy)}
        />
      ) : seesExpenses && !isCreator && !form.isOpen ? (
        <FCard>
          <AppText>{t('missionDetail.taxiExpensesEmptyForViewer')}</AppText>
        </FCard>
      ) : null}
      {form.isOpen ? (
        <MissionDetailExpensesPanel
          missionId={missionId}
          form={form}
          busy={busy}
          runBusy={runBusy}
          reload={reload}
        />
      ) : canSubmitTaxiExpense ? (
        <FCard style={{ gap: spacing.md }}>
          <AppText>{t('missionDetail.taxiExpenseIntro')}</AppText>
          <Button label={t('missionDetail.taxiExpenseButton')} onPress={form.open} />
        </FCard>
      ) : null}
    </>
  );
}
