import { idOf } from '../core/idOf';
import type { UserSettings } from '../gateway/endpoints/settings';

export function isFlagOn(flag: unknown): boolean {
  return flag === true || flag === 'true';
}

/** NaN for a field left empty, which `Number` would take for 0. */
export function numberIfSet(value: unknown): number {
  return value === null || value === undefined || value === '' ? NaN : Number(value);
}

export function allowedWorkPlaceIds(settings: UserSettings | null | undefined): string[] {
  const places = settings?.allowedWorkPlaceIds;
  return (Array.isArray(places) ? places : []).map(idOf).filter(Boolean);
}
