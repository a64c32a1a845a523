import { formatDateTimeJalali, formatTimeTehranShort, todayGregorianTehran } from '../core/dates';
import { i18n, type TextKey } from '../core/i18n';
import { fromRight } from '../core/twoScripts';
import type { PunchBody, PunchChannel } from './punchQueue';
import type { RecordedPunch } from './punchRequest';

/** A punch that shortens or ends an hourly leave needs the employee's word. */
export interface LeaveQuestion {
  title: string;
  /** Asked when the gateway's refusal says nothing itself. */
  message: string;
  cancel: string;
  confirm: string;
  /** What the punch carries once it is confirmed. */
  confirmation: PunchBody;
}

// What belongs to a tag stands in Persian in both languages, like the signs at the doors.
const TAG_BUTTONS = { cancel: 'انصراف', confirm: 'تأیید' };
const TAG_QUESTIONS = new Map<string, LeaveQuestion>([
  [
    'early_leave_exit',
    {
      title: 'خروج زودتر از مرخصی',
      message: 'زودتر از شروع مرخصی خارج می‌شوید و زمان بیشتری از مرخصی کم می‌شود. تأیید می‌کنید؟',
      ...TAG_BUTTONS,
      confirmation: { confirmEarlyLeaveExit: true },
    },
  ],
  [
    'end_leave_on_enter',
    {
      title: 'پایان مرخصی با ورود',
      message: 'ورود وسط مرخصی ساعتی؛ با تأیید، مرخصی همین الان تمام می‌شود.',
      ...TAG_BUTTONS,
      confirmation: { confirmEndLeaveOnEnter: true },
    },
  ],
]);

export function leaveQuestionFor(channel: PunchChannel, reason: string): LeaveQuestion | undefined {
  const tagQuestion = TAG_QUESTIONS.get(reason);
  if (channel === 'nfc' || !tagQuestion) return tagQuestion;
  const key = reason === 'early_leave_exit' ? 'earlyLeaveExit' : 'endLeaveOnEnter';
  return {
    title: i18n.t(`attendance.${key}Title`),
    message: i18n.t(`attendance.${key}Confirm`),
    cancel: i18n.t('common.cancel'),
    confirm: i18n.t('common.confirm'),
    confirmation: tagQuestion.confirmation,
  };
}

export function recordedText(channel: PunchChannel, { type, where }: RecordedPunch): string {
  if (channel === 'nfc') {
    const word = type === 'exit' ? 'خروج' : 'ورود';
    return fromRight(where ? `${word} ثبت شد — ${where}` : `${word} با NFC ثبت شد`);
  }
  const word = i18n.t(type === 'exit' ? 'attendance.qrExit' : 'attendance.qrEnter');
  return where ? `${word} — ${where}` : word;
}

/** Why a punch that is kept didn't go at once. */
export type QueuedWhy = 'network' | 'behind' | 'locked' | 'signedOut';

const QUEUED_TEXTS: Record<QueuedWhy, TextKey> = {
  network: 'attendance.queuedForSync',
  behind: 'attendance.queuedBehind',
  locked: 'attendance.queuedWhileLocked',
  signedOut: 'attendance.queuedSignedOut',
};
export const queuedText = (why: QueuedWhy): string => i18n.t(QUEUED_TEXTS[why]);

/** The clock time of a punch, with its date when it was another day. */
export function timeOfPunch({ occurredAt }: { occurredAt: string }): string {
  const at = new Date(occurredAt);
  if (Number.isNaN(at.getTime())) return '—';
  const isToday = todayGregorianTehran(at) === todayGregorianTehran();
  return isToday ? formatTimeTehranShort(at) : formatDateTimeJalali(at);
}
