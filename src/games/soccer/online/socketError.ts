/*
 * Turns the games service's English refusals into translated text. The message itself is the key
 * and must match to the letter: "Room is full" finds its text, "room is full" doesn't.
 */
import type { Translate } from '../../../core/i18n';
import type { TextKey } from '../../../core/texts/catalogue';

const ERROR_TEXTS: Record<string, TextKey> = {
  'Not your turn': 'tableSoccer.errors.notYourTurn',
  'Wait for physics': 'tableSoccer.errors.waitPhysics',
  'Invalid shot': 'tableSoccer.errors.invalidShot',
  'No active match': 'tableSoccer.errors.noActiveMatch',
  'Room not found': 'tableSoccer.errors.roomNotFound',
  'Room is full': 'tableSoccer.errors.roomFull',
  'Cannot change formation': 'tableSoccer.errors.cannotChangeFormation',
  'Not in room': 'tableSoccer.errors.notInRoom',
  'Challenge room is full': 'tableSoccer.errors.challengeRoomFull',
  'Invalid challenge': 'tableSoccer.errors.invalidChallenge',
  'Invalid tournament match': 'tableSoccer.errors.invalidTournament',
  'Not authorized': 'tableSoccer.errors.notAuthorized',
  'Rematch unavailable': 'tableSoccer.errors.rematchUnavailable',
  'Not invited to this room': 'tableSoccer.errors.notInvited',
  'Match not started': 'tableSoccer.errors.matchNotStarted',
  'Spectator limit reached': 'tableSoccer.errors.spectatorLimit',
  'Already playing': 'tableSoccer.errors.alreadyPlaying',
};

/** What people read when the games service refuses something. */
export function mapTableSoccerSocketError(message: string | null | undefined, t: Translate) {
  // Asking for own keys matters, because a message such as "constructor" would otherwise find
  // something inherited from Object.
  const key = message && Object.hasOwn(ERROR_TEXTS, message) ? ERROR_TEXTS[message] : undefined;
  // An unknown message is shown as it came; an empty or missing one becomes the general online
  // error.
  return key ? t(key) : message || t('tableSoccer.onlineError');
}
