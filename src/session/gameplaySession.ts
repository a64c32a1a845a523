/** While a game runs the session is kept alive, and a face check that falls due waits for its end. */
export interface GameplayAuthHandlers {
  applyDeferredFaceVerification?: () => unknown;
  refreshSessionSilently?: () => unknown;
  bumpFaceSessionActivity?: () => unknown;
}

const KEEP_ALIVE_MS = 45_000;

let count = 0;
let deferred = false;
let keepAlive: ReturnType<typeof setInterval> | null = null;
let handlers: GameplayAuthHandlers = {};

export function registerGameplayAuthHandlers(record: GameplayAuthHandlers | null): void {
  handlers = { ...record };
}

export function isGameplaySessionActive(): boolean {
  return count > 0;
}

export function deferFaceVerificationDuringGameplay(): void {
  deferred = true;
}

export function enterGameplaySession(): void {
  count += 1;
  if (count !== 1 || keepAlive) return;
  runMaintainTick();
  keepAlive = setInterval(runMaintainTick, KEEP_ALIVE_MS);
}

export function leaveGameplaySession(): void {
  count = Math.max(0, count - 1);
  if (count > 0) return;
  if (keepAlive) clearInterval(keepAlive);
  keepAlive = null;
  if (!deferred) return;
  deferred = false;
  quietly(handlers.applyDeferredFaceVerification);
}

function runMaintainTick() {
  quietly(handlers.bumpFaceSessionActivity);
  quietly(handlers.refreshSessionSilently);
}

function quietly(handler: (() => unknown) | undefined) {
  void (async () => handler?.())().catch(() => {});
}
