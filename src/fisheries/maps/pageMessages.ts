/** The JSON that a map page posts: the farm that was tapped, or the point. */
export interface MapPageMessage {
  farmId?: string;
  lat?: number;
  lng?: number;
}

function read(text: string): MapPageMessage {
  try {
    return Object(JSON.parse(text)) as MapPageMessage;
  } catch {
    return {};
  }
}

export const tappedFarm = (text: string): string | undefined => read(text).farmId || undefined;

export function tappedPoint(text: string): { lat: number; lng: number } | undefined {
  const { lat, lng } = read(text);
  return Number.isFinite(lat) && Number.isFinite(lng) ? { lat: lat!, lng: lng! } : undefined;
}
