/*
 * Loads one account with its transactions and lets the user file an expense against it. The draft
 * lives here and not in the form, so it can take a photo that arrives through the route params and
 * can outlast the form being hidden. Filing runs in a fixed order: check, write with proof, close
 * the form, then announce the change. The announced event is one that this screen's own load also
 * listens to.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { formatDateTimeJalali } from '../../core/dates';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { readNumber } from '../../core/numberInput';
import { added } from '../../core/proofs';
import { RecordRow } from '../../core/RecordRow';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import { useDraft } from '../../core/useDraft';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { PettyCashTransaction } from '../../gateway/endpoints/pettyCash';
import { recordOf } from '../../gateway/failures';
import { ExpenseForm } from './ExpenseForm';
import { EMPTY_EXPENSE, isFiledAs, placeOf, problemsOf, rials } from './pettyCash';

/**
 * Both requests run side by side, and a failure of either fails the whole load, so a balance is
 * not shown without its transactions.
 */
async function loadAccount(accountId: string) {
  const [account, transactions] = await Promise.all([
    recordOf(api.getPettyCashAccount(accountId)),
    api.getPettyCashTransactions(accountId),
  ]);
  return { account, transactions: listOf(transactions.data) };
}

/** One account: what is left, what was spent, and the form for a new expense. */
export function PettyCashDetailScreen({ route, navigation }: ScreenProps<'PettyCashDetail'>) {
  const { accountId, receiptBase64 } = route.params;
  const { t } = useTranslation();
  const loaded = useLoad(() => loadAccount(accountId), {
    key: accountId,
    events: [AppEvent.PETTY_CASH],
  });
  const form = useDraft(EMPTY_EXPENSE, problemsOf);
  // Taken out of `form` so that the effect below can depend on this function alone and not on the
  // whole draft object.
  const { change } = form;
  const [open, setOpen] = useState(false);
  const { busy, write } = useWrite(`petty cash ${accountId}`, loaded);

  // The photo that comes back from the camera.
  useEffect(() => {
    // Clearing the param at the end makes the effect run once more, and this line stops that
    // second run.
    if (!receiptBase64) return;
    // Only the receipt is given, so an amount or description typed before the camera was opened is
    // kept.
    change({ receipt: receiptBase64 });
    // The form may be closed when the photo arrives, and the receipt would then be in the draft
    // without being seen.
    setOpen(true);
    // Once used, the param is cleared; otherwise the same photo coming in again would be no change
    // and would not run the effect.
    navigation.setParams({ receiptBase64: undefined });
  }, [receiptBase64, change, navigation]);

  // Used by cancel and after a success. The reset is needed because the draft is kept here and
  // would survive the form being hidden.
  const close = () => {
    setOpen(false);
    form.reset();
  };
  const file = async () => {
    if (!form.check()) return;
    const { amount, description, receipt } = form.draft;
    // Amount and description form the part that is both sent and looked for among the
    // transactions. The receipt joins only the request, so the proof does not involve it. The
    // check above must have passed, or the amount could be NaN.
    const expense = { amount: readNumber(amount), description: description.trim() };
    const isFiled = await write({
      request: () =>
        api.addPettyCashExpense({ accountId, ...expense, receiptImageUrl: receipt.trim() }),
      proof: added(({ transactions }) => transactions, expense, isFiledAs),
    });
    // A failed write ends here, with the form open and its contents kept for another try.
    if (!isFiled) return;
    close();
    // Comes after the proof, so listeners hear only of an expense that was really filed.
    emitAppEvent(AppEvent.PETTY_CASH, { action: 'expense', accountId });
  };

  // The balance turns red below 0. An undefined one becomes NaN, which is not below 0, and keeps
  // the normal colour.
  return (
    <LoadedScreen
      lead={{
        title: t('pettyCash.detailTitle'),
        subtitle: loaded.data && placeOf(loaded.data.account),
        icon: 'wallet-outline',
        accent: colors.systemGreen,
      }}
      loaded={loaded}
    >
      {({ account, transactions }) => (
        <View style={styles.content}>
          <FCard>
            <AppText style={styles.note}>{placeOf(account)}</AppText>
            <AppText style={[styles.balance, Number(account.currentBalance) < 0 && styles.spent]}>
              {rials(account.currentBalance, t)}
            </AppText>
            <AppText style={styles.note}>{t('pettyCash.balance')}</AppText>
          </FCard>
          {open ? (
            <ExpenseForm
              accountId={accountId}
              form={form}
              busy={busy}
              onSend={() => void file()}
              onCancel={close}
            />
          ) : (
            <Button icon="add" label={t('pettyCash.addExpense')} onPress={() => setOpen(true)} />
          )}
          <FSection compact title={t('pettyCash.transactions')} style={styles.section} />
          <RowCard>
            {transactions.map((transaction, index) => (
              <TransactionRow key={transaction._id} transaction={transaction} divided={index > 0} />
            ))}
            {transactions.length === 0 ? (
              <FEmpty
                icon="receipt-outline"
                accent={colors.systemGreen}
                label={t('pettyCash.noTransactions')}
              />
            ) : null}
          </RowCard>
        </View>
      )}
    </LoadedScreen>
  );
}

interface TransactionRowProps {
  transaction: PettyCashTransaction;
  /**
   * False for the first row, so that dividers stand between rows and not above them.
   */
  divided: boolean;
}

function TransactionRow({ transaction, divided }: TransactionRowProps) {
  const { t } = useTranslation();
  const { type, amount, createdAt, description } = transaction;
  // Anything other than "topup" gets the expense title and the minus sign, while the red colour is
  // kept for exactly "expense".
  const isTopUp = type === 'topup';
  return (
    <RecordRow
      title={t(isTopUp ? 'pettyCash.topupType' : 'pettyCash.expense')}
      details={[formatDateTimeJalali(createdAt) || '—', description]}
      end={`${isTopUp ? PLUS : MINUS}${rials(amount, t)}`}
      endColor={type === 'expense' ? colors.systemRed : undefined}
      divided={divided}
    />
  );
}

/** The mark keeps the sign before the digits in Persian lines. */
const PLUS = '\u200E+';
/**
 * U+200E is the invisible left-to-right mark; without it, right-to-left text could move the sign
 * to the other side of the number.
 */
const MINUS = '\u200E-';

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  balance: typography.title1,
  spent: { color: colors.systemRed },
  section: { marginTop: spacing.xs, marginBottom: 0 },
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
