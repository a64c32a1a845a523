import { service } from '../service';
import { filled, formQuery, path, type Id } from '../url';

const organization = service('organization');

type Text = string | null;

export interface WorkPlace {
  _id?: string;
  name?: string;
  code?: string;
  campusLabel?: string;
  lat?: number | string | null;
  lng?: number | string | null;
  radiusMeters?: number | string | null;
  wifiAccessPoints?: { ssid?: Text; bssid?: Text; zone?: Text }[] | null;
  /** The older form, paired by position. */
  wifiSsids?: (Text | undefined)[] | null;
  wifiBssids?: (Text | undefined)[] | null;
}

export const organizationEndpoints = {
  getWorkPlaces: () => organization.get<WorkPlace[]>(path`/work-places`),
  checkHolidayToday: (organizationId?: Id | null) =>
    organization.get<{ isHoliday?: boolean }>(
      path`/holidays/check`,
      formQuery(filled({ organizationId })),
    ),
};
