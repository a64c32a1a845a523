import type { TextKey } from '../../core/i18n';
import type { SportSession } from '../../gateway/endpoints/sport';

interface SessionAction {
  label: TextKey;
  does?: 'signUp' | 'withdraw';
  /** Too late for it. */
  disabled?: boolean;
}

/** What the user can do about a session, or why there is nothing to do. */
export function sessionAction(session: SportSession): SessionAction {
  if (session.iAmRegistered) {
    return session.canCancel
      ? { label: 'sport.cancelMine', does: 'withdraw' }
      : { label: 'sport.cancelClosed', does: 'withdraw', disabled: true };
  }
  // A full one may have a place again: the gateway knows.
  if (session.registrationOpen) return { label: 'sport.register', does: 'signUp' };
  return { label: session.isFull ? 'sport.full' : 'sport.notOpen' };
}
