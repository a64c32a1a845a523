/*
 * Shows a mission's filed rides, with the form for new ones below, and sends a reviewer's
 * decisions. The filed rides come from the mission record, while the rows being filled in, the
 * sending state and the typed review notes live in the form object handed in by the parent. A
 * decision picks up its note from there, goes out through the same write function that the form
 * uses, and clears the note once that reports success.
 */
import { useEffect } from 'react';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { spacing } from '../../core/theme';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { TaxiExpenseReview } from '../../gateway/endpoints/missionExpenses';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import type { MissionRights } from '../detail/rights';
import { ownStep, type WriteToMission } from '../detail/useMissionCourse';
import { MissionDetailExpensesPanel } from './MissionDetailExpensesPanel';
import { MissionTaxiReviewPanel } from './MissionTaxiReviewPanel';
import { dropArrivedRows } from './rides';
import type { ExpenseForm } from './useExpenseForm';

export interface ExpensesTabProps {
  missionId: string;
  mission: MissionRecord;
  rights: MissionRights;
  form: ExpenseForm;
  /** Something is being sent from the mission's screen; nothing else starts meanwhile. */
  busy: boolean;
  write: WriteToMission;
  onDownloadTravelExcel: () => void;
}

/** The rides of a mission: those that were filed, and the form for new ones. */
export function ExpensesTab(props: ExpensesTabProps) {
  const { missionId, mission, rights, form, write } = props;
  const { t } = useTranslation();
  const userId = sessionUserId(useAuth().user);
  const { seesExpenses, isCreator, showsReview, canSubmitTaxiExpense } = rights;
  const { taxiExpenses } = mission;
  // Rides may still be on their way from an earlier visit.
  const busy = props.busy || form.isSending;

  // Hands over the filed rides on mount and again when the mission id or the list changes; a new
  // array holding the same rides counts as a change too.
  useEffect(() => dropArrivedRows(missionId, taxiExpenses), [missionId, taxiExpenses]);

  const review = async (expenseId: string, action: TaxiExpenseReview['action']) => {
    const { reviewNotes } = form;
    // Read once, before the request, so the note that is sent and the note that the proof compares
    // stay the same even if typing goes on meanwhile. No note counts as an empty one.
    const reviewNote = reviewNotes.get(expenseId) ?? '';
    // Looks in the record it is given rather than in the props, which may be older by the time the
    // proof is worked out.
    const rideIn = (now: MissionRecord) =>
      listOf(now.taxiExpenses).find(({ _id }) => isSameId(_id, expenseId));
    const isReviewed = await write({
      key: expenseId,
      request: () => api.reviewMissionTaxiExpense(missionId, expenseId, { action, reviewNote }),
      proof: ownStep(userId, {
        // A ride without a status, or one that the record doesn't hold, counts as pending here.
        isDue: (now) => (rideIn(now)?.status ?? 'pending') === 'pending',
        // Status and note must both match: after rejecting with "no receipt", a record that is
        // rejected without a note doesn't count as this decision.
        isAsked: (now) =>
          rideIn(now)?.status === action && (rideIn(now)?.reviewNote ?? '') === reviewNote,
      }),
      done: t(
        action === 'approved'
          ? 'missionDetail.taxiReviewApproved'
          : 'missionDetail.taxiReviewRejected',
      ),
    });
    // After a failure the typed note stays in the map, so the reviewer can try again without
    // writing it anew.
    if (isReviewed) reviewNotes.delete(expenseId);
  };

  // Two independent choices: above, the review list, a card for viewers or nothing; below, the
  // open form, the card that opens it or nothing.
  return (
    <>
      {showsReview ? (
        <MissionTaxiReviewPanel
          expenses={listOf(taxiExpenses)}
          canReview={rights.canReview}
          busy={busy}
          notes={form.reviewNotes}
          onReview={(expenseId, action) => void review(expenseId, action)}
          onDownloadTravelExcel={props.onDownloadTravelExcel}
        />
      ) : seesExpenses && !isCreator && !form.isOpen ? (
        <FCard>
          <AppText>{t('missionDetail.taxiExpensesEmptyForViewer')}</AppText>
        </FCard>
      ) : null}
      {form.isOpen ? (
        <MissionDetailExpensesPanel missionId={missionId} form={form} busy={busy} write={write} />
      ) : canSubmitTaxiExpense ? (
        <FCard style={{ gap: spacing.md }}>
          <AppText>{t('missionDetail.taxiExpenseIntro')}</AppText>
          <Button label={t('missionDetail.taxiExpenseButton')} onPress={form.open} />
        </FCard>
      ) : null}
    </>
  );
}
