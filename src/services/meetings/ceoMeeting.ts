import { localDayKey } from '../../core/dates';
import { listOf } from '../../core/listOf';
import { api } from '../../gateway/api';
import type { CEOMeetingRequest, NewCEOMeetingRequest } from '../../gateway/endpoints/meetings';
import { holdsTime, listedDays } from './useMeetings';

export const SUBJECT_LENGTH = { least: 2, most: 500 };

export const readCEOMeetings = async () => listOf((await api.getCEOMeetingMy(listedDays())).data);

/** The requested day's key; empty when there is none. */
export function requestDateIso({ requestedDate }: CEOMeetingRequest): string {
  if (!requestedDate) return '';
  return typeof requestedDate === 'string'
    ? requestedDate.slice(0, 10)
    : localDayKey(new Date(requestedDate));
}

export const isRequestedAs = (filed: CEOMeetingRequest, meeting: NewCEOMeetingRequest) =>
  holdsTime(filed) &&
  filed.subject === meeting.subject &&
  requestDateIso(filed) === meeting.requestedDate &&
  filed.requestedSlot === meeting.requestedSlot;
