/*
 * Keeps rooms, a waiting queue and absent users in memory and turns requests from phones into
 * matches. A request for a match leads through `free` and `enter`; the second player makes `begin`
 * start runMatch, whose callbacks send states and turns until `finish` records the result. The
 * functions share `rooms`, `queue`, `absences` and `played`, and rely on a user being in one room
 * at most, which `free` sees to by calling `leave` before a user takes a new place. goAway and
 * comeBack handle a lost connection and its return.
 */
import { randomInt } from 'node:crypto';
import { notify } from '../services/notifications.mjs';
import { runMatch } from './liveMatch.mjs';
import { finishMatch } from './matches.mjs';
import { geometry } from './rules.mjs';
import { nextMatchOf } from './tournaments.mjs';

const MOST_SPECTATORS = 20;
/** How long a player whose connection dropped keeps the place. */
const GRACE_MS = 15_000;
/** Who comes when anybody will do. */
const STAND_BY = ['emp-elham', 'emp-nima'];
/** Without the letters and figures that are taken for each other. */
const CODE_SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** What the phone shows in its own words; anything else is a fault. */
export class GameRefusal extends Error {}

/**
 * A function, so that it can also stand after `??`, where a `throw` statement can't.
 */
const refuse = (message) => {
  throw new GameRefusal(message);
};

/**
 * Brings players together and plays their matches. `tell` sends an event to some users, and `nameOf`
 * knows what they are called.
 *
 * @param {{
 *   state: any,
 *   tell: (userIds: string[], event: string, payload?: unknown) => void,
 *   nameOf: (userId: string) => string,
 *   speed: () => number,
 * }} organisation
 */
export function createLobby({ state, tell, nameOf, speed }) {
  let rooms = [];
  /** The first in it waits for a second. */
  let queue = [];
  const absences = new Map();
  /** Colleagues for whom the computer plays. */
  const played = new Set();

  const roomOf = (userId) => rooms.find((room) => everybodyIn(room).includes(userId));
  const playerIn = (room, userId) => room?.players.find((player) => player.userId === userId);

  // `fields` come last and add what sets the room apart: `invited`, `challengeId`, `bracket` or
  // `isSearch`.
  function openRoom(fields = {}) {
    const code = Array.from({ length: 6 }, () => CODE_SIGNS[randomInt(CODE_SIGNS.length)]).join('');
    const room = { code, status: 'waiting', players: [], spectators: [], live: null, ...fields };
    rooms.push(room);
    return room;
  }

  function closeRoom(room) {
    room.live?.stop();
    rooms = rooms.filter((one) => one !== room);
  }

  /** Frees a user for something new; who plays has to leave the match first. */
  function free(userId) {
    // Watching a match, or having a finished one open, is no hindrance; the user is just taken
    // out.
    if (playerIn(roomOf(userId), userId) && roomOf(userId).status === 'playing') {
      refuse('Already playing');
    }
    leave(userId);
  }

  /** The first player of a room is home; the second one starts the match. */
  function enter(room, userId, formationId) {
    const team = room.players.some((player) => player.team === 'home') ? 'away' : 'home';
    room.players.push({
      userId,
      name: nameOf(userId),
      team,
      formationId: geometry.knownFormationId(formationId),
      rematchReady: false,
    });
    // Both hear of the room before `begin` tells them that the match has started.
    tell([userId], 'room_joined', shown(room));
    tell(othersIn(room, userId), 'room_updated', shown(room));
    if (room.players.length === 2) begin(room, 'match_started');
  }

  function begin(room, event) {
    room.status = 'playing';
    for (const player of room.players) player.rematchReady = false;
    const playerIds = room.players.map(({ userId }) => userId);
    // Phones throw away a state that comes before the start, and take who hears of a start for a player.
    tell(playerIds, event, shown(room));
    // The callbacks read `room.live`, which works because runMatch calls them only from a timer,
    // after it has returned.
    room.live = runMatch({
      players: room.players,
      speed,
      // Who is in the room is asked anew for each state, so spectators who come later are served
      // too.
      onState: () => showMatch(room, everybodyIn(room)),
      onTurn: (team) => {
        const mover = room.players.find((player) => player.team === team);
        if (mover) tell([mover.userId], 'your_turn');
        // `played` is asked at each turn: a colleague who has come back is no longer in it and
        // shoots for themselves from the next turn on.
        if (played.has(mover?.userId)) room.live.playAlone();
      },
      onEnd: () => finish(room),
    });
  }

  function finish(room) {
    const { winner, score } = room.live.match;
    room.status = 'finished';
    tell(everybodyIn(room), 'match_finished', { winner, score });
    const [home, away] = ['home', 'away'].map(
      (team) => room.players.find((player) => player.team === team)?.userId,
    );
    // The bracket is handed on only while this is still the home player's next match; `undefined`
    // or `false` spreads to nothing.
    const isOpen = room.bracket && isNextMatch(home, room.bracket);
    finishMatch(state, { home, away, score, ...(isOpen && room.bracket) });
    const challenge = state.games.challenges.find(({ id }) => id === room.challengeId);
    if (challenge) challenge.status = 'played';
  }

  /** The operator may have decided it meanwhile. */
  function isNextMatch(userId, { tournamentId, matchKey }) {
    const next = nextMatchOf(state.games.tournaments, userId);
    return next?.tournament._id === tournamentId && next?.match.matchKey === matchKey;
  }

  // Tells whether the user still waits. Freeing comes before the search for a room, since asking
  // twice closes the user's own waiting room, which would otherwise be found and filled with the
  // same user twice.
  function joinAppointed(userId, formationId, isMeant, fields) {
    free(userId);
    enter(rooms.find(isMeant) ?? openRoom(fields), userId, formationId);
    return roomOf(userId).status === 'waiting';
  }

  // Undoes whatever place a user has: the timer of an absence, the queue, a spectator's seat or a
  // player's. When a player goes from an unfinished room it is closed for everybody in it, and a
  // match under way stops without reaching `finish`.
  function leave(userId) {
    clearTimeout(absences.get(userId));
    absences.delete(userId);
    queue = queue.filter((waiting) => waiting.userId !== userId);
    const room = roomOf(userId);
    if (!room) return;
    if (!playerIn(room, userId)) {
      room.spectators = room.spectators.filter((id) => id !== userId);
      countSpectators(room);
      return;
    }
    // The player is taken out before `isMissed` is worked out, so their own wish for a rematch
    // doesn't count, only the other's. A finished room in which nobody waits for a rematch stays
    // open until its last player has gone.
    room.players = room.players.filter((player) => player.userId !== userId);
    // Who looks at the result may go on doing so, unless they wait for another match.
    const isMissed = room.status !== 'finished' || room.players.some((one) => one.rematchReady);
    if (isMissed) tell(everybodyIn(room), 'opponent_left');
    if (isMissed || room.players.length === 0) closeRoom(room);
  }

  const countSpectators = (room) =>
    tell(everybodyIn(room), 'spectator_count', { count: room.spectators.length });

  const roomByCode = (code) =>
    rooms.find((room) => room.code === code && room.status !== 'finished') ??
    refuse('Room not found');

  /** What a phone may ask for, by the events' names. */
  const requests = {
    join_queue(userId, { formationId }) {
      free(userId);
      // The user has just been taken out of the queue, so the first in it is somebody else.
      const first = queue.shift();
      if (!first) {
        queue.push({ userId, formationId });
        tell([userId], 'queue_joined');
        return;
      }
      const room = openRoom();
      enter(room, first.userId, first.formationId);
      enter(room, userId, formationId);
    },

    cancel_queue(userId) {
      const isWaiting = queue.some((waiting) => waiting.userId === userId);
      // A user who awaits a challenge or tournament opponent sits in an `isSearch` room, not in
      // the queue. A waiting room made by create_room isn't given up here.
      if (isWaiting || roomOf(userId)?.isSearch) leave(userId);
      tell([userId], 'queue_left');
    },

    create_room(userId, { formationId, inviteUserId }) {
      free(userId);
      const room = openRoom({ invited: inviteUserId });
      enter(room, userId, formationId);
      if (!inviteUserId) return;
      notify(state, inviteUserId, {
        type: 'general',
        title: 'فوتبال دکمه‌ای',
        body: `${nameOf(userId)} منتظر توست. کد اتاق: ${room.code}`,
      });
    },

    join_room(userId, { code, formationId }) {
      const room = roomByCode(code);
      // A repeated request gets the room again and changes nothing; in a waiting room, going on
      // would free the user and so close it.
      if (playerIn(room, userId)) return tell([userId], 'room_joined', shown(room));
      if (room.players.length > 1) refuse('Room is full');
      if (room.isSearch || (room.invited && room.invited !== userId)) {
        refuse('Not invited to this room');
      }
      // Comes after the checks, so a refused code doesn't cost the user the place they have.
      free(userId);
      return enter(room, userId, formationId);
    },

    join_spectate(userId, { code }) {
      const room = roomByCode(code);
      if (room.status !== 'playing') refuse('Match not started');
      if (room.spectators.length >= MOST_SPECTATORS) refuse('Spectator limit reached');
      free(userId);
      room.spectators.push(userId);
      showToSpectator(room, userId);
      countSpectators(room);
    },

    join_challenge_match(userId, { challengeId, formationId }) {
      const challenge = state.games.challenges.find(({ id }) => id === challengeId);
      const isMine = challenge && [challenge.from, challenge.to].includes(userId);
      if (!isMine || challenge.status !== 'accepted') refuse('Invalid challenge');
      const isMeant = (room) => room.challengeId === challengeId && room.status === 'waiting';
      // Only the first to come waits; the second one's arrival has started the match, and `begin`
      // has told them so.
      const waits = joinAppointed(userId, formationId, isMeant, { challengeId, isSearch: true });
      if (waits) tell([userId], 'queue_joined');
    },

    join_tournament_match(userId, { tournamentId, matchKey, formationId }) {
      const bracket = { tournamentId, matchKey };
      if (!isNextMatch(userId, bracket)) refuse('Invalid tournament match');
      const isMeant = (room) =>
        room.status === 'waiting' &&
        room.bracket?.tournamentId === tournamentId &&
        room.bracket.matchKey === matchKey;
      const waits = joinAppointed(userId, formationId, isMeant, { bracket, isSearch: true });
      if (waits) tell([userId], 'tournament_queue_joined');
    },

    set_formation(userId, { formationId }) {
      const room = roomOf(userId);
      const player = playerIn(room, userId) ?? refuse('Not in room');
      if (room.status === 'playing') refuse('Cannot change formation');
      // runMatch reads the formations when a match starts, so a change in a finished room holds
      // for the rematch.
      player.formationId = geometry.knownFormationId(formationId);
      tell(everybodyIn(room), 'room_updated', shown(room));
    },

    shot(userId, shot) {
      const room = roomOf(userId);
      if (room?.status !== 'playing') refuse('No active match');
      const player = playerIn(room, userId) ?? refuse('Not authorized');
      // shoot gives a reason when it doesn't play the shot; here that becomes a GameRefusal.
      const refusal = room.live.shoot(player.team, shot);
      if (refusal) refuse(refusal);
      tell(everybodyIn(room), 'shot_started');
    },

    request_rematch(userId) {
      const room = roomOf(userId);
      const player = playerIn(room, userId);
      // A bracket's match is decided once.
      if (!player || room.status !== 'finished' || room.players.length < 2 || room.bracket) {
        refuse('Rematch unavailable');
      }
      player.rematchReady = true;
      // The computer agrees at once, so a rematch against it begins with this one request.
      for (const other of room.players) other.rematchReady ||= played.has(other.userId);
      tell(everybodyIn(room), 'rematch_status', { players: room.players });
      if (room.players.every(({ rematchReady }) => rematchReady)) begin(room, 'rematch_started');
    },

    leave,
  };

  /** Sends somebody who waits an opponent without a phone. */
  function sendOpponent(userId) {
    const room = roomOf(userId);
    const { challengeId, invited } = room ?? {};
    const challenge = state.games.challenges.find(({ id }) => id === challengeId);
    const bracket = room?.bracket && nextMatchOf(state.games.tournaments, userId);
    // In order: who was invited, the other side of the challenge or bracket, then the stand-by
    // colleagues. The user is skipped, and so is anybody whose room is playing. If emp-elham is in
    // a match, emp-nima comes.
    const meant = [
      invited,
      ...(challenge ? [challenge.from, challenge.to] : []),
      ...(bracket?.match.players.map((player) => player.userId) ?? []),
      ...STAND_BY,
    ].find((id) => id && id !== userId && roomOf(id)?.status !== 'playing');
    played.add(meant);
    free(meant);
    // Enters the room directly, past the checks of join_room. Who waits in the queue instead is
    // met there.
    if (room?.status === 'waiting') enter(room, meant, 'balanced');
    else requests.join_queue(meant, { formationId: 'balanced' });
    return { opponent: meant };
  }

  function showToSpectator(room, userId) {
    tell([userId], 'spectator_joined', shown(room));
    showMatch(room, [userId]);
  }

  const showMatch = (room, userIds) =>
    tell(userIds, 'match_state', { ...room.live.match, players: room.players });

  /** Whether a phone comes back into the middle of a match; any other one may begin what it likes. */
  const isInMatch = (userId) => roomOf(userId)?.status === 'playing';

  function comeBack(userId) {
    played.delete(userId);
    clearTimeout(absences.get(userId));
    // `delete` answers whether there was a timer, so the others hear of a return only after an
    // absence.
    const wasAway = absences.delete(userId);
    const room = roomOf(userId);
    if (room?.status === 'waiting') tell([userId], 'room_joined', shown(room));
    if (room?.status !== 'playing') return;
    if (!playerIn(room, userId)) {
      showToSpectator(room, userId);
      return;
    }
    if (wasAway) tell(othersIn(room, userId), 'opponent_reconnected');
    // The phone may have left the match's view meanwhile.
    tell([userId], 'match_started', shown(room));
    showMatch(room, [userId]);
  }

  function goAway(userId) {
    const room = roomOf(userId);
    // A search is begun anew by the phone itself.
    if (!room || (room.isSearch && room.status === 'waiting')) return leave(userId);
    if (playerIn(room, userId) && room.status === 'playing') {
      tell(othersIn(room, userId), 'opponent_disconnected');
    }
    // The wait shrinks with the speed as the match does: at speed 15, 15 seconds become one.
    return absences.set(userId, setTimeout(leave, GRACE_MS / speed(), userId));
  }

  function close() {
    // Timers are stopped while they can still be reached; emptying the map alone would leave them
    // running.
    for (const timer of absences.values()) clearTimeout(timer);
    for (const room of rooms) room.live?.stop();
    absences.clear();
    played.clear();
    rooms = [];
    queue = [];
  }

  return { requests, sendOpponent, isInMatch, comeBack, goAway, close };
}

const everybodyIn = (room) => [...room.players.map(({ userId }) => userId), ...room.spectators];
const othersIn = (room, userId) => everybodyIn(room).filter((id) => id !== userId);

const shown = ({ code, status, players, spectators }) => ({
  code,
  status,
  players,
  spectatorCount: spectators.length,
});
