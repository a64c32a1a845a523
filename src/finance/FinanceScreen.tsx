/*
 * Draws the entry page of finance from four independent reads: the employee's own advances, the
 * requests that wait for their decision, their approver rights and whether the data assistant may
 * chat. The first three are joined by `useAllLoaded` and decide what `LoadedScreen` shows; the
 * fourth only adds a card. Rights and the number of waiting requests together choose one of three
 * cards in the middle, and the other cards lead on to further screens.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FSection } from '../core/cards';
import { AppEvent } from '../core/events';
import { Fact } from '../core/Fact';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { LoadedScreen } from '../core/LoadedScreen';
import { SHOW_DATA_ASSISTANT_IN_APP } from '../core/moduleChannels';
import { useGoTo } from '../core/navigation/useGoTo';
import { PathCard } from '../core/PathCard';
import { colors, spacing, typography } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import { ifAllowed } from '../gateway/failures';
import { figure, standingOf, toman, type Standing } from './advances/advance';

/**
 * Shared by the three finance reads, so that they name the same event and don't drift apart on one
 * page.
 */
const LOADING = { events: [AppEvent.FINANCE] };

/**
 * Boils the whole list down to the counts and sums that the cards need, so no single request
 * reaches the screen.
 */
const readStanding = async () => standingOf(listOf((await api.getMyAdvanceRequests()).data));
/**
 * Goes through `ifAllowed`, as does `readRights`, because employees who approve nothing open this
 * page too. The count is the length of the list: three waiting requests give 3, and none gives 0,
 * which hides the card for approvals.
 */
const countAwaiting = async () =>
  listOf((await ifAllowed(api.getAdvanceActionRequired())).data).length;
const readRights = async () => (await ifAllowed(api.getAdvanceApproverMe())).data;

/** Where an employee stands with salary advances, and the ways on. */
export function FinanceScreen() {
  const { t } = useTranslation();
  const goTo = useGoTo();
  const own = useLoad(readStanding, LOADING);
  const awaiting = useLoad(countAwaiting, LOADING);
  const rights = useLoad(readRights, LOADING);
  // Kept out of `useAllLoaded` below, so the page doesn't wait for it; the card appears once the
  // answer is true.
  const assistant = useLoad(hasAssistant, { once: true });
  // The middle card depends on two reads. With `canAccess` it is the desk, even if nothing waits.
  // Without it, a count of 2 gives the card for approvals, which opens the list in `action` mode.
  // A count of 0 or a missing one gives the list of the employee's own requests. The order
  // matters: if the count were asked first, an approver with waiting requests would lose the way
  // to the desk.
  return (
    <LoadedScreen
      lead={{
        title: t('finance.title'),
        subtitle: t('finance.headerSubtitle'),
        icon: 'wallet-outline',
        accent: colors.systemIndigo,
        actionIcon: 'add',
        actionAccessibilityLabel: t('finance.advanceNew'),
        onActionPress: () => goTo({ name: 'FinanceCreate' }),
      }}
      loaded={useAllLoaded([own, awaiting, rights], [])}
      failed={t('finance.loadError')}
    >
      {() => (
        <View style={styles.content}>
          {own.data ? <StandingCard {...own.data} /> : null}
          <PathCard
            primary
            icon="cash-outline"
            title={t('finance.advanceTitle')}
            hint={t('finance.advanceHint')}
            value={own.data?.pendingCount}
            onPress={() => goTo({ name: 'FinanceRequests', params: { kind: 'advance' } })}
          />
          {rights.data?.canAccess ? (
            <PathCard
              icon="shield-checkmark-outline"
              color={colors.systemOrange}
              title={t('finance.deskTitle')}
              hint={t('finance.deskEntryHint')}
              value={awaiting.data}
              onPress={() => goTo({ name: 'FinanceApproverDesk' })}
            />
          ) : awaiting.data ? (
            <PathCard
              icon="alert-circle-outline"
              color={colors.systemOrange}
              title={t('finance.advanceApprovals')}
              hint={t('finance.advanceApprovalsHint')}
              value={awaiting.data}
              onPress={() =>
                goTo({ name: 'FinanceRequests', params: { kind: 'advance', mode: 'action' } })
              }
            />
          ) : (
            <PathCard
              icon="folder-open-outline"
              color={colors.systemIndigo}
              title={t('finance.allRequestsTitle')}
              hint={t('finance.allRequestsHint')}
              value={own.data?.count}
              onPress={() => goTo({ name: 'FinanceRequests', params: { kind: 'advance' } })}
            />
          )}
          {assistant.data ? (
            <PathCard
              icon="sparkles-outline"
              color={colors.systemIndigo}
              title={t('dataAssistant.entryFinance')}
              hint={t('dataAssistant.title')}
              onPress={() =>
                goTo({
                  name: 'AiDataChat',
                  params: { mode: 'analysis', from: 'finance', dataset: 'payment' },
                })
              }
            />
          ) : null}
          <PathCard
            icon="cellular-outline"
            color={colors.systemTeal}
            title={t('telecom.entryTitle')}
            hint={t('telecom.entryHint')}
            onPress={() => goTo({ name: 'Telecom' })}
          />
        </View>
      )}
    </LoadedScreen>
  );
}

/**
 * The switch comes first, so no request is sent while the assistant is turned off. An answer
 * without data or without `canChat` counts as no.
 */
const hasAssistant = async (): Promise<boolean> =>
  SHOW_DATA_ASSISTANT_IN_APP && Boolean((await api.daGetCapabilities()).data?.canChat);

/**
 * Leaves out lines that would only say zero. With two pending requests and nothing approved, it
 * shows the pending line and the footnote; with neither, just the note for an empty standing. The
 * note uses the same two conditions as the lines, so they have to change together.
 */
function StandingCard({ pendingCount, pendingAmount, approvedAmount }: Standing) {
  const { t } = useTranslation();
  return (
    <FCard style={styles.standing}>
      <FSection compact title={t('finance.standingTitle')} icon="stats-chart-outline" />
      {approvedAmount > 0 ? (
        <Fact label={t('finance.standingAdvance')} value={toman(approvedAmount, t)} />
      ) : null}
      {pendingCount > 0 ? (
        <Fact
          label={t('finance.standingPending')}
          value={t('finance.standingPendingValue', {
            count: pendingCount,
            amount: figure(pendingAmount),
          })}
          color={colors.systemOrange}
        />
      ) : null}
      <AppText style={styles.note}>
        {t(
          approvedAmount > 0 || pendingCount > 0
            ? 'finance.standingFootnote'
            : 'finance.standingEmpty',
        )}
      </AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  standing: { gap: spacing.xs },
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
