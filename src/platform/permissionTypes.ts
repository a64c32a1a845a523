export type PermissionName =
  'location' | 'backgroundLocation' | 'notifications' | 'camera' | 'microphone' | 'nearbyWifi';

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** Texts that the system may show before it asks. */
export interface PermissionRationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative?: string;
}
