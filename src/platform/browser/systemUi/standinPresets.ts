import type { VisibleNetwork } from '../../nativeModuleTypes';

interface Workplace {
  _id: string;
  name: string;
  lat: number;
  lng: number;
  wifiAccessPoints?: { ssid: string; bssid: string }[];
}

export interface Door {
  label: string;
  /** What its tag or its QR code holds. */
  text: string;
}

async function read<Entry>(collection: string): Promise<Entry[]> {
  try {
    const answer = await fetch(`/_standin/state/${collection}`);
    return answer.ok ? ((await answer.json()) as Entry[]) : [];
  } catch {
    // Without the stand-in gateway the panel only lacks its ready-made choices.
    return [];
  }
}

export const fetchWorkplaces = () => read<Workplace>('organization/workPlaces');

export async function fetchTags(): Promise<Door[]> {
  const tags = await read<{ uid: string; label: string }>('attendance/tags');
  return tags.map(({ uid, label }) => ({ label, text: uid }));
}

export async function fetchQrCodes(): Promise<Door[]> {
  const codes = await read<{ qrToken: string; label: string; workPlaceId: string }>(
    'attendance/qrCodes',
  );
  return codes.map(({ qrToken, label, workPlaceId }) => ({
    label,
    text: `velm-att:v1:${workPlaceId}:${qrToken}`,
  }));
}

/** What a phone standing in that workplace sees of its access points. */
export function networksAt(place: Workplace): VisibleNetwork[] {
  return (place.wifiAccessPoints ?? []).map(({ ssid, bssid }, index) => ({
    ssid,
    bssid,
    level: -48 - index * 11,
  }));
}
