import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { spacing } from '../../core/theme';
import type { useSend } from '../../core/useSend';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import type { MissionRights } from '../detail/rights';
import type { ExpenseForm } from './useExpenseForm';

export interface ExpensesTabProps {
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
export function ExpensesTab({ rights, form }: ExpensesTabProps) {
  const { t } = useTranslation();
  const { seesExpenses, isCreator, showsReview, canSubmitTaxiExpense } = rights;
  return (
    <>
      {seesExpenses && !isCreator && !showsReview && !form.isOpen ? (
        <FCard>
          <AppText>{t('missionDetail.taxiExpensesEmptyForViewer')}</AppText>
        </FCard>
      ) : null}
      {canSubmitTaxiExpense && !form.isOpen ? (
        <FCard style={{ gap: spacing.md }}>
          <AppText>{t('missionDetail.taxiExpenseIntro')}</AppText>
          <Button label={t('missionDetail.taxiExpenseButton')} onPress={form.open} />
        </FCard>
      ) : null}
    </>
  );
}
