import { localDayKey } from '../../core/dates';
import type { CEOMeetingRequest } from '../../gateway/endpoints/meetings';

export const SUBJECT_LENGTH = { least: 2, most: 500 };

/** The requested day's key; empty when there is none. */
export function requestDateIso({ requestedDate }: CEOMeetingRequest): string {
  if (!requestedDate) return '';
  return typeof requestedDate === 'string'
    ? requestedDate.slice(0, 10)
    : localDayKey(new Date(requestedDate));
}
