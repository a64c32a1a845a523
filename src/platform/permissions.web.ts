/*
 * Reads permissions from the simulated device's state and leaves requests to the browser-side
 * asker.
 */
import { deviceState } from './browser/device';
import { askPermission } from './browser/permissionRequests';
import type { PermissionAnswer, PermissionName, PermissionRationale } from './permissionTypes';

export type { PermissionAnswer, PermissionName, PermissionRationale };

export async function hasPermission(name: PermissionName): Promise<boolean> {
  // Anything but 'granted' counts as no, whether refused or not yet asked.
  return deviceState().permissions[name] === 'granted';
}

export function requestPermission(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionAnswer> {
  return askPermission(name, rationale);
}
