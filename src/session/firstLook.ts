import { loadSession } from '../gateway/sessionStore';

let signedOut = false;

/** Reads the store while the first screen is still being built: most often nobody has to wait. */
export async function lookForSession(): Promise<void> {
  signedOut = !(await loadSession()).token;
}

/** Answers once, for the first screen; what the store holds may change after that. */
export function isKnownSignedOut(): boolean {
  const known = signedOut;
  signedOut = false;
  return known;
}
