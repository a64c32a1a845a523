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

let isLocked = false;

export function noteFaceLock(locked: boolean): void {
  isLocked = locked;
}

/** Tells it at once, while what is stored of the face session is still being removed. */
export const isFaceLocked = (): boolean => isLocked;

let passedChecks = 0;

export function noteFaceCheckPassed(): void {
  passedChecks += 1;
}

/** Tells whether the face check has been passed since: a request sent before knew nothing of it. */
export function watchFaceChecks(): () => boolean {
  const before = passedChecks;
  return () => passedChecks > before;
}
