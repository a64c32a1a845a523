/*
 * Checks and requests permissions through React Native's PermissionsAndroid. Both functions
 * translate the app's short name through one table, whose Record type makes the compiler demand an
 * entry for every name.
 */
import { PermissionsAndroid, type Permission } from 'react-native';
import type { PermissionAnswer, PermissionName, PermissionRationale } from './permissionTypes';

export type { PermissionAnswer, PermissionName, PermissionRationale };

const ANDROID_NAMES: Record<PermissionName, Permission> = {
  location: 'android.permission.ACCESS_FINE_LOCATION',
  backgroundLocation: 'android.permission.ACCESS_BACKGROUND_LOCATION',
  notifications: 'android.permission.POST_NOTIFICATIONS',
  camera: 'android.permission.CAMERA',
  microphone: 'android.permission.RECORD_AUDIO',
  nearbyWifi: 'android.permission.NEARBY_WIFI_DEVICES',
};

export function hasPermission(name: PermissionName): Promise<boolean> {
  return PermissionsAndroid.check(ANDROID_NAMES[name]);
}

/**
 * The library answers with the same three strings that PermissionAnswer lists, so its result needs
 * no mapping.
 */
export function requestPermission(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionAnswer> {
  return PermissionsAndroid.request(ANDROID_NAMES[name], rationale);
}
