import type { TextKey } from '../../core/i18n';
import { colors } from '../../core/theme';
import type { MissionRecord, MissionStatus } from '../../gateway/endpoints/missions';

/** What the details of a mission call its status; the lists have shorter words. */
export const STATUS_LABELS: Readonly<Record<MissionStatus, TextKey>> = {
  SUBMITTED: 'missionDetail.statusSubmitted',
  APPROVED: 'missionDetail.statusApproved',
  MANAGER_APPROVED: 'missionDetail.statusManagerApproved',
  IN_PROGRESS: 'missionDetail.statusInProgress',
  COMPLETED: 'missionDetail.statusCompleted',
  REAL_EXPENSE_SUBMITTED: 'mission.statusRealExpense',
  ACCOUNTING_SETTLED: 'mission.statusSettled',
  TAX_ARCHIVED: 'mission.statusTaxArchived',
  REJECTED: 'missionDetail.statusRejected',
  CANCELLED: 'missionDetail.statusCancelled',
};

interface ChipStyle {
  color: string;
  backgroundColor: string;
}

const tinted = (color: string, opacity = '26'): ChipStyle => ({
  color,
  backgroundColor: `${color}${opacity}`,
});
const CLOSED: ChipStyle = { color: colors.secondaryLabel, backgroundColor: colors.fill };

export const STATUS_CHIP_STYLE: Readonly<Record<MissionStatus, ChipStyle>> = {
  SUBMITTED: tinted(colors.systemBlue),
  APPROVED: tinted(colors.systemBlue),
  MANAGER_APPROVED: tinted(colors.systemBlue),
  IN_PROGRESS: tinted(colors.systemGreen),
  COMPLETED: tinted(colors.systemGreen),
  REAL_EXPENSE_SUBMITTED: CLOSED,
  ACCOUNTING_SETTLED: CLOSED,
  TAX_ARCHIVED: CLOSED,
  REJECTED: tinted(colors.systemRed),
  CANCELLED: tinted(colors.tertiaryLabel, '40'),
};

/** A status that this app doesn't know yet reads like a new request. */
const knownStatus = ({ status }: MissionRecord): MissionStatus =>
  status && status in STATUS_LABELS ? status : 'SUBMITTED';

export const statusLabelKey = (mission: MissionRecord): TextKey =>
  STATUS_LABELS[knownStatus(mission)];

export const statusChipStyle = (mission: MissionRecord): ChipStyle =>
  STATUS_CHIP_STYLE[knownStatus(mission)];

/** Tells a mission that was started ahead of its time from one under way. */
export function displayStatusKey(mission: MissionRecord, now = Date.now()): TextKey {
  const { status, pendingStartEffects, actualStartedAt } = mission;
  const startsLater = pendingStartEffects === true || Date.parse(actualStartedAt ?? '') > now;
  return status === 'IN_PROGRESS' && startsLater
    ? 'missionDetail.statusAwaitingStart'
    : statusLabelKey(mission);
}

/** What a mission carries as its reason when nobody decided on it in time. */
const MISSED_DEADLINE = 'auto_rejected_not_reviewed_before_start';

export const isAutoRejected = ({ status, rejectionReason }: MissionRecord): boolean =>
  status === 'REJECTED' && rejectionReason === MISSED_DEADLINE;
