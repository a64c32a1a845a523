import { formatDate } from '../core/dates';
import type { i18n, Language, TextKey } from '../core/i18n';
import type { Problems } from '../core/useDraft';
import { colors } from '../core/theme';
import type { BugReport } from '../gateway/endpoints/bugReports';

export const REPORT_CATEGORIES = [
  'tracking',
  'attendance',
  'mission',
  'leave',
  'ui',
  'login',
  'other',
] as const;
type ReportCategory = (typeof REPORT_CATEGORIES)[number];

export const TITLE_LENGTH = { least: 3, most: 200 };
export const DESCRIPTION_LENGTH = { least: 10, most: 8000 };

export interface ReportDraft {
  title: string;
  description: string;
  category: ReportCategory;
}

export const EMPTY_DRAFT: ReportDraft = { title: '', description: '', category: 'other' };

/** Why the server would not take the report. */
export function problemsOf({ title, description }: ReportDraft): Problems<ReportDraft> {
  return {
    title: title.trim().length < TITLE_LENGTH.least && 'bugReport.titleTooShort',
    description:
      description.trim().length < DESCRIPTION_LENGTH.least && 'bugReport.descriptionTooShort',
  };
}

const OPEN = { label: 'bugReport.statusOpen', color: colors.systemOrange } as const;
const STATUSES: Record<string, { label: TextKey; color: string }> = {
  open: OPEN,
  in_progress: { label: 'bugReport.statusInProgress', color: colors.systemBlue },
  resolved: { label: 'bugReport.statusResolved', color: colors.systemGreen },
  closed: { label: 'bugReport.statusClosed', color: colors.tertiaryLabel },
};

export const statusOf = ({ status = '' }: BugReport) =>
  (Object.hasOwn(STATUSES, status) && STATUSES[status]) || OPEN;

/** "Leave · 2026/03/01" */
export function reportCaption(
  { category, createdAt }: BugReport,
  { tValue, language }: { tValue: typeof i18n.tValue; language: Language },
): string {
  const name = category || 'other';
  return `${tValue('bugReport.category.', name, name)} · ${formatDate(createdAt, language) || '—'}`;
}
