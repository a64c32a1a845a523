/*
 * Holds the titles, icons and colours by which the mission screens show buckets, roles and
 * statuses. Texts are kept as keys and translated where they are drawn. Buckets and roles have
 * complete tables, while statuses, which arrive as free strings, go through statusLook and its
 * fallback.
 */
import type { TextKey } from '../../core/i18n';
import { colors } from '../../core/theme';
import type { IconName } from '../../platform/Icon';
import type { MissionBucket, PendingRole } from './bucketRows';

interface Look {
  title: TextKey;
  subtitle: TextKey;
  icon: IconName;
  /**
   * Shown in place of the rows when the bucket has none.
   */
  emptyIcon: IconName;
  /** Orange for what is due, green for what runs. */
  color: string;
}

/**
 * The Record type demands an entry for each bucket, so a new one in BUCKETS does not compile until
 * it has a look here. The colour is also used for the bucket's card on the first screen.
 */
export const BUCKET_LOOKS: Readonly<Record<MissionBucket, Look>> = {
  pending: {
    title: 'mission.bucketPendingTitle',
    subtitle: 'mission.bucketPendingSubtitle',
    icon: 'time-outline',
    emptyIcon: 'checkmark-done-outline',
    color: colors.systemOrange,
  },
  in_progress: {
    title: 'mission.bucketInProgressTitle',
    subtitle: 'mission.bucketInProgressSubtitle',
    icon: 'navigate-outline',
    emptyIcon: 'walk-outline',
    color: colors.systemGreen,
  },
  cc: {
    title: 'mission.bucketCcTitle',
    subtitle: 'mission.bucketCcSubtitle',
    icon: 'mail-outline',
    emptyIcon: 'mail-open-outline',
    color: colors.systemBlue,
  },
  history: {
    title: 'mission.pathHistoryTitle',
    subtitle: 'mission.bucketHistorySubtitle',
    icon: 'archive-outline',
    emptyIcon: 'archive-outline',
    color: colors.tertiaryLabel,
  },
  all: {
    title: 'mission.allMissionsTitle',
    subtitle: 'mission.bucketAllSubtitle',
    icon: 'apps-outline',
    emptyIcon: 'briefcase-outline',
    color: colors.systemBlue,
  },
};

interface RoleLook {
  title: TextKey;
  /**
   * The short form on the card itself; the title heads the whole group.
   */
  tag: TextKey;
  color: string;
}

/**
 * Complete by type, like the buckets, so a role can be looked up without a fallback.
 */
export const ROLE_LOOKS: Readonly<Record<PendingRole, RoleLook>> = {
  manager: {
    title: 'mission.pendingAsDirectManager',
    tag: 'mission.pendingChipManager',
    color: colors.systemOrange,
  },
  accounting: {
    title: 'mission.pendingAsAccounting',
    tag: 'mission.pendingChipAccounting',
    color: colors.systemBlue,
  },
  ops: {
    title: 'mission.pendingAsOps',
    tag: 'mission.pendingChipOps',
    color: colors.secondaryLabel,
  },
  other: {
    title: 'mission.pendingAsOther',
    tag: 'mission.pendingChipOther',
    color: colors.secondaryLabel,
  },
};

/**
 * Read by position: the card unpacks the text key first and then the colour, so the order matters.
 */
type StatusLook = readonly [label: TextKey, color: string];

/**
 * Partial, so a lookup may find nothing and the compiler insists on handling that. A missing
 * status, or one without an entry here, then reads as a draft in statusLook. A new status
 * therefore needs its own entry, or it will be shown as a draft. The keys have to match in upper
 * case.
 */
const STATUS_LOOKS: Readonly<Partial<Record<string, StatusLook>>> = {
  SUBMITTED: ['mission.statusSubmitted', colors.systemBlue],
  APPROVED: ['mission.statusApproved', colors.systemBlue],
  MANAGER_APPROVED: ['mission.statusManagerApproved', colors.systemBlue],
  IN_PROGRESS: ['mission.statusInProgress', colors.systemGreen],
  COMPLETED: ['mission.statusCompleted', colors.tertiaryLabel],
  REAL_EXPENSE_SUBMITTED: ['mission.statusRealExpense', colors.tertiaryLabel],
  ACCOUNTING_SETTLED: ['mission.statusSettled', colors.tertiaryLabel],
  TAX_ARCHIVED: ['mission.statusTaxArchived', colors.tertiaryLabel],
  REJECTED: ['mission.statusRejected', colors.systemRed],
  CANCELLED: ['mission.statusCancelled', colors.quaternaryLabel],
};

/** How the lists name a status. */
export const statusLook = (status: string | undefined): StatusLook =>
  STATUS_LOOKS[status ?? ''] ?? ['mission.statusDraft', colors.tertiaryLabel];
