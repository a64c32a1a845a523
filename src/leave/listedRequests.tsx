/*
 * Draws the four kinds of request cards, all on top of RequestCard. useFacts prepares the dates
 * and the kind of leave, and a card picks from them what its reader needs, adding its own texts
 * and buttons. The components hold no state and call no gateway: a button hands the whole request
 * to the callback it was given, and busy comes from outside to hold back a second press.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { DecisionButtons } from '../core/DecisionButtons';
import { Fact as FactLine } from '../core/Fact';
import { useTranslation, type TextKey } from '../core/i18n';
import { ownWords } from '../core/ownWords';
import { colors, tintBorder, typography } from '../core/theme';
import type { LeaveRequest } from '../gateway/endpoints/leave';
import { RequestCard } from './RequestCard';
import {
  canEndEarly,
  categoryLabel,
  durationOf,
  isPending,
  knownPersonName,
  momentOf,
  personName,
  statusOf,
  titleOf,
  wasForgotten,
} from './requests';

interface CardProps {
  request: LeaveRequest;
  /** An action on this request is under way. */
  busy: boolean;
}

/**
 * A label with its value; RequestCard leaves out the line when the value is undefined. The type
 * takes the name Fact, which is why the component is imported as FactLine.
 */
type Fact = readonly [TextKey, string | undefined];

/**
 * Split in two because the rejected and own cards show the span alone, while the other two show
 * both. It calls a hook, so it must be called unconditionally at the top of a component.
 */
function useFacts(request: LeaveRequest) {
  const { t, i18n } = useTranslation();
  const span: Fact[] = [
    ['leave.labelFrom', momentOf(request, 'from', i18n.language)],
    ['leave.labelTo', momentOf(request, 'to', i18n.language)],
  ];
  const kind: Fact[] = [
    ['leave.labelLeaveCategory', t(categoryLabel(request))],
    ['leave.labelDuration', durationOf(request, t)],
  ];
  return { span, kind };
}

interface ToDecideProps extends CardProps {
  onApprove: (request: LeaveRequest) => void;
  onReject: (request: LeaveRequest) => void;
}

/**
 * Shows the kind and duration besides the dates, since the decision is taken from this card.
 */
export function RequestToDecide({ request, busy, onApprove, onReject }: ToDecideProps) {
  const { span, kind } = useFacts(request);
  return (
    <RequestCard
      status={statusOf(request)}
      title={knownPersonName(request.userId)}
      facts={[...span, ...kind]}
      border={tintBorder(colors.systemOrange)}
    >
      <DecisionButtons
        busy={busy}
        onApprove={() => onApprove(request)}
        onReject={() => onReject(request)}
      />
    </RequestCard>
  );
}

interface RelatedProps {
  request: LeaveRequest;
  /** It is a colleague's. */
  withRequester: boolean;
}

/**
 * For reading along, so it has neither buttons nor a busy flag. On a colleague's request the
 * requester is both title and fact; on one's own the title describes the request, and the
 * undefined requester drops that line.
 */
export function RelatedRequest({ request, withRequester }: RelatedProps) {
  const { t } = useTranslation();
  const { span, kind } = useFacts(request);
  const requester = personName(request.userId);
  return (
    <RequestCard
      status={statusOf(request)}
      title={withRequester ? requester : titleOf(request, t)}
      facts={[
        ['leave.labelRequester', withRequester ? requester : undefined],
        ['leave.labelSuccessor', personName(request.successorId)],
        ['leave.labelManager', personName(request.managerId)],
        ...span,
        ...kind,
      ]}
    />
  );
}

/** The gateway's own words are English. */
const PERSIAN_STAGES: Readonly<Record<string, string | undefined>> = {
  successor: 'جانشین',
  manager: 'مدیر مستقیم',
  hr: 'منابع انسانی',
};

interface ForgottenProps extends CardProps {
  onReopen: (request: LeaveRequest) => void;
}

/** For HR: a rejected request that may go back to whoever passed it over. */
export function RejectedRequest({ request, busy, onReopen }: ForgottenProps) {
  const { t, i18n } = useTranslation();
  const { span } = useFacts(request);
  // The dash covers a missing as well as an empty stage. In English the stage is shown as it came;
  // otherwise 'hr' becomes its Persian name, and a stage that the table lacks, the dash included,
  // is shown unchanged.
  const stage = request.autoRejectedStage || '—';
  return (
    <RequestCard
      status={{ label: 'leave.statusRejected', color: colors.systemRed }}
      title={knownPersonName(request.userId)}
      facts={span}
    >
      <AppText style={styles.note}>
        {t('leave.forgottenStage', {
          stage: i18n.language === 'en' ? stage : (PERSIAN_STAGES[stage] ?? stage),
        })}
      </AppText>
      <Button
        kind="tinted"
        label={t('leave.reopenToApprover')}
        disabled={busy}
        onPress={() => onReopen(request)}
      />
    </RequestCard>
  );
}

/**
 * Deleting and ending early act on the request itself and are disabled while busy. Resubmitting
 * isn't, as the screen answers it by opening the form with the request's values filled in.
 */
interface OwnProps extends CardProps {
  onDelete: (request: LeaveRequest) => void;
  onEndEarly: (request: LeaveRequest) => void;
  onResubmit: (request: LeaveRequest) => void;
}

/**
 * The buttons depend on three separate checks of the request rather than on one status, so a card
 * may show none of them. Reason and successor are left out when empty. The successor is drawn as a
 * child and not through facts, which places it below the reason.
 */
export function OwnRequest({ request, busy, onDelete, onEndEarly, onResubmit }: OwnProps) {
  const { t } = useTranslation();
  const { span } = useFacts(request);
  return (
    <RequestCard status={statusOf(request)} title={titleOf(request, t)} facts={span}>
      {request.reason ? (
        <AppText numberOfLines={2} style={styles.note}>
          {ownWords(request.reason)}
        </AppText>
      ) : null}
      {request.successorId ? (
        <FactLine label={t('leave.labelSuccessor')} value={knownPersonName(request.successorId)} />
      ) : null}
      {isPending(request) ? (
        <Button
          kind="tinted"
          accent={colors.systemRed}
          label={t('leave.cancelRequestButton')}
          disabled={busy}
          onPress={() => onDelete(request)}
        />
      ) : null}
      {canEndEarly(request) ? (
        <Button
          kind="tinted"
          accent={colors.systemOrange}
          label={t('leave.endEarlyButton')}
          disabled={busy}
          onPress={() => onEndEarly(request)}
        />
      ) : null}
      {wasForgotten(request) ? (
        <>
          <AppText style={[styles.note, styles.forgotten]}>
            {t('leave.autoRejectedNotReviewed')}
          </AppText>
          <Button label={t('leave.resubmitButton')} onPress={() => onResubmit(request)} />
        </>
      ) : null}
    </RequestCard>
  );
}

const styles = StyleSheet.create({
  note: { ...typography.footnote, color: colors.secondaryLabel },
  forgotten: { color: colors.systemRed },
});
