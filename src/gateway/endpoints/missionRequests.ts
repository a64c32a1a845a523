import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Id } from '../url';
import type { MissionPerson, MissionRecord } from './missions';

const attendance = service('attendance');

/** What a city pays, in toman; stored with each mission that goes there. */
export interface RateSnapshot {
  breakfast?: number;
  lunch?: number;
  dinner?: number;
  /** The rest are amounts a day. */
  supermarket?: number;
  urbanTransportDaily?: number;
  totalDaily?: number;
  hasAccommodation?: boolean;
  hasUrbanDriver?: boolean;
}

export interface MissionOrganization {
  _id: string;
  name?: string;
}

/** The places that have a rate. */
export interface MissionRateOptions {
  provinces?: string[];
  citiesByProvince?: Record<string, string[]>;
}

/** What an employee asks for; the whole of it also replaces an earlier request. */
export interface MissionRequest extends Required<
  Pick<
    MissionRecord,
    | 'missionType'
    | 'originProvince'
    | 'originCity'
    | 'province'
    | 'city'
    | 'subject'
    | 'department'
    | 'startDate'
    | 'endDate'
    | 'workHoursStart'
    | 'workHoursEnd'
    | 'intercityTransportType'
    | 'accommodationType'
    | 'hourlyAllowanceItems'
    | 'reason'
    | 'organizationId'
    | 'sheba'
  >
> {
  managerId: string;
  ccUserIds: string[];
}

export const missionRequestEndpoints = {
  /** "direct_manager" as the purpose: who may approve a mission; else who may be copied on it. */
  getMissionAssignableUsers: (purpose?: string) =>
    attendance.get<MissionPerson[]>(
      path`/missions/assignable-users`,
      uriQuery(filled({ purpose })),
    ),
  getMissionOrganizationOptions: () =>
    attendance.get<MissionOrganization[]>(path`/missions/organization-options`),
  getMissionRateOptions: () => attendance.get<MissionRateOptions>(path`/mission-rates/options`),
  getMissionRateForPlace: (province?: string | null, city?: string | null) =>
    attendance.get<RateSnapshot | null>(
      path`/mission-rates/for-place`,
      formQuery({ province: province ?? '', city: city ?? '' }),
    ),
  createMission: (mission: MissionRequest) => attendance.post(path`/missions`, mission),
  updateMission: (id: Id, mission: MissionRequest) =>
    attendance.put(path`/missions/${id}`, mission),
  submitMission: (id: Id) => attendance.post(path`/missions/${id}/submit`),
};
