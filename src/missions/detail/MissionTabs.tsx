/*
 * Holds together everything that one loaded mission's screen shows and writes. Rights are worked
 * out from the user and the mission, and they decide which tabs are offered and what each tab
 * allows. The state of the forms and stage actions lives here, above the tabs, because only the
 * chosen tab is mounted. Writes share one path, and its busy flag joined with that of the download
 * locks the controls of all tabs. Refreshing covers the mission, its log and its ticket as one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../core/i18n';
import { NotRefreshed, pullToRefresh } from '../../core/LoadedPart';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { ScreenLead, type ScreenLeadProps } from '../../core/ScreenLead';
import {
  ScreenScrollLayout,
  ScreenStickyHeader,
  ScrollingHeader,
  useContentPadding,
} from '../../core/ScreenScrollLayout';
import { colors, spacing } from '../../core/theme';
import { changed } from '../../core/proofs';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useLargeText } from '../../core/useLargeText';
import { useLoad, type Loaded } from '../../core/useLoad';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { loadMissionTaxiExpenseDraft, type MissionTab } from '../expenses/expenseDrafts';
import { ExpensesTab } from '../expenses/ExpensesTab';
import { downloadTravelExpenseExcel } from '../expenses/travelExpenseExcel';
import { useExpenseForm } from '../expenses/useExpenseForm';
import type { ReceiptUpload } from '../routes';
import { MissionDetailTicketPanel } from '../ticket/MissionDetailTicketPanel';
import { CcBanner } from './CcBanner';
import { MissionDetailOrderModal } from './MissionDetailOrderModal';
import { MissionDetailSegmentTabs } from './MissionDetailSegmentTabs';
import { getMissionOrderText } from './orderText';
import { OverviewTab } from './overview/OverviewTab';
import { missionRights } from './rights';
import { MissionDetailActionsPanel } from './stages/MissionDetailActionsPanel';
import { useStageActions } from './stages/useStageActions';
import { offeredTabs } from './tabs';
import { useMissionCourse } from './useMissionCourse';
import { useMissionWatch } from './useMissionWatch';

/**
 * The satisfies clause makes the compiler ask for a label as soon as a tab is added.
 */
const TAB_LABELS = {
  overview: 'missionDetail.tabOverview',
  actions: 'missionDetail.tabActions',
  expenses: 'missionDetail.tabExpenses',
} as const satisfies Record<MissionTab, string>;

interface MissionTabsProps {
  missionId: string;
  /**
   * The data of loaded, already known to be there.
   */
  mission: MissionRecord;
  loaded: Loaded<MissionRecord>;
  lead: ScreenLeadProps;
  receiptUpload: ReceiptUpload | undefined;
}

export function MissionTabs({ missionId, mission, loaded, lead, receiptUpload }: MissionTabsProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const contentPadding = useContentPadding();
  const isLarge = useLargeText();
  // Worked out anew on each render, so a refreshed mission changes the rights at once.
  const rights = missionRights(useAuth().user, mission);
  // One for all that the screen writes, so that nothing overtakes another step.
  const { log, busy: writing, write } = useMissionCourse(missionId, loaded);
  const { busy: downloading, send } = useSend();
  // A download blocks the writes as well, and a write blocks the download.
  const busy = writing || downloading;
  const downloadExcel = () => void downloadTravelExpenseExcel(missionId, send);
  const ticket = useTicket(missionId, mission.status);
  // The mission is listed apart from the log and the ticket, which only accompany it.
  const whole = useAllLoaded([loaded], [log, ticket]);
  // Passed as a function so that the stored draft is read on mount only. A user who left in the
  // middle of an expense comes back to the tab saved with it.
  const [tab, showTab] = useState(
    () => loadMissionTaxiExpenseDraft(missionId)?.activeTab ?? 'overview',
  );
  const [isOrderShown, showOrder] = useState(false);
  // Gets the tab and its setter, as the form and the chosen tab depend on each other.
  const form = useExpenseForm({ missionId, tab, showTab, receiptUpload });
  // Called here and not in the panel, so that a reason typed there survives a look at another tab.
  const actions = useStageActions({ missionId, mission, busy, write });
  useMissionWatch(mission, rights.isCreator, loaded.recheck);

  const tabs = offeredTabs(mission, rights, form.isOpen);
  // The chosen tab can vanish after a refresh: if "actions" is no longer offered, the overview is
  // shown in that same render, without an empty one in between.
  const shownTab = tabs.includes(tab) ? tab : 'overview';
  // Writes the fallback into the state. Otherwise a tab that is offered again later would pull the
  // user away from the overview.
  useEffect(() => showTab(shownTab), [shownTab]);

  // The order sheet has to go first, or the modal would lie over the print screen. From the
  // overview, where it is already closed, this changes nothing.
  const print = () => {
    showOrder(false);
    navigation.navigate('MissionPrint', { missionId });
  };
  // The proof looks at the same field that turns the banner to its seen form, so a mark that did
  // arrive can be recognised from the mission itself.
  const markSeen = () =>
    write({
      key: 'seen',
      request: () => api.markMissionCcViewed(missionId),
      proof: changed(
        (now) => now.mission,
        ({ ccViewedAt }) => Boolean(ccViewedAt),
      ),
    });

  // Built once for either of two places: fixed above the content, or scrolling along with it when
  // the text is large and a fixed header would leave little room.
  const header = (
    <>
      <ScreenLead {...lead} />
      <View style={styles.fixed}>
        {rights.isCopied ? (
          <CcBanner
            isSeen={Boolean(mission.ccViewedAt)}
            busy={busy}
            onSeen={() => void markSeen()}
          />
        ) : null}
        <MissionDetailSegmentTabs
          tabs={tabs.map((id) => ({ id, label: t(TAB_LABELS[id]) }))}
          active={shownTab}
          onChange={showTab}
        />
        <NotRefreshed loaded={whole} />
      </View>
    </>
  );
  // The key on the scroll layout makes each tab start at its top instead of at the last one's
  // offset. Handled taps let a button react to the first press while the keyboard is open. The
  // order text is composed only while its sheet is shown.
  return (
    <View style={styles.screen}>
      {isLarge ? null : <ScreenStickyHeader>{header}</ScreenStickyHeader>}
      {shownTab === 'overview' ? (
        <OverviewTab
          top={isLarge ? <ScrollingHeader>{header}</ScrollingHeader> : null}
          mission={mission}
          log={log}
          canPrintRequest={rights.canPrintRequest}
          onShowOrder={() => showOrder(true)}
          onPrint={print}
          onResubmit={() => navigation.navigate('MissionCreate', { resubmitFromId: missionId })}
          onDownloadTravelExcel={downloadExcel}
          downloadingTravelExcel={busy}
          refreshControl={pullToRefresh(whole, colors.systemOrange)}
          ticket={
            rights.seesTicket ? (
              <MissionDetailTicketPanel
                loaded={ticket}
                onOpenTicket={() => navigation.navigate('MissionTicket', { missionId })}
              />
            ) : null
          }
        />
      ) : (
        <ScreenScrollLayout
          key={shownTab}
          header={isLarge && header}
          keyboardAvoiding
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={contentPadding}
          refreshControl={pullToRefresh(whole, colors.systemOrange)}
        >
          <View style={styles.content}>
            {shownTab === 'actions' ? (
              <MissionDetailActionsPanel
                mission={mission}
                rights={rights}
                actions={actions}
                busy={busy}
                onEdit={() => navigation.navigate('MissionCreate', { missionId })}
                onPrint={print}
                onAddExpense={form.open}
              />
            ) : (
              <ExpensesTab
                missionId={missionId}
                mission={mission}
                rights={rights}
                form={form}
                busy={busy}
                write={write}
                onDownloadTravelExcel={downloadExcel}
              />
            )}
          </View>
        </ScreenScrollLayout>
      )}
      <MissionDetailOrderModal
        visible={isOrderShown}
        orderText={isOrderShown ? getMissionOrderText(mission, t) : ''}
        canPrintRequest={rights.canPrintRequest}
        onClose={() => showOrder(false)}
        onPrint={print}
      />
    </View>
  );
}

/** Of a mission under way. */
function useTicket(missionId: string, status: MissionRecord['status']) {
  // For any other status it gives null without asking the gateway, and an answer without data
  // becomes null too.
  const read = async () =>
    status === 'IN_PROGRESS' ? ((await api.getMissionTicket(missionId)).data ?? null) : null;
  // The status serves as the key because the result depends on it: a mission that gets under way
  // while open needs its ticket then.
  return useLoad(read, { key: status });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  fixed: { gap: spacing.sm, paddingBottom: spacing.sm },
  content: { gap: spacing.md, paddingTop: spacing.md },
});
