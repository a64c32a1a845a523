import { unawaited } from '../core/unawaited';

/** While a game runs the session is kept alive, and a face check that falls due waits for its end. */
export interface GameplayAuthHandlers {
  applyDeferredFaceVerification?: () => unknown;
  refreshSessionSilently?: () => unknown;
  bumpFaceSessionActivity?: () => unknown;
}

const KEEP_ALIVE_MS = 45_000;

let count = 0;
let deferred = false;
let keepAlive: ReturnType<typeof setInterval> | undefined;
let handlers: GameplayAuthHandlers = {};

export function registerGameplayAuthHandlers(record: GameplayAuthHandlers | null): void {
  handlers = record ?? {};
}

export function isGameplaySessionActive(): boolean {
  return count > 0;
}

export function deferFaceVerificationDuringGameplay(): void {
  deferred = true;
}

export function enterGameplaySession(): void {
  count += 1;
  if (count > 1) return;
  maintainSession();
  keepAlive = setInterval(maintainSession, KEEP_ALIVE_MS);
}

export function leaveGameplaySession(): void {
  count = Math.max(0, count - 1);
  if (count > 0) return;
  clearInterval(keepAlive);
  if (!deferred) return;
  deferred = false;
  unawaited(() => handlers.applyDeferredFaceVerification?.());
}

function maintainSession() {
  unawaited(() => handlers.bumpFaceSessionActivity?.());
  unawaited(() => handlers.refreshSessionSilently?.());
}
