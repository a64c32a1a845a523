import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { DecisionButtons } from '../../core/DecisionButtons';
import { AppEvent } from '../../core/events';
import { Fact } from '../../core/Fact';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { decided } from '../../core/proofs';
import { RejectReasonModal } from '../../core/RejectReasonModal';
import { colors, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { AdvanceRequest } from '../../gateway/endpoints/finance';
import { ifThere } from '../../gateway/failures';
import { showAlert } from '../../platform/alert';
import { figure, isAtExpert, isPending, nameOf, requesterOf, statusLook } from './advance';
import { AdvanceCard } from './AdvanceCard';
import { useDecision } from './useDecision';

const SHOWN_PAST_ADVANCES = 8;

/** The employee's own advances, or those that wait for their decision. */
export function FinanceRequestsScreen({ route }: ScreenProps<'FinanceRequests'>) {
  const isApproval = route.params?.mode === 'action';
  const { t } = useTranslation();
  const [rejected, setRejected] = useState<AdvanceRequest>();
  const advances = useLoad(
    async () => {
      const read = isApproval ? api.getAdvanceActionRequired : api.getMyAdvanceRequests;
      return listOf((await read()).data);
    },
    { key: String(isApproval), events: [AppEvent.FINANCE] },
  );
  const { busy, busyKey, write, approve, reject } = useDecision(advances);
  // Gone from the list, it was withdrawn or decided.
  if (rejected && !listOf(advances.data).some(({ _id }) => isSameId(_id, rejected._id)))
    setRejected(undefined);

  const confirmReject = async (reason: string) => {
    if (rejected && (await reject(rejected, reason))) setRejected(undefined);
  };
  const askToCancel = ({ _id: id = '' }: AdvanceRequest) => {
    const cancel = () =>
      write({
        key: id,
        request: () => ifThere(api.cancelAdvanceRequest(id)),
        proof: decided(
          // A request that was taken back is on no list.
          (now) => now.find(({ _id }) => isSameId(_id, id))?.status ?? 'cancelled',
          (status) => status === 'cancelled',
        ),
        show: (now) => now.filter(({ _id }) => !isSameId(_id, id)),
      });
    showAlert(t('common.confirm'), t('finance.cancelConfirm'), [
      { text: t('common.back'), style: 'cancel' },
      { text: t('finance.cancelRequest'), style: 'destructive', onPress: () => void cancel() },
    ]);
  };

  const actionsFor = (advance: AdvanceRequest) => {
    const state = {
      busy: isSameId(busyKey, advance._id),
      disabled: busy && !isSameId(busyKey, advance._id),
    };
    return isApproval ? (
      <DecisionButtons
        {...state}
        onApprove={() => void approve(advance)}
        onReject={() => setRejected(advance)}
      />
    ) : (
      <Button
        {...state}
        kind="tinted"
        accent={colors.systemRed}
        label={t('finance.cancelRequest')}
        onPress={() => askToCancel(advance)}
      />
    );
  };

  return (
    <>
      <ListScreen
        lead={{
          title: t(isApproval ? 'finance.advanceApprovals' : 'finance.advanceTitle'),
          subtitle: t(isApproval ? 'finance.actionListSubtitle' : 'finance.myRequestsSubtitle'),
          icon: 'cash-outline',
          accent: colors.systemIndigo,
        }}
        list={advances}
        failed={t('finance.loadError')}
        empty={{ icon: 'wallet-outline', label: t('finance.empty') }}
        keyOf={({ _id }) => String(_id)}
        row={(advance) => (
          <AdvanceCard
            advance={advance}
            requester={isApproval ? nameOf(requesterOf(advance)) : undefined}
            accent={isApproval && isPending(advance) ? colors.systemOrange : undefined}
          >
            {isApproval && isAtExpert(advance) ? <PastAdvances of={advance} /> : null}
            {isPending(advance) ? actionsFor(advance) : null}
          </AdvanceCard>
        )}
      />
      <RejectReasonModal
        visible={rejected !== undefined}
        busy={busy}
        title={t('finance.rejectConfirm')}
        onConfirm={(reason) => void confirmReject(reason)}
        onClose={() => setRejected(undefined)}
      />
    </>
  );
}

/** What the requester has had so far, for the one who decides last. */
function PastAdvances({ of: { requesterHistory } }: { of: AdvanceRequest }) {
  const { t } = useTranslation();
  const past = listOf(requesterHistory?.advances);
  if (past.length === 0) return null;
  return (
    <View>
      <AppText style={styles.title}>{t('finance.requesterHistoryTitle')}</AppText>
      {past.slice(0, SHOWN_PAST_ADVANCES).map(({ _id, amount, status }) => (
        <Fact
          key={_id}
          label={t('finance.advanceTitle')}
          value={`${figure(amount)} · ${t(statusLook(status).label)}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...typography.footnote, fontWeight: '700', color: colors.secondaryLabel },
});
