/*
 * Shows the leave requests that concern the user as one list and lets them be acted on in place.
 * Four loads feed it: three from useLeaveLists, and the rejected ones fetched here for HR.
 * listRows flattens them into headings and cards, draw turns a row into its component, and most
 * buttons call into useLeaveActions. Rejecting takes a detour through a modal that asks for the
 * reason; the request concerned is held in state until the rejection succeeds, the modal is closed
 * or the request has left the list of those to decide.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FSection } from '../core/cards';
import { AppEvent } from '../core/events';
import { useTranslation } from '../core/i18n';
import { ListScreen } from '../core/ListScreen';
import { listOf } from '../core/listOf';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { RejectReasonModal } from '../core/RejectReasonModal';
import { colors, spacing, typography } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import { isSameId } from '../core/idOf';
import { api } from '../gateway/api';
import type { LeaveRequest } from '../gateway/endpoints/leave';
import { useAuth } from '../session/AuthProvider';
import { listRows, type ListRow } from './listRows';
import { OwnRequest, RejectedRequest, RelatedRequest, RequestToDecide } from './listedRequests';
import { prefillOf } from './requests';
import { isLeaveHr } from './roles';
import { useLeaveActions } from './useLeaveActions';
import { useLeaveLists } from './useLeaveLists';

/** Where leave is decided, and where one follows one's own. */
export function LeaveRequestsScreen({ navigation }: ScreenProps<'LeaveRequests'>) {
  const { t } = useTranslation();
  const { own, toDecide, related } = useLeaveLists();
  const rejected = useRejectedRequests();
  const lists = [own, toDecide, related, rejected];
  const all = useAllLoaded(lists, []);
  const actions = useLeaveActions({ own, toDecide, rejected, related, all });
  const [rejecting, setRejecting] = useState<LeaveRequest>();
  // Decided by a colleague, or by a rejection whose answer got lost.
  const isDecided = toDecide.data?.every(({ _id }) => !isSameId(_id, rejecting?._id));
  // Setting state during render makes React render again at once, and the cleared value keeps this
  // from looping. While toDecide has no data, isDecided is undefined and the modal stays; an empty
  // list makes every() true and closes it.
  if (rejecting && isDecided) setRejecting(undefined);

  // One action at a time: a tap while another is running opens nothing.
  const openReject = (request: LeaveRequest) => {
    if (!actions.busy) setRejecting(request);
  };
  // The modal stays open when the rejection doesn't succeed, so that the user can try again.
  const reject = async (reason: string) => {
    if (rejecting && (await actions.reject(rejecting, reason))) setRejecting(undefined);
  };
  const resubmit = (request: LeaveRequest) =>
    navigation.navigate('LeaveCreate', { prefill: prefillOf(request) });

  // own is passed on undefined when it has no data, because listRows tells a missing list from an
  // empty one: with other rows present, [] earns a 'none' card under its heading, while undefined
  // adds nothing.
  const rows = listRows({
    toDecide: toDecide.data ?? [],
    related: related.data,
    rejected: rejected.data ?? [],
    own: own.data,
  });
  // Without rows, emptiness may be claimed only once every list has data. If own failed and the
  // other three are empty, rows is [] but ListScreen gets undefined, so missing data doesn't pass
  // for having no requests.
  const isKnown = rows.length > 0 || lists.every(({ data }) => data !== undefined);
  const empty = { icon: 'calendar-outline', label: t('leave.emptyRequests') } as const;

  const draw = (row: ListRow) => {
    if ('heading' in row) return <Heading {...row} />;
    // This row carries no request, so it must be handled before the destructuring below.
    if (row.card === 'none')
      return (
        <FCard>
          <FEmpty accent={ACCENT} {...empty} />
        </FCard>
      );
    const { request } = row;
    const card = { request, busy: isSameId(actions.busyId, request._id) };
    switch (row.card) {
      case 'toDecide':
        return <RequestToDecide {...card} onApprove={actions.approve} onReject={openReject} />;
      case 'related':
        return <RelatedRequest request={request} withRequester={row.withRequester} />;
      case 'rejected':
        return <RejectedRequest {...card} onReopen={actions.reopen} />;
      case 'own':
        return (
          <OwnRequest
            {...card}
            onDelete={actions.deleteRequest}
            onEndEarly={actions.endEarly}
            onResubmit={resubmit}
          />
        );
    }
  };

  return (
    <>
      <ListScreen
        lead={{
          title: t('leave.myRequestsTitle'),
          subtitle: t('leave.myRequestsScreenSubtitle'),
          icon: 'folder-open',
          accent: ACCENT,
        }}
        list={{ ...all, data: all.data && isKnown ? rows : undefined }}
        failed={t('leave.loadError')}
        keyOf={({ key }) => key}
        row={draw}
        empty={empty}
      />
      <RejectReasonModal
        visible={rejecting !== undefined}
        title={t('leave.rejectReason')}
        busy={actions.busy}
        onConfirm={(reason) => void reject(reason)}
        onClose={() => setRejecting(undefined)}
      />
    </>
  );
}

const ACCENT = colors.systemGreen;

/** Of everybody, for HR alone. */
function useRejectedRequests() {
  const { user } = useAuth();
  // Anyone else gets an empty list without a call to the gateway. It has to be a list and not
  // undefined, because isKnown in the screen waits for the data of this load too.
  const isHr = isLeaveHr(user?.role);
  const filter = { status: 'rejected', pageSize: 40 };
  return useLoad(async () => (isHr ? listOf((await api.getLeaveAdminRequests(filter)).data) : []), {
    events: [AppEvent.LEAVE],
    key: String(isHr),
  });
}

function Heading({ heading, level }: Extract<ListRow, { heading: unknown }>) {
  const { t } = useTranslation();
  // The two other levels index styles directly, so its keys must keep the names that ListRow uses.
  if (level === 'section') return <FSection compact title={t(heading)} style={styles.section} />;
  return (
    <AppText accessibilityRole="header" style={styles[level]}>
      {t(heading)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: spacing.xs, marginBottom: 0 },
  group: { ...typography.subhead, fontWeight: '700' },
  list: { ...typography.footnote, color: colors.secondaryLabel },
});
