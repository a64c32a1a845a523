import { isValidSheba, normalizeSheba, type ShebaEntry } from '../../core/iban';
import { idOf } from '../../core/idOf';
import type { MissionRequest } from '../../gateway/endpoints/missionRequests';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { DEPARTMENTS } from './options';

/** The choice to type an IBAN instead of taking one of the profile. */
export const CUSTOM_SHEBA = '__custom__';

/** What the employee has filled in so far. Days are day keys, times "HH:MM". */
export interface MissionDraft extends Omit<MissionRequest, 'sheba'> {
  /** An IBAN of the profile, or `CUSTOM_SHEBA`. */
  shebaChoice: string;
  customSheba: string;
  /** The place for which the stay was chosen by hand. */
  stayChosenFor: string;
}

export const emptyDraft = (shebas: readonly ShebaEntry[]): MissionDraft => ({
  organizationId: '',
  missionType: 'daily',
  originProvince: '',
  originCity: '',
  province: '',
  city: '',
  subject: '',
  department: '',
  startDate: '',
  endDate: '',
  workHoursStart: '09:00',
  workHoursEnd: '19:00',
  managerId: '',
  ccUserIds: [],
  reason: '',
  hourlyAllowanceItems: [],
  intercityTransportType: 'personal_car',
  accommodationType: 'none',
  shebaChoice: shebas[0]?.value ?? CUSTOM_SHEBA,
  customSheba: '',
  stayChosenFor: '',
});

/** The request that a stored mission was, to be changed or sent anew. */
export function draftFromMission(
  mission: MissionRecord,
  before: MissionDraft,
  shebas: readonly ShebaEntry[],
): MissionDraft {
  const isHourly = mission.missionType === 'hourly';
  const residence = mission.hasAccommodation === true ? 'company_residence' : 'hotel';
  return {
    ...before,
    ...shebaOf(mission, shebas),
    organizationId: String(mission.organizationId || before.organizationId),
    missionType: isHourly ? 'hourly' : 'daily',
    originProvince: mission.originProvince ?? '',
    originCity: mission.originCity ?? '',
    province: mission.province ?? '',
    city: mission.city ?? '',
    subject: mission.subject ?? '',
    department: DEPARTMENTS.find((department) => department === mission.department) ?? '',
    startDate: (mission.startDate ?? '').slice(0, 10),
    endDate: (mission.endDate ?? '').slice(0, 10),
    workHoursStart: (mission.workHoursStart || '09:00').slice(0, 5),
    workHoursEnd: (mission.workHoursEnd || '19:00').slice(0, 5),
    managerId: idOf(mission.managerId),
    ccUserIds: (mission.ccRecipients ?? []).map(({ userId }) => idOf(userId)).filter(Boolean),
    reason: mission.reason ?? '',
    hourlyAllowanceItems: mission.hourlyAllowanceItems ?? [],
    intercityTransportType: mission.intercityTransportType || 'personal_car',
    accommodationType: isHourly ? 'none' : mission.accommodationType || residence,
  };
}

function shebaOf(
  { sheba }: MissionRecord,
  shebas: readonly ShebaEntry[],
): Partial<Pick<MissionDraft, 'shebaChoice' | 'customSheba'>> {
  if (!sheba) return {};
  const value = normalizeSheba(sheba);
  return shebas.some((entry) => entry.value === value)
    ? { shebaChoice: value, customSheba: '' }
    : { shebaChoice: CUSTOM_SHEBA, customSheba: value };
}

export const payoutSheba = ({ shebaChoice, customSheba }: MissionDraft): string =>
  normalizeSheba(shebaChoice === CUSTOM_SHEBA ? customSheba : shebaChoice);

export const hasValidSheba = (draft: MissionDraft): boolean => isValidSheba(payoutSheba(draft));

/** What is sent: a daily mission has fixed hours, an hourly one neither a journey nor a stay. */
export function buildMissionRequest(draft: MissionDraft): MissionRequest {
  const isHourly = draft.missionType === 'hourly';
  const instantOf = (day: string) => `${day}T00:00:00.000Z`;
  return {
    missionType: draft.missionType,
    originProvince: draft.originProvince.trim(),
    originCity: draft.originCity.trim(),
    province: draft.province.trim(),
    city: draft.city.trim(),
    subject: draft.subject.trim(),
    department: draft.department,
    startDate: instantOf(draft.startDate),
    endDate: instantOf(draft.endDate),
    workHoursStart: isHourly ? draft.workHoursStart.trim() : DAILY_HOURS.workHoursStart,
    workHoursEnd: isHourly ? draft.workHoursEnd.trim() : DAILY_HOURS.workHoursEnd,
    intercityTransportType: isHourly ? 'online_taxi' : draft.intercityTransportType,
    accommodationType: isHourly ? 'none' : draft.accommodationType,
    hourlyAllowanceItems: isHourly ? draft.hourlyAllowanceItems : [],
    managerId: draft.managerId,
    ccUserIds: draft.ccUserIds,
    reason: draft.reason.trim(),
    organizationId: draft.organizationId,
    sheba: payoutSheba(draft),
  };
}

/** The gateway keeps a request as it was asked for. */
export const isKeptAs = (mission: MissionRecord, request: MissionRequest): boolean => {
  const kept = buildMissionRequest(tidyDraft(draftFromMission(mission, emptyDraft([]), [])));
  return JSON.stringify(kept) === JSON.stringify(request);
};

export const DAILY_HOURS = { workHoursStart: '09:00', workHoursEnd: '21:00' };

/**
 * What follows from other fields: an hourly mission has one day and no stay, and a manager needs no
 * copy.
 */
export function tidyDraft(draft: MissionDraft): MissionDraft {
  const { missionType, startDate, endDate, managerId, ccUserIds, stayChosenFor } = draft;
  const isHourly = missionType === 'hourly';
  return {
    ...draft,
    endDate: isHourly && startDate ? startDate : endDate,
    stayChosenFor: isHourly ? '' : stayChosenFor,
    ccUserIds: ccUserIds.filter((id) => id !== managerId),
  };
}
