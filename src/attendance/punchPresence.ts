/** What a punch tells about where the phone is; each field only when known. */
export interface PunchPresenceFields {
  lat?: number;
  lng?: number;
  wifiSsid?: string;
  wifiBSSID?: string;
}

export async function collectPunchPresenceFields(): Promise<PunchPresenceFields> {
  return {};
}
