/** Lets a punch ask for the face check without knowing the session that gives it. */
export type FaceLockHandler = (reason: string) => unknown;

let lockHandler: FaceLockHandler | null = null;

export function registerFaceSessionLockHandler(handler: FaceLockHandler | null): void {
  lockHandler = typeof handler === 'function' ? handler : null;
}

export function requestFaceSessionLock(reason = 'face_session_required'): void {
  try {
    lockHandler?.(reason);
  } catch {
    // The punch is kept; the next check of the face session locks.
  }
}
