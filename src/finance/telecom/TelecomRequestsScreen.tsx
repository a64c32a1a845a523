import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { ChipRow } from '../../core/Chip';
import { formatNumber } from '../../core/amounts';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { changed } from '../../core/proofs';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { PayoutMonth, TelecomPayout } from '../../gateway/endpoints/finance';
import { ifThere, recordOf } from '../../gateway/failures';
import { showAlert } from '../../platform/alert';
import { MonthsSheet } from './MonthsSheet';
import { allowance, arePaid, isSameMonth, monthLabel, withOutcome } from './telecom';

const FILTERS = ['unpaid', 'paid', 'all'] as const;
const EVERYBODY = 'bulk';
const idOf = ({ userId = '' }: TelecomPayout) => userId;
const readMonth = (month: Partial<PayoutMonth>) => recordOf(api.getTelecomMonthPayouts(month));

/** Where the allowance of everybody is marked as paid, month by month. */
export function TelecomRequestsScreen() {
  const { t, i18n } = useTranslation();
  const { language } = i18n;
  const [filter, setFilter] = useState<(typeof FILTERS)[number]>('unpaid');
  /** Whom the months are being chosen for: a person's id, or everybody. */
  const [payee, setPayee] = useState<string>();
  const shown = useRef<Partial<PayoutMonth>>({});
  const payouts = useLoad(
    async () => {
      const month = await readMonth(shown.current);
      shown.current = { year: month.jalaliYear, month: month.jalaliMonth };
      return [month];
    },
    { once: true },
  );
  const { busy, busyKey, write } = useWrite('telecom', payouts);
  const {
    jalaliYear: year,
    jalaliMonth: month,
    summary,
    selectableMonths,
  } = payouts.data?.[0] ?? {};
  const monthShown = year && month ? { year, month } : undefined;
  const rows = listOf(payouts.data?.[0]?.rows);
  const unpaid = rows.filter(({ paid }) => !paid);

  const pay = async (months: PayoutMonth[]) => {
    if (payee === undefined) return;
    const isForAll = payee === EVERYBODY;
    const userIds = isForAll ? unpaid.flatMap(({ userId }) => userId ?? []) : [payee];
    const isMonthShown = months.some((chosen) => monthShown && isSameMonth(chosen, monthShown));
    const isDone =
      userIds.length === 0 ||
      (await write({
        key: payee,
        request: () =>
          isForAll
            ? api.markTelecomPaidBulk({ userIds, months })
            : api.markTelecomPaid({ userId: payee || null, months }),
        read: () => Promise.all(months.map(readMonth)),
        proof: changed((now) => arePaid(now, userIds, months), Boolean),
        show: (now) => (isMonthShown ? now.map((one) => withOutcome(one, userIds, true)) : now),
        // The list shows nothing of other months.
        done: isMonthShown ? undefined : t('telecom.markPaidDone'),
        failed: t('telecom.markPaidFailed'),
      }));
    if (isDone) setPayee(undefined);
  };
  const askToPay = (months: readonly PayoutMonth[]) => {
    const names = months
      .map((chosen) => monthLabel(chosen, language))
      .join(language === 'en' ? ', ' : '، ');
    const question =
      payee === EVERYBODY
        ? t('telecom.confirmPayBulkSure', { n: unpaid.length, months: names })
        : t('telecom.confirmPayOneSure', { months: names });
    showAlert(t('common.confirm'), question, [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('telecom.markPaidAction'), onPress: () => void pay([...months]) },
    ]);
  };
  const askToUndo = ({ userId = '' }: TelecomPayout) => {
    const undo = () =>
      write({
        key: userId,
        request: () => ifThere(api.unmarkTelecomPaid(userId, monthShown)),
        proof: changed(
          ([now]) => listOf(now?.rows).find((row) => idOf(row) === userId),
          ({ paid }) => !paid,
        ),
        show: (now) => now.map((one) => withOutcome(one, [userId], false)),
        failed: t('telecom.unmarkFailed'),
      });
    showAlert(t('common.confirm'), t('telecom.unmarkConfirm'), [
      { text: t('common.back'), style: 'cancel' },
      { text: t('telecom.unmarkAction'), style: 'destructive', onPress: () => void undo() },
    ]);
  };

  return (
    <>
      <ListScreen
        lead={{
          title: t('telecom.deskTitle'),
          subtitle: monthShown && monthLabel(monthShown, language),
          icon: 'people-outline',
          accent: colors.systemTeal,
        }}
        list={{
          ...payouts,
          data:
            payouts.data &&
            rows.filter(({ paid }) => filter === 'all' || !paid === (filter === 'unpaid')),
        }}
        failed={t('telecom.loadError')}
        empty={{ label: t('telecom.deskEmpty') }}
        keyOf={idOf}
        row={(payout) => (
          <PayoutCard
            payout={payout}
            busy={busyKey === idOf(payout)}
            disabled={busy}
            onPay={() => setPayee(idOf(payout))}
            onUndo={() => askToUndo(payout)}
          />
        )}
        top={
          payouts.data ? (
            <>
              {summary ? (
                <AppText style={styles.note}>
                  {t('telecom.deskSummary', {
                    unpaid: summary.unpaidCount,
                    paid: summary.paidCount,
                    amount: formatNumber(Number(summary.unpaidAmount) || 0, language),
                  })}
                </AppText>
              ) : null}
              <ChipRow
                choices={FILTERS.map((id) => ({ id, label: t(`telecom.filter_${id}`) }))}
                chosen={filter}
                onChoose={setFilter}
              />
              <Button
                kind="tinted"
                label={t('telecom.markAllUnpaid')}
                busy={busyKey === EVERYBODY}
                disabled={busy}
                onPress={() => setPayee(EVERYBODY)}
              />
            </>
          ) : null
        }
      />
      {monthShown ? (
        <MonthsSheet
          visible={payee !== undefined}
          choices={selectableMonths?.length ? selectableMonths : [monthShown]}
          shown={monthShown}
          busy={busy}
          onConfirm={askToPay}
          onClose={() => setPayee(undefined)}
        />
      ) : null}
    </>
  );
}

interface PayoutCardProps {
  payout: TelecomPayout;
  busy: boolean;
  disabled: boolean;
  onPay: () => void;
  onUndo: () => void;
}

function PayoutCard({ payout, busy, disabled, onPay, onUndo }: PayoutCardProps) {
  const { t, i18n } = useTranslation();
  const { name, phone, amount, paid } = payout;
  return (
    <FCard style={styles.card}>
      <SideBySide style={styles.head}>
        <View style={styles.person}>
          <AppText style={styles.name}>{name || '—'}</AppText>
          {phone ? <AppText style={styles.note}>{phone}</AppText> : null}
        </View>
        <View>
          <AppText style={styles.name}>{allowance(amount, t, i18n.language)}</AppText>
          <AppText style={[styles.note, paid ? styles.paid : styles.unpaid]}>
            {t(paid ? 'telecom.statusPaid' : 'telecom.statusUnpaid')}
          </AppText>
        </View>
      </SideBySide>
      {paid ? (
        <Button
          kind="plain"
          label={t('telecom.unmarkAction')}
          busy={busy}
          disabled={disabled}
          onPress={onUndo}
        />
      ) : (
        <Button
          label={t('telecom.markPaidAction')}
          busy={busy}
          disabled={disabled}
          onPress={onPay}
        />
      )}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { alignItems: 'flex-start', gap: spacing.sm },
  person: { flex: 1 },
  name: { ...typography.subhead, fontWeight: '700' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  paid: { color: colors.systemGreen },
  unpaid: { color: colors.systemOrange },
});
