import { listOf } from '../../../core/listOf';
import { feedbackSelectDisc, feedbackShot } from '../../feedback';
import type { TableSoccerBracketMatch } from '../../../gateway/endpoints/games';
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import {
  clampShotPower,
  scaleMatchToDisplay,
  scaleVectorToCanonical,
} from '../online/canonicalFrame';
import type {
  TableSoccerPlayer,
  TableSoccerRoom,
  TableSoccerServerEvents,
  TableSoccerServerState,
} from '../online/messages';
import * as channel from '../online/socketClient';
import { createMatch, startMatch } from '../rules/engine';
import { CANONICAL_FIELD, PHASE, TEAM, type Team } from '../rules/geometry';
import { DiscDrag } from './DiscDrag';
import { glideTo } from './glideTo';
import { MatchFeed } from './MatchFeed';

/** An opponent who was settled elsewhere; without one, anybody who searches as well will do. */
export type Appointment = { challengeId: string } | { bracketMatch: TableSoccerBracketMatch };

export type OnlinePlace = 'searching' | 'friend' | 'watch' | 'match';

/** What went wrong: the service's own words, or none when the line itself failed. */
export type OnlineProblem = { message?: string } | 'opponentLeft' | 'roomLost' | 'matchLost';

export interface OnlineState {
  /** Where the player is; null outside online play. */
  place: OnlinePlace | null;
  /** The service hasn't answered yet: the line is being opened, or a room asked for. */
  busy: boolean;
  formationId: string;
  appointment: Appointment | null;
  room: TableSoccerRoom | null;
  problem: OnlineProblem | null;
  /** Why there is no line to the service just now. */
  lineProblem: OnlineProblem | null;
  ownSide?: Team;
  watches: boolean;
  spectatorCount: number;
  /** By user id, who asked for another match. */
  rematchReady: ReadonlyMap<string, boolean>;
  /** Counts the matches, and in a match the turns that the service called. */
  matchId: number;
  turnStarts: number;
  /** The lineups stand on the board, but the service hasn't told of the match yet. */
  isKickOff: boolean;
}

const OUTSIDE: OnlineState = {
  place: null,
  busy: false,
  formationId: '',
  appointment: null,
  room: null,
  problem: null,
  lineProblem: null,
  watches: false,
  spectatorCount: 0,
  rematchReady: new Map(),
  matchId: 0,
  turnStarts: 0,
  isKickOff: false,
};

/** Longer than the line tries to come back, and than any service keeps a player's place. */
const LINE_LOST_MS = 40_000;

/** The service sends a room that still stands right after its greeting. */
const ROOM_FOLLOWS_MS = 2000;

interface OnlinePlayOptions {
  aim: { readonly current: LiveAimControl | null };
  ownId: () => string;
  /** Tells of what happens in a match, whose view has no place for it. */
  tell: (problem: OnlineProblem) => void;
}

type Handlers = {
  [Event in keyof TableSoccerServerEvents]?: (payload: TableSoccerServerEvents[Event]) => void;
};

/** Online table soccer as one phone sees it: the service plays, this asks, shoots and shows. */
export class OnlinePlay {
  readonly feed = new MatchFeed();
  readonly drag: DiscDrag;
  readonly #options: OnlinePlayOptions;
  readonly #listeners = new Set<() => void>();
  #state = OUTSIDE;
  /** A search has to be told to the service once the line is open. */
  #queued = false;
  /** A room or another match was asked for, and the service owes the answer. */
  #asked = false;
  /** As the service sent it last, in its own frame. */
  #match: TableSoccerServerState | null = null;
  /** Ends what was begun unless the service is heard before. */
  #givesUp?: ReturnType<typeof setTimeout>;

  constructor(options: OnlinePlayOptions) {
    this.#options = options;
    this.drag = new DiscDrag({
      feed: this.feed,
      aim: options.aim,
      mayAim: ({ phase, turn }) => phase === PHASE.AIMING && turn === this.#state.ownSide,
      shoot: ({ discId, dx, dy, power }) => {
        const strength = clampShotPower(power);
        const direction = scaleVectorToCanonical(dx, dy, CANONICAL_FIELD);
        feedbackShot(strength);
        this.#set({ problem: null });
        // The discs can't be pulled again until the service has answered.
        if (this.feed.match) this.feed.match.phase = PHASE.SIMULATING;
        channel.submitShot(discId, direction.dx, direction.dy, strength);
      },
    });
  }

  readonly state = (): OnlineState => this.#state;

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
    };
  };

  search(formationId: string, appointment: Appointment | null): void {
    this.#enter({ place: 'searching', formationId, appointment });
    this.#queued = true;
  }

  /** To a room for somebody chosen, or back to it with another lineup. */
  meetFriend(formationId: string): void {
    if (this.#state.place !== 'friend') {
      this.#enter({ place: 'friend', formationId });
      return;
    }
    this.#set({ formationId, problem: null });
    if (this.#state.room) channel.setFormation(formationId);
  }

  watch(): void {
    this.#enter({ place: 'watch' });
  }

  readonly createRoom = (invited?: { userId: string | number; name?: string }) => {
    this.#ask();
    channel.createRoom(this.#state.formationId, invited?.userId, invited?.name);
  };

  readonly joinRoom = (code: string) => {
    this.#ask();
    channel.joinRoom(code, this.#state.formationId);
  };

  readonly joinSpectate = (code: string) => {
    this.#ask();
    channel.joinSpectate(code);
  };

  readonly requestRematch = () => {
    // A second press would reach the service in the middle of the new match.
    if (this.#asked && !this.#state.lineProblem) return;
    this.#ask();
    channel.requestRematch();
  };

  /** Leaves whatever was begun; the service hears of it. */
  readonly leave = () => {
    if (!this.#state.place) return;
    for (const [event, handler] of this.#handlers) channel.off(event, handler);
    this.#keepOn();
    channel.leaveOnlineMatch();
    channel.cancelQueue();
    channel.disconnectTableSoccerSocket();
    this.#forgetMatch();
    this.#queued = false;
    this.#asked = false;
    this.#set({ ...OUTSIDE, matchId: this.#state.matchId });
  };

  #enter(fields: Partial<OnlineState>) {
    // The service greets a new line only, and a search begins with its greeting.
    this.leave();
    for (const [event, handler] of this.#handlers) channel.on(event, handler);
    this.#set({ ...fields, busy: true });
    channel.connectTableSoccerSocket();
  }

  #ask() {
    this.#asked = true;
    this.#set({ busy: true, problem: null });
  }

  #answered(fields: Partial<OnlineState>) {
    this.#asked = false;
    this.#set({ ...fields, busy: false });
  }

  #set(fields: Partial<OnlineState>) {
    this.#state = { ...this.#state, ...fields };
    for (const listener of [...this.#listeners]) listener();
  }

  #forgetMatch() {
    this.#match = null;
    this.drag.letGo();
    this.feed.show(null);
  }

  #showMatch() {
    const shown = scaleMatchToDisplay(this.#match, CANONICAL_FIELD);
    if (!shown) return;
    // A finger may be on a disc when news arrives.
    const selectedId = this.feed.match?.selectedId ?? null;
    glideTo(this.feed, { ...shown, score: shown.score ?? { home: 0, away: 0 }, selectedId });
  }

  #breakOff(problem: OnlineProblem) {
    this.leave();
    this.#options.tell(problem);
  }

  #isPlayed() {
    return this.#state.place === 'match' && this.feed.match?.phase !== PHASE.FINISHED;
  }

  /** Whether something is under way that can't go on without the line. */
  #needsLine() {
    const { place, room } = this.#state;
    return place === 'match' ? this.#isPlayed() : this.#queued || room !== null;
  }

  #lineIsDown() {
    this.#givesUp ??= setTimeout(() => {
      this.#givesUp = undefined;
      const { place } = this.#state;
      const lost = place === 'friend' ? 'roomLost' : place === 'match' ? 'matchLost' : {};
      if (this.#needsLine()) this.#breakOff(lost);
    }, LINE_LOST_MS);
  }

  #keepOn() {
    clearTimeout(this.#givesUp);
    this.#givesUp = undefined;
  }

  #awaitRoom() {
    this.#givesUp = setTimeout(() => {
      this.#givesUp = undefined;
      this.#set({ room: null, problem: 'roomLost' });
    }, ROOM_FOLLOWS_MS);
  }

  #roomOf(room: TableSoccerRoom): Pick<OnlineState, 'room' | 'ownSide'> {
    return { room, ownSide: this.#sideFrom(room.players) };
  }

  #sideFrom(players?: readonly TableSoccerPlayer[]): Team | undefined {
    return sideOf(listOf(players), this.#options.ownId()) ?? this.#state.ownSide;
  }

  readonly #begin = (room: TableSoccerRoom) => {
    const hadMatch = this.#match !== null;
    this.#queued = false;
    this.#keepOn();
    this.#forgetMatch();
    this.#answered({
      ...this.#roomOf(room),
      place: 'match',
      watches: false,
      problem: null,
      rematchReady: new Map(),
      matchId: this.#state.matchId + 1,
      isKickOff: !hadMatch,
    });
    if (hadMatch) return;
    // Until the service tells where the pieces are.
    const formationOf = (side: Team) =>
      room.players?.find(({ team }) => team === side)?.formationId;
    const kickOff = createMatch(CANONICAL_FIELD, {
      homeFormationId: formationOf(TEAM.HOME),
      awayFormationId: formationOf(TEAM.AWAY),
    });
    startMatch(kickOff);
    this.feed.show(kickOff);
  };

  readonly #join = () => {
    const { appointment, formationId } = this.#state;
    if (!appointment) channel.joinQueue(formationId);
    else if ('challengeId' in appointment) {
      channel.joinChallengeMatch(appointment.challengeId, formationId);
    } else channel.joinTournamentMatch(appointment.bracketMatch, formationId);
  };

  readonly #wait = () => {
    this.#queued = true;
    this.#set({ problem: null });
  };

  readonly #handlers = handlersOf({
    connect: () => this.#set({ busy: this.#asked }),
    disconnect: () => {
      this.#answered({});
      // A room that was awaited may still stand when the line is back once more.
      this.#keepOn();
      this.#lineIsDown();
    },
    connect_error: ({ message }) => {
      this.#lineIsDown();
      this.#set({ busy: false, lineProblem: { message } });
    },
    connected: (greeting) => {
      this.#keepOn();
      this.#set({ busy: this.#asked, lineProblem: null });
      if (greeting?.resumed) return;
      if (this.#state.place === 'friend' && this.#state.room) this.#awaitRoom();
      else if (this.#state.place !== 'match') this.#set({ room: null });
      if (this.#state.place === 'searching' && this.#queued) this.#join();
      // The match went on without this phone, and has ended.
      else if (this.#isPlayed()) this.#breakOff('matchLost');
    },
    queue_joined: this.#wait,
    tournament_queue_joined: this.#wait,
    queue_left: () => {
      this.#queued = false;
    },
    room_joined: (room) => {
      this.#keepOn();
      this.#answered({ ...this.#roomOf(room), problem: null });
    },
    room_updated: (room) => {
      this.#keepOn();
      this.#set(this.#roomOf(room));
    },
    match_started: this.#begin,
    rematch_started: this.#begin,
    match_state: (match) => {
      this.#match = match;
      this.#showMatch();
      const ownSide = this.#sideFrom(match.players);
      const { problem, isKickOff } = this.#state;
      if (problem || isKickOff || ownSide !== this.#state.ownSide) {
        this.#set({ problem: null, isKickOff: false, ownSide });
      }
    },
    shot_started: () => this.#set({ problem: null }),
    your_turn: () => {
      feedbackSelectDisc();
      this.#set({ turnStarts: this.#state.turnStarts + 1 });
    },
    match_finished: ({ winner, score }) => {
      const end = { phase: PHASE.FINISHED, winner, ...(score && { score }) };
      if (this.#match) {
        this.#match = { ...this.#match, ...end };
        this.#showMatch();
      } else if (this.feed.match) {
        // Decided before anybody moved.
        this.feed.show({ ...this.feed.match, ...end });
      }
    },
    rematch_status: ({ players }) =>
      this.#set({
        rematchReady: new Map(
          listOf(players).map(({ userId, rematchReady }) => [
            String(userId),
            rematchReady === true,
          ]),
        ),
      }),
    opponent_left: () => {
      if (this.#state.place === 'match') {
        this.#breakOff('opponentLeft');
        return;
      }
      this.#forgetMatch();
      this.#queued = false;
      this.#set({ place: 'searching', room: null, problem: 'opponentLeft' });
    },
    spectator_joined: (room) =>
      this.#answered({
        room,
        place: 'match',
        watches: true,
        problem: null,
        spectatorCount: room.spectatorCount ?? 0,
        matchId: this.#state.matchId + 1,
      }),
    spectator_count: ({ count = 0 }) => this.#set({ spectatorCount: count }),
    error_message: ({ message }) => {
      // Nobody is looked for any more.
      this.#queued = false;
      if (this.#isPlayed()) this.#options.tell({ message });
      this.#answered({ problem: { message } });
      this.#showMatch();
    },
  });
}

/** Some events of the service may come without anything to say. */
const handlersOf = (handlers: Handlers) =>
  Object.entries(handlers).map(
    ([event, handle]) =>
      [
        event as keyof TableSoccerServerEvents,
        (payload: unknown) => handle((payload ?? {}) as never),
      ] as const,
  );

/** The player's side in a room; undefined where its players don't tell. */
export function sideOf(players: readonly TableSoccerPlayer[], ownId: string): Team | undefined {
  const own = players.find(({ userId }) => String(userId) === ownId);
  if (own?.team) return own.team;
  if (players.length !== 2 || !ownId) return undefined;
  const other = players.find(({ userId }) => String(userId) !== ownId);
  if (other?.team === TEAM.HOME) return TEAM.AWAY;
  return other?.team === TEAM.AWAY ? TEAM.HOME : undefined;
}
