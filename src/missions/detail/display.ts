import { formatDateJalali, formatDateTimeJalali } from '../../core/dates';
import type { MissionPersonRef, MissionRecord } from '../../gateway/endpoints/missions';

const NOTHING = '—';

export const displayMissionDate = (value: string | undefined): string =>
  formatDateJalali(value) || NOTHING;

export const formatMissionDateTime = (value: string | undefined): string =>
  formatDateTimeJalali(value) || NOTHING;

export function formatPlace(city: string | undefined, province: string | undefined): string {
  const names = [city, province].map((name) => String(name ?? '').trim()).filter(Boolean);
  return [...new Set(names)].join(' – ') || NOTHING;
}

/** A person who is given only by an id has no name to show. */
export const nameOf = (person: MissionPersonRef | undefined): string =>
  (typeof person === 'object' && (person?.name || person?.email || person?._id)) || NOTHING;

/** Those who are copied on a mission, in one line. */
export function ccRecipientNames({ ccRecipients }: MissionRecord): string {
  if (!Array.isArray(ccRecipients)) return '';
  const names = ccRecipients.map(({ userId }) => nameOf(userId));
  return names.filter((name) => name !== NOTHING).join('، ');
}
