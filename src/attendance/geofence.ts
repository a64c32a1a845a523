import { clamp } from '../core/clamp';
import type { WorkPlace } from '../gateway/endpoints/organization';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { isFlagOn } from './settings';
import {
  buildAccessPointsFromPlace,
  matchesAccessPoint,
  type WifiAccessPoint,
} from './wifiPresence';

export interface GeofenceEntry {
  _id: string;
  lat: number;
  lng: number;
  radiusMeters: number;
  accessPoints: WifiAccessPoint[];
}

export interface GeofenceOptions {
  maxGpsAccuracyMeters: number;
  requireWifiWhenSsidsConfigured: boolean;
}

type Maybe<T> = T | null | undefined;

const EARTH_RADIUS_METERS = 6_371_000;
const DEFAULT_RADIUS_METERS = 200;
const DEFAULT_MAX_ACCURACY_METERS = 75;

const isMissing = (value: unknown): value is null | undefined =>
  value === null || value === undefined;

/** Great-circle distance of two points given in degrees. */
export function haversineMeters(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfLat = Math.sin(radians(lat2 - lat1) / 2);
  const halfLng = Math.sin(radians(lng2 - lng1) / 2);
  const a = halfLat ** 2 + Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * halfLng ** 2;
  return EARTH_RADIUS_METERS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** The employee's workplaces that are given whole and have a position. */
export function allowedPlacesWithPosition(
  settings: Maybe<UserSettings>,
): { place: WorkPlace; lat: number; lng: number }[] {
  return (settings?.allowedWorkPlaceIds ?? []).flatMap((place) => {
    if (typeof place !== 'object' || !place || isMissing(place.lat) || isMissing(place.lng)) {
      return [];
    }
    const [lat, lng] = [Number(place.lat), Number(place.lng)];
    return Number.isFinite(lat) && Number.isFinite(lng) ? [{ place, lat, lng }] : [];
  });
}

export function minDistanceToAllowedWorkplacesMeters(
  lat: number,
  lng: number,
  settings: Maybe<UserSettings>,
): number | null {
  const distances = allowedPlacesWithPosition(settings).map((place) =>
    haversineMeters(lat, lng, place.lat, place.lng),
  );
  return distances.length > 0 ? Math.min(...distances) : null;
}

function radiusOf({ radiusMeters }: WorkPlace): number {
  const radius = isMissing(radiusMeters) ? NaN : Number(radiusMeters);
  return Number.isFinite(radius) && radius >= 0 ? radius : DEFAULT_RADIUS_METERS;
}

export function flattenPlaces(places: Maybe<readonly WorkPlace[]>): GeofenceEntry[] {
  return (places ?? [])
    .filter(({ lat, lng }) => !isMissing(lat) && !isMissing(lng))
    .map((place) => ({
      _id: String(place._id ?? ''),
      lat: Number(place.lat),
      lng: Number(place.lng),
      radiusMeters: radiusOf(place),
      accessPoints: buildAccessPointsFromPlace(place),
    }));
}

export function buildGeofenceOptionsFromSystemSettings(
  systemSettings: Maybe<SystemSettings>,
): GeofenceOptions {
  const accuracy = Number(systemSettings?.attendanceGpsMaxAccuracyMeters);
  const isSet = Number.isFinite(accuracy) && accuracy > 0;
  return {
    maxGpsAccuracyMeters: clamp(isSet ? accuracy : DEFAULT_MAX_ACCURACY_METERS, 15, 200),
    requireWifiWhenSsidsConfigured: isFlagOn(
      systemSettings?.attendanceRequireWifiWhenSsidsConfigured,
    ),
  };
}

/**
 * The workplace that the phone is at, or null. Wi-Fi with GPS convinces more than Wi-Fi alone, and
 * that more than GPS alone; among equals the nearest wins.
 */
export function pickInsideWorkplace(
  lat: Maybe<number>,
  lng: Maybe<number>,
  accuracy: Maybe<number>,
  isMock: Maybe<boolean>,
  ssid: Maybe<string>,
  bssid: Maybe<string>,
  places: Maybe<readonly WorkPlace[]>,
  options: GeofenceOptions,
): { workPlaceId: string } | null {
  const hasPosition =
    !isMissing(lat) && !isMissing(lng) && Number.isFinite(+lat) && Number.isFinite(+lng);
  if (!hasPosition && !ssid && !bssid) return null;

  const isGpsUsable =
    isMock !== true &&
    !isMissing(accuracy) &&
    accuracy > 0 &&
    accuracy <= options.maxGpsAccuracyMeters;

  const inside = flattenPlaces(places)
    .map((entry) => {
      const distance = hasPosition ? haversineMeters(+lat, +lng, entry.lat, entry.lng) : Infinity;
      const byGps = isGpsUsable && distance + accuracy <= entry.radiusMeters;
      const byWifi = entry.accessPoints.some((point) => matchesAccessPoint(point, { ssid, bssid }));
      const needsWifi = options.requireWifiWhenSsidsConfigured && entry.accessPoints.length > 0;
      return {
        id: entry._id,
        distance: Number.isNaN(distance) ? Infinity : distance,
        trust: (byWifi ? 2 : 0) + (byGps ? 1 : 0),
        isInside: byWifi || (byGps && !needsWifi),
      };
    })
    .filter(({ isInside }) => isInside)
    .sort(
      (a, b) =>
        b.trust - a.trust ||
        (a.distance === b.distance ? a.id.localeCompare(b.id) : a.distance - b.distance),
    );
  return inside[0] ? { workPlaceId: inside[0].id } : null;
}
