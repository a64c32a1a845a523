import type { NfcAttendanceModule } from '../../nativeModuleTypes';
import { deviceState } from '../device';
import { bringAppToFront } from '../foreground';
import { emitNativeEvent } from '../nativeEvents';

let listening = false;
let pendingTag: string | null = null;
let programming = false;
let successes = 0;
let offlinePunches: Record<string, unknown>[] = [];

/**
 * The "already handled natively" question is left out on purpose: the simulated phone records no
 * punch by itself, and offering it makes every punch wait for the answer.
 */
export const nfcAttendance: NfcAttendanceModule = {
  async isSupported() {
    return deviceState().nfcPresent;
  },
  async isEnabled() {
    return deviceState().nfcPresent && deviceState().nfcEnabled;
  },
  async startListening() {
    listening = true;
  },
  async stopListening() {
    listening = false;
  },
  async consumePendingTag() {
    const tag = pendingTag;
    pendingTag = null;
    return tag;
  },
  async markSuccess() {
    successes += 1;
  },
  async armProgramMode() {
    programming = true;
  },
  async cancelProgramMode() {
    programming = false;
  },
  async drainOfflinePunches() {
    const punches = offlinePunches;
    offlinePunches = [];
    return punches;
  },
};

/** A tag held to the phone. One that nobody listens for opens the app, which then asks for it. */
export function holdTag(uid: string, { writable = true } = {}): void {
  const { nfcPresent, nfcEnabled, appState } = deviceState();
  if (!nfcPresent || !nfcEnabled) return;
  if (programming) {
    programming = false;
    emitNativeEvent(
      'velmNfcProgramResult',
      writable ? { ok: true } : { ok: false, error: 'not_writable' },
    );
  } else if (listening && appState === 'active') {
    emitNativeEvent('velmNfcTag', { uid });
  } else {
    pendingTag = uid;
    bringAppToFront();
  }
}

/** Punches that the native side recorded without a connection. */
export function setOfflinePunches(punches: Record<string, unknown>[]): void {
  offlinePunches = punches;
}

export function nfcState() {
  return { listening, pendingTag, programming, successes, offlinePunches: offlinePunches.length };
}
