/*
 * Answers permission requests from the stored device settings, or by a dialog while the answer is
 * still open. askPermission queues the requests, ask decides one, and setPermission stores a
 * lasting result. A first refusal is remembered only in memory, in refusedOnce; a second is stored
 * as denied, after which no dialog appears until the setting changes.
 */
import type { PermissionAnswer, PermissionName, PermissionRationale } from '../permissionTypes';
import { deviceState, updateDevice, type PermissionSetting } from './device';
import { showDialog, type DialogContent } from './systemUi/dialog';

const QUESTIONS: Record<PermissionName, string> = {
  location: 'Allow Velm to access this device’s location?',
  backgroundLocation: 'Allow Velm to access this device’s location all the time?',
  notifications: 'Allow Velm to send you notifications?',
  camera: 'Allow Velm to take pictures and record video?',
  microphone: 'Allow Velm to record audio?',
  nearbyWifi: 'Allow Velm to find and connect to nearby devices?',
};

// Android asks twice; after the second refusal only its settings can change the answer.
const refusedOnce = new Set<PermissionName>();
/**
 * The tail of the queue: a new request starts once this one has its answer.
 */
let asking: Promise<unknown> = Promise.resolve();

export function setPermission(name: PermissionName, setting: PermissionSetting): void {
  // A new setting wipes the earlier refusal, so if the permission is asked for again, it takes two
  // refusals once more.
  refusedOnce.delete(name);
  updateDevice({ permissions: { ...deviceState().permissions, [name]: setting } });
}

/** Shows one request at a time. */
export function askPermission(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionAnswer> {
  const answer = asking.then(() => ask(name, rationale));
  asking = answer;
  return answer;
}

async function ask(
  name: PermissionName,
  rationale?: PermissionRationale,
): Promise<PermissionAnswer> {
  const { [name]: setting, location } = deviceState().permissions;
  if (setting === 'granted') return 'granted';
  if (setting === 'denied') return 'never_ask_again';
  // Background location needs location first; this refusal shows no dialog and doesn't count
  // toward the two.
  if (name === 'backgroundLocation' && location !== 'granted') return 'denied';
  // The answer to the explanation isn't used: the request itself follows either way.
  if (rationale && refusedOnce.has(name)) await explain(rationale);

  const allowed = await choose({
    title: QUESTIONS[name],
    refuse: 'Deny',
    accept: 'Allow',
    cancelable: false,
  });
  if (allowed) {
    setPermission(name, 'granted');
    return 'granted';
  }
  if (refusedOnce.has(name)) {
    setPermission(name, 'denied');
    return 'never_ask_again';
  }
  refusedOnce.add(name);
  return 'denied';
}

function explain({ title, message, buttonPositive, buttonNegative }: PermissionRationale) {
  return choose({ title, message, refuse: buttonNegative, accept: buttonPositive });
}

/** A question of the system's with two answers; true for the accepting one. */
export function choose({
  refuse,
  accept,
  ...content
}: Pick<DialogContent, 'title' | 'message' | 'body' | 'cancelable'> & {
  refuse?: string;
  accept: string;
}): Promise<boolean> {
  return new Promise((resolve) => {
    showDialog({
      ...content,
      buttons: [
        ...(refuse ? [{ text: refuse, onPress: () => resolve(false) }] : []),
        { text: accept, onPress: () => resolve(true) },
      ],
      // Leaving the dialog counts as refusing. A promise keeps its first answer, so a dismissal
      // after a button press changes nothing.
      onDismiss: () => resolve(false),
    });
  });
}
