/*
 * Draws the entry page of leave: the balance, a way to a new request, and cards that count
 * requests by the stage they are at. The quota and the three lists load separately and are merged
 * by useAllLoaded into the one state that LoadedScreen works from. The cards then read the single
 * loads, so a count comes straight from its own list. Nothing is decided here; pressing a card
 * leads either to the form or to the full list.
 */
import { StyleSheet, View } from 'react-native';
import { FSection } from '../core/cards';
import { AppEvent } from '../core/events';
import { useTranslation } from '../core/i18n';
import { LoadedScreen } from '../core/LoadedScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { CardPair, PathCard } from '../core/PathCard';
import { colors, spacing } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import { BalanceCard, USUAL_QUOTA } from './BalanceCard';
import { requestsOf } from './related';
import { useLeaveLists } from './useLeaveLists';

export function LeaveScreen({ navigation }: ScreenProps<'Leave'>) {
  const { t } = useTranslation();
  const { own, toDecide, related } = useLeaveLists();
  const quota = useLoad(readQuota, { events: [AppEvent.LEAVE] });
  // The quota isn't part of useLeaveLists, so it has to be named here to count towards the
  // combined state.
  const all = useAllLoaded([quota, own, toDecide, related], []);

  // Undefined, not 0, while own has no data, so that a card doesn't state a number nobody knows.
  // With own requests at pending, pending_manager and approved, count('pending_manager',
  // 'pending') gives 2 and count('approved', 'rejected') gives 1. A request without a status
  // becomes the text 'undefined' and is counted nowhere.
  const count = (...statuses: string[]) =>
    own.data?.filter(({ status }) => statuses.includes(String(status))).length;
  // Shared by the cards that carry a count. No filter goes along, so they all open the same list.
  const openList = () => navigation.navigate('LeaveRequests');
  const openForm = () => navigation.navigate('LeaveCreate');

  // The content is a function, so it is built when LoadedScreen calls it, from the loads as they
  // are in this render. The related count lets undefined through just as count does.
  return (
    <LoadedScreen
      lead={{
        title: t('nav.leave'),
        subtitle: t('leave.headerSubtitle'),
        icon: 'calendar-clear-outline',
        accent: colors.systemIndigo,
        actionIcon: 'add',
        onActionPress: openForm,
        actionAccessibilityLabel: t('leave.modalTitle'),
      }}
      loaded={all}
      failed={t('leave.loadError')}
    >
      {() => (
        <View style={styles.content}>
          {quota.data ? <BalanceCard quota={quota.data} /> : null}

          <FSection compact title={t('leave.sectionMyRequests')} style={styles.section} />
          <PathCard
            primary
            icon="add-circle-outline"
            title={t('leave.newRequestPathTitle')}
            hint={t('leave.newRequestPathHint')}
            color={colors.systemIndigo}
            onPress={openForm}
          />
          <CardPair>
            <PathCard
              half
              icon="people-outline"
              title={t('leave.statusPendingSuccessor')}
              hint={t('leave.pendingSuccessorHint')}
              value={count('pending_successor')}
              color={colors.systemTeal}
              onPress={openList}
            />
            <PathCard
              half
              icon="person-outline"
              title={t('leave.statusPendingManager')}
              hint={t('leave.pendingManagerHint')}
              value={count('pending_manager', 'pending')}
              color={colors.systemOrange}
              onPress={openList}
            />
          </CardPair>
          <PathCard
            icon="business-outline"
            title={t('leave.statusPendingHr')}
            hint={t('leave.pendingHrHint')}
            value={count('pending_hr')}
            color={colors.systemBlue}
            onPress={openList}
          />
          <PathCard
            icon="folder-open-outline"
            title={t('leave.myRequestsTitle')}
            hint={t('leave.myRequestsPathHint')}
            value={count('approved', 'rejected')}
            color={colors.systemGreen}
            onPress={openList}
          />

          <FSection compact title={t('leave.sectionForApproval')} style={styles.section} />
          <PathCard
            icon="checkmark-done-outline"
            title={t('leave.actionRequiredTitle')}
            hint={t('leave.pendingManagerHint')}
            value={toDecide.data?.length}
            color={colors.systemOrange}
            onPress={openList}
          />
          <PathCard
            icon="git-network-outline"
            title={t('leave.relatedTitle')}
            hint={t('leave.relatedPathHint')}
            value={related.data && requestsOf(related.data).length}
            color={colors.systemIndigo}
            onPress={openList}
          />
        </View>
      )}
    </LoadedScreen>
  );
}

/**
 * USUAL_QUOTA steps in just for an answer without data. A failed call still rejects and reaches
 * useLoad as a failure, so an outage isn't shown as the usual balance.
 */
const readQuota = async () => (await api.getLeaveQuotaMonthly()).data ?? USUAL_QUOTA;

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  section: { marginTop: spacing.sm, marginBottom: 0 },
});
