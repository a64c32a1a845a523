/*
 * Runs the desk where approvers see the queue, past requests and the people who asked. The filter
 * held here feeds `useDesk`, which gives the rows, the report and the viewer's rights;
 * `useDecision` carries out what is decided. A plain approval goes off at once, while a rejection
 * or an override first passes through `asked`, which opens the modal for its words. Rows are
 * either people or advances, and each kind has its own drawing.
 */
import { useState } from 'react';
import { ActionRow } from '../../core/ActionRow';
import { FCard, FSection } from '../../core/cards';
import { ChipRow } from '../../core/Chip';
import { DecisionButtons } from '../../core/DecisionButtons';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { RejectReasonModal } from '../../core/RejectReasonModal';
import { RowCard } from '../../core/RowCard';
import { colors } from '../../core/theme';
import { idOf, isSameId } from '../../core/idOf';
import type {
  AdvanceDeskPerson,
  AdvanceDeskReport,
  AdvanceRequest,
} from '../../gateway/endpoints/finance';
import { Icon } from '../../platform/Icon';
import { figure, isPending, nameOf, requesterOf, toman } from './advance';
import { AdvanceCard } from './AdvanceCard';
import { DeskFilterPanel } from './DeskFilterPanel';
import { EMPTY_FILTER, needsOverride } from './deskRules';
import { Figures } from './Figures';
import { RequesterHistory } from './RequesterHistory';
import { useDecision } from './useDecision';
import { useDesk } from './useDesk';

/**
 * Stands in for a missing name, both on the cards and as the `userName` given to the person's
 * screen.
 */
const NAMELESS = '—';

/** A decision that asks for words first; whether it overrides another approver is settled then. */
interface Asked {
  advance: AdvanceRequest;
  action: 'approve' | 'reject';
  isOverride: boolean;
}

/** Where those who decide about advances work: what waits, what was, and who asked. */
export function FinanceApproverDeskScreen() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const [filter, setFilter] = useState(EMPTY_FILTER);
  // Merges into the latest filter rather than the one of this render, so two changes in quick
  // succession both count.
  const change = (values: Partial<typeof filter>) =>
    setFilter((before) => ({ ...before, ...values }));
  const { desk, advances, report, rights } = useDesk(filter);
  const { busy, busyKey, approve, reject } = useDecision(advances, 'overtaken');
  // Set means the modal is open. It is cleared when the decision is done, when people close the
  // modal, and below while rendering, once the advance is no longer listed. That last one can't
  // loop, as the condition fails as soon as `asked` is undefined.
  const [asked, setAsked] = useState<Asked>();
  const isQueue = filter.tab === 'queue';
  // Gone from the list, it was withdrawn or decided.
  if (asked && !listOf(advances.data).some(({ _id }) => isSameId(_id, asked.advance._id)))
    setAsked(undefined);

  // A decision that isn't done leaves `asked` as it is, so the modal stays open for another try.
  const decideAsked = async (words: string) => {
    if (!asked) return;
    const { advance, action, isOverride } = asked;
    // In a rejection that overrides, the same words serve twice: as the reason for rejecting and
    // as the reason for overriding.
    const override = isOverride ? { forceOverride: true, overrideReason: words } : undefined;
    const isDone =
      action === 'approve'
        ? await approve(advance, override)
        : await reject(advance, words, override);
    if (isDone) setAsked(undefined);
  };

  // Used for the queue and the history alike. Only a pending advance in the queue gets the accent
  // and the buttons; the same advance under history is just shown.
  const drawAdvance = (advance: AdvanceRequest) => {
    const requester = nameOf(requesterOf(advance)) ?? NAMELESS;
    const isOpen = isQueue && isPending(advance);
    const isOverride = needsOverride(rights.data, advance);
    // Pressing the name passes the advance's id along to be highlighted; opening the whole history
    // passes none, as no single request is meant then.
    const openPerson = (highlightId?: string) =>
      navigation.navigate('FinanceApproverPerson', {
        userId: idOf(advance.userId),
        userName: requester,
        highlightId,
      });
    // Approving without an override is the one path that skips the modal. All others store
    // `isOverride` with the advance, so the modal acts on what held at the press even if the
    // rights are read again meanwhile.
    return (
      <AdvanceCard
        advance={advance}
        requester={requester}
        onOpenRequester={() => openPerson(advance._id)}
        accent={isOpen ? colors.systemOrange : undefined}
      >
        <RequesterHistory advance={advance} onOpenAll={() => openPerson()} />
        {isOpen ? (
          <DecisionButtons
            approveLabel={isOverride ? t('finance.adminOverrideApprove') : undefined}
            busy={isSameId(busyKey, advance._id)}
            // Until then an administrator can't be told from the others.
            disabled={busy || rights.loading}
            onApprove={() =>
              isOverride
                ? setAsked({ advance, action: 'approve', isOverride })
                : void approve(advance)
            }
            onReject={() => setAsked({ advance, action: 'reject', isOverride })}
          />
        ) : null}
      </AdvanceCard>
    );
  };

  // Approvals are asked about only when they override, so the modal can use the override's wording
  // for each of them. With nothing asked this is false, and the hidden modal has the texts for
  // rejecting.
  const isApproval = asked?.action === 'approve';
  // A row with `person` in it is keyed by user and drawn as a person, any other by its advance.
  // Choosing the queue sets the status back to `all`, since one picked under history, such as
  // `paid`, would otherwise go on narrowing the queue; the other tabs keep it.
  return (
    <>
      <ListScreen
        lead={{
          title: t('finance.deskTitle'),
          subtitle: t('finance.deskSubtitle'),
          icon: 'shield-checkmark-outline',
          accent: colors.systemIndigo,
        }}
        list={desk}
        failed={t('finance.loadError')}
        empty={
          filter.tab === 'people'
            ? { icon: 'people-outline', label: t('finance.deskEmptyPeople') }
            : { icon: 'wallet-outline', label: t('finance.empty') }
        }
        keyOf={(row) => String('person' in row ? row.person.userId : row.advance._id)}
        row={(row) => ('person' in row ? <PersonRow {...row} /> : drawAdvance(row.advance))}
        top={
          <>
            {report ? <ReportCard {...report} /> : null}
            <ChipRow
              choices={[
                { id: 'queue', label: t('finance.deskTabQueue') },
                { id: 'history', label: t('finance.deskTabHistory') },
                { id: 'people', label: t('finance.deskTabPeople') },
              ]}
              chosen={filter.tab}
              onChoose={(tab) => change(tab === 'queue' ? { tab, status: 'all' } : { tab })}
            />
            <DeskFilterPanel filter={filter} change={change} />
          </>
        }
      />
      <RejectReasonModal
        visible={asked !== undefined}
        busy={busy}
        {...(isApproval
          ? {
              title: t('finance.adminOverrideTitle'),
              hint: '',
              placeholder: '',
              confirmLabel: t('finance.adminOverrideApprove'),
              accent: colors.systemGreen,
            }
          : { title: t('finance.reject') })}
        onConfirm={(words) => void decideAsked(words)}
        onClose={() => setAsked(undefined)}
      />
    </>
  );
}

/**
 * The queue figure falls back to `pendingCount` only if `queueCount` is missing. A queue of 0 with
 * 4 pending still shows 0, which `||` would turn into 4.
 */
function ReportCard(report: AdvanceDeskReport) {
  const { t } = useTranslation();
  const { totalCount, pendingAmount, totalAmount } = report;
  return (
    <FCard>
      <FSection compact title={t('finance.deskReportTitle')} />
      <Figures
        figures={[
          { label: t('finance.deskMetricTotal'), value: figure(totalCount) },
          {
            label: t('finance.deskMetricQueue'),
            value: figure(report.queueCount ?? report.pendingCount),
            color: colors.systemOrange,
          },
          {
            label: t('finance.deskMetricPendingAmt'),
            value: figure(pendingAmount),
            color: colors.systemOrange,
          },
          { label: t('finance.deskMetricTotalAmt'), value: figure(totalAmount) },
        ]}
      />
    </FCard>
  );
}

/**
 * The line break in `detail` puts the total under the counts. The name goes along with the id when
 * the person's screen is opened, as it does from an advance's card.
 */
function PersonRow({ person }: { person: AdvanceDeskPerson }) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  const { userId, user, totalAmount } = person;
  const userName = nameOf(user) ?? NAMELESS;
  const stats = t('finance.deskPersonStats', {
    count: person.count,
    pending: person.pendingCount,
    approved: person.approvedCount,
    rejected: person.rejectedCount,
  });
  return (
    <RowCard>
      <ActionRow
        icon="person-outline"
        color={colors.systemIndigo}
        title={userName}
        detail={`${stats}\n${t('finance.deskTotalTaken')}: ${toman(totalAmount, t)}`}
        onPress={() => navigation.navigate('FinanceApproverPerson', { userId, userName })}
      >
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </ActionRow>
    </RowCard>
  );
}
