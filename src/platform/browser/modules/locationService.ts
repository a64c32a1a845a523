/*
 * Samples the simulated position while a tracking window is open. A timer checks whether a sample
 * is due; the sample then goes to the app as an event or into localStorage, depending on the app's
 * state and on why the service is awake. Settings and wake time are module state that a start or
 * stop resets, so a wake-up has to be planned after the start. Stored samples leave in two steps,
 * a hand-out and then a clearing.
 */
import type { RawFix } from '../../nativeModuleTypes';
import { deviceState } from '../device';
import { emitNativeEvent } from '../nativeEvents';
import { isInsideWindow, nextWindowStart, type TrackingWindows } from './trackingWindow';

interface ServiceSettings extends TrackingWindows {
  intervalMinutes: number;
  shouldRunForegroundService: boolean;
  shouldTrack: boolean;
  shouldPersistLocation: boolean;
  shouldShowComplianceAlerts: boolean;
  complianceWindowStartMinutes: number;
  complianceWindowEndMinutes: number;
  resolvedState: string;
}

type StoredSample = Record<string, unknown>;

const SAMPLES_KEY = 'simulated-location-samples';
const TICK_MS = 5000;

/**
 * Null means that the service is stopped; the timer and the wake-up depend on it.
 */
let settings: ServiceSettings | null = null;
let ticking: ReturnType<typeof setInterval> | undefined;
/**
 * Zero makes the first sample due at once, whatever the interval.
 */
let lastSampleAt = 0;
let lastFix: RawFix | null = null;
let handedOut = 0;
let wakeAt: number | null = null;
let knownAccessPoints: { ssid: string; bssid: string }[] = [];

export function startService(next: ServiceSettings): void {
  // Clears the former timer, or a second start would leave two running; a planned wake-up is
  // dropped too.
  stopService();
  settings = next;
  ticking = setInterval(tick, TICK_MS);
  // The first fix comes after the caller has had time to listen.
  setTimeout(tick, 0);
}

export function stopService(): void {
  clearInterval(ticking);
  settings = null;
  wakeAt = null;
  lastSampleAt = 0;
}

/** An idle service starts sampling by itself when the next window opens. */
export function planWake(): void {
  // Stays null when the service is stopped or no window opens within the week.
  wakeAt = settings && nextWindowStart(settings, Date.now());
}

export function rememberAccessPoints(pairs: { ssid: string; bssid: string }[]): void {
  knownAccessPoints = pairs;
}

function tick(): void {
  // A first tick still queued when the service stops ends here.
  if (!settings) return;
  const now = Date.now();
  const work = workAt(now);
  // With an interval of 10 minutes, ticks are idle until 600,000 ms have passed since the last
  // sample.
  if (work === 'none' || now - lastSampleAt < settings.intervalMinutes * 60_000) return;
  // A planned wake-up never falls on the holiday that the settings speak of.
  const windows = work === 'woken' ? { ...settings, isHolidayToday: false } : settings;
  if (isInsideWindow(windows, now)) takeSample();
}

function workAt(now: number): 'tracking' | 'woken' | 'none' {
  if (settings?.shouldTrack) return 'tracking';
  // The wake time is kept once it has passed, so a woken service goes on sampling in later windows
  // until it is stopped or planned anew.
  return settings && wakeAt !== null && now >= wakeAt ? 'woken' : 'none';
}

/**
 * One fix now. The app hears it while it is in front; otherwise, and after a wake-up that the app
 * knows nothing of, nobody would send it, so the service keeps it.
 */
export function takeSample(): void {
  const fix = currentFix();
  // The time of the last sample stays as it was, so the next tick tries again instead of waiting a
  // whole interval.
  if (!fix) return;
  lastSampleAt = Date.now();
  lastFix = fix;
  const work = workAt(lastSampleAt);
  // While tracking in the background without persistence, the sample is dropped, though it still
  // counts for the interval.
  if (work !== 'woken' && deviceState().appState === 'active') {
    emitNativeEvent('BackgroundLocation', fix);
  } else if (work === 'woken' || (work === 'tracking' && settings?.shouldPersistLocation)) {
    keep(fix);
  }
}

export function currentFix(): RawFix | null {
  const { fix, locationServices, permissions } = deviceState();
  if (!fix || !locationServices || permissions.location !== 'granted') return null;
  // The device's values override the defaults before them, but the timestamp is the current time
  // even if the fix brings its own.
  return { altitude: null, accuracy: null, isMock: false, ...fix, timestamp: Date.now() };
}

export function lastGoodFix(): RawFix | null {
  return lastFix;
}

function keep(fix: RawFix): void {
  const { batteryLevel, wifi, wifiEnabled } = deviceState();
  const network = wifiEnabled ? wifi : null;
  // An access point with a BSSID is compared by that alone; the SSID counts only when the BSSID is
  // empty. With Wi-Fi off there is no network and nothing matches.
  const sample = {
    timestamp: new Date(fix.timestamp ?? Date.now()).toISOString(),
    lat: fix.latitude,
    lng: fix.longitude,
    accuracy: fix.accuracy ?? undefined,
    altitude: fix.altitude ?? undefined,
    isMocked: fix.isMock === true,
    inside: knownAccessPoints.some(
      ({ ssid, bssid }) => network && (bssid ? bssid === network.bssid : ssid === network.ssid),
    ),
    wifiSsid: network?.ssid,
    wifiBSSID: network?.bssid,
    batteryLevel,
  };
  writeSamples([...storedSamples(), sample]);
}

function storedSamples(): StoredSample[] {
  try {
    return JSON.parse(localStorage.getItem(SAMPLES_KEY) ?? '[]') as StoredSample[];
  } catch {
    // Text that cannot be parsed counts as no samples, so the next write replaces it.
    return [];
  }
}

function writeSamples(samples: StoredSample[]): void {
  if (samples.length > 0) localStorage.setItem(SAMPLES_KEY, JSON.stringify(samples));
  else localStorage.removeItem(SAMPLES_KEY);
}

export function handOutSamples(): StoredSample[] {
  const samples = storedSamples();
  // New samples are appended, so this count marks the handed-out ones at the front: with 1 handed
  // out and 2 stored, clearing keeps the second. Clearing without a hand-out removes nothing.
  handedOut = samples.length;
  return samples;
}

/** Samples taken since the last hand-out stay: nobody has sent them yet. */
export function clearHandedOutSamples(): void {
  writeSamples(storedSamples().slice(handedOut));
  handedOut = 0;
}

export function serviceState() {
  return { running: settings !== null, settings, wakeAt, storedSamples: storedSamples().length };
}
