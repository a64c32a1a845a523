/*
 * Tests online play from the phone's side with a fake socket: the tests speak as the service, and
 * what the phone sends lands in a list. The usual path is a search, an opened line with its
 * greeting, match_started and then match_state; from there the tests shoot, lose the line or end
 * the match. Waits for a lost line or room are run on a fake clock.
 */
import type { SocketConnection } from '../../../platform/socketTypes';
import { connectSocket } from '../../../platform/socket';
import type { TableSoccerPlayer, TableSoccerServerEvents } from '../online/messages';
import { createMatch, startMatch } from '../rules/engine';
import { CANONICAL_FIELD, PHASE } from '../rules/geometry';
import { OnlinePlay, sideOf, type Appointment } from './OnlinePlay';

// Jest lifts this above the imports, so the socket client already gets the fake when it loads.
jest.mock('../../../platform/socket', () => ({ connectSocket: jest.fn() }));
jest.mock('../../feedback');

const PLAYERS = [
  { userId: 1, name: 'Sara', team: 'home' },
  { userId: 2, name: 'Kaveh', team: 'away' },
] satisfies TableSoccerPlayer[];
const ROOM = { code: 'ABC234', status: 'playing', players: PLAYERS } as const;

/** A phone of Kaveh's, on the away side, with the newest line that it opened. */
function begin() {
  const sent: unknown[][] = [];
  // Points at the handlers of the newest connection; own, below, stays with its line, so an off on
  // an old line can't remove a handler of the new one.
  let handlers = new Map<string, (payload: unknown) => void>();
  jest.mocked(connectSocket).mockImplementation(() => {
    const own = (handlers = new Map());
    const line = {
      connected: false,
      emit: (...message: unknown[]) => sent.push(message),
      on: (event: string, handler: never) => {
        if (event === 'connect' && own.has(event)) return;
        own.set(event, handler);
      },
      off: (event: string) => own.delete(event),
      connect: () => {},
      close: () => {
        line.connected = false;
      },
    };
    // An entry of the test's own, not a socket event: open() uses it to mark the line as connected
    // before the greeting arrives.
    own.set('open', () => {
      line.connected = true;
    });
    return line as SocketConnection;
  });
  const tell = jest.fn();
  const play = new OnlinePlay({ aim: { current: null }, ownId: () => '2', tell });
  function hear<Event extends keyof TableSoccerServerEvents>(
    event: Event,
    payload?: TableSoccerServerEvents[Event],
  ) {
    handlers.get(event)?.(payload);
  }
  // With resumed the service has kept the player's place; without it the phone has to ask again,
  // or finds its match gone.
  const open = (resumed = false) => {
    handlers.get('open')?.(undefined);
    hear('connected', { resumed });
  };
  return { play, sent, tell, hear, open };
}

function stateOf(turn: 'home' | 'away', home = 0) {
  const match = createMatch(CANONICAL_FIELD);
  startMatch(match);
  return { ...match, turn, score: { home, away: 0 } };
}

/**
 * The phone plays away here and shows the lineups, but has no state from the service until a test
 * sends match_state.
 */
function beginMatch() {
  const phone = begin();
  phone.play.search('wide', null);
  phone.open();
  phone.hear('match_started', ROOM);
  return phone;
}

test.each<[Appointment | null, string, object]>([
  [null, 'join_queue', {}],
  [{ challengeId: 'c1' }, 'join_challenge_match', { challengeId: 'c1' }],
  [{ bracketMatch: { matchKey: 'm1' } }, 'join_tournament_match', { matchKey: 'm1' }],
])('a search for %j asks for its opponent, also on a line that was lost', (whom, event, body) => {
  const { play, sent, open } = begin();
  play.search('wide', whom);
  expect(sent).toEqual([]);
  // Both greetings come without resumed and the search is still queued, so each one sends the
  // request anew: two in all.
  open();
  open();
  expect(sent).toEqual(Array(2).fill([event, { ...body, formationId: 'wide' }]));
  play.leave();
});

test('a search that was refused is over, also when the line is lost and back', () => {
  const { play, sent, hear, open } = begin();
  play.search('wide', { challengeId: 'c1' });
  open();
  hear('error_message', { message: 'Invalid challenge' });
  // Emptied in place, because the fake line pushes into this very array.
  sent.length = 0;
  hear('disconnect');
  open();
  expect(sent).toEqual([]);
  expect(play.state().problem).toEqual({ message: 'Invalid challenge' });
  play.leave();
});

test('a shot goes out in the frame of the service, whose refusal brings back its state', () => {
  const { play, sent, tell, hear } = beginMatch();
  hear('match_state', stateOf('away'));
  const disc = play.feed.bodies.find(({ team }) => team === 'away')!;
  play.drag.onDragStart(disc.id);
  expect(play.feed.selectedId()).toBe(disc.id);
  play.drag.onDragMove(disc.id, disc.x, disc.y + 56);
  play.drag.onDragEnd(disc.id, disc.x, disc.y + 56);
  const [event, shot] = sent.at(-1)!;
  expect(event).toBe('shot');
  // Pulled 56 down, sent as 60.4 up: the direction is turned round and stretched to the other
  // frame.
  expect(shot).toMatchObject({ discId: disc.id, dy: expect.closeTo(-60.4) });
  // The shot itself sets this phase on the phone. The refusal draws the last state from the
  // service again, which is still AIMING.
  expect(play.feed.facts()?.phase).toBe(PHASE.SIMULATING);
  hear('error_message', { message: 'Not your turn' });
  expect(play.feed.facts()?.phase).toBe(PHASE.AIMING);
  expect(tell).toHaveBeenLastCalledWith({ message: 'Not your turn' });
  play.leave();
});

test('nobody aims in the turn of the other', () => {
  const { play, hear } = beginMatch();
  hear('match_state', stateOf('home'));
  play.drag.onDragStart(play.feed.bodies.find(({ team }) => team === 'away')!.id);
  expect(play.feed.selectedId()).toBeNull();
  play.leave();
});

test('a rematch starts with an empty board, and with nobody ready for the next one', () => {
  const { play, hear, sent } = beginMatch();
  expect(play.feed.bodies).toHaveLength(11);
  hear('match_state', stateOf('home', 4));
  hear('match_finished', { winner: 'home', score: { home: 5, away: 0 } });
  sent.length = 0;
  play.requestRematch();
  play.requestRematch();
  expect(sent).toEqual([['request_rematch']]);
  hear('rematch_status', { players: [{ userId: 2, rematchReady: true }] });
  // An error redraws the last state. The result was merged into it, so the match stays finished at
  // 5 instead of falling back to 4.
  hear('error_message', {});
  expect(play.feed.facts()).toMatchObject({ phase: PHASE.FINISHED, winner: 'home', home: 5 });
  hear('rematch_started', ROOM);
  expect(play.feed.match).toBeNull();
  expect(play.state().rematchReady.size).toBe(0);
  play.leave();
});

test('a match that the opponent left or that is gone is told, and leaves nothing behind', () => {
  for (const end of ['opponent_left', 'connected'] as const) {
    const { play, tell, hear, sent, open } = beginMatch();
    hear('match_state', stateOf('home'));
    open(true);
    expect(play.state().place).toBe('match');
    // Without a payload the greeting counts as not resumed, and a match still being played is then
    // given up.
    hear(end, undefined as never);
    expect(tell).toHaveBeenCalledTimes(1);
    expect(play.state()).toMatchObject({ place: null, room: null });
    expect(play.feed.match).toBeNull();
    sent.length = 0;
    play.search('wide', null);
    open();
    expect(sent).toEqual([['join_queue', { formationId: 'wide' }]]);
    play.leave();
  }
});

test('a search whose line comes back has no failure left, and one whose line stays away ends', () => {
  jest.useFakeTimers();
  const { play, tell, hear, open } = begin();
  play.search('wide', null);
  hear('connect_error', {});
  open();
  expect(play.state().lineProblem).toBeNull();
  // The failure started a wait of 40 s and the greeting cancelled it, so 60 s change nothing.
  // After the next failure nothing cancels it, and the search ends.
  jest.advanceTimersByTime(60_000);
  expect(play.state().place).toBe('searching');
  hear('connect_error', {});
  jest.advanceTimersByTime(60_000);
  expect(play.state().place).toBeNull();
  expect(tell).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('a lost line is told until it is back, also after a shot', () => {
  const { play, hear, open } = beginMatch();
  hear('match_state', stateOf('away'));
  hear('disconnect');
  const disc = play.feed.bodies.find(({ team }) => team === 'away')!;
  play.drag.onDragStart(disc.id);
  // A shot clears problem but not lineProblem, which lasts until the next greeting.
  play.drag.onDragEnd(disc.id, disc.x, disc.y + 56);
  hear('connect_error', { message: 'Closed for today' });
  expect(play.state().lineProblem).toEqual({ message: 'Closed for today' });
  open(true);
  expect(play.state().lineProblem).toBeNull();
  play.leave();
});

test('a room that is gone when the line comes back says so, and one that stands stays', () => {
  jest.useFakeTimers();
  const { play, hear, open } = begin();
  play.meetFriend('wide');
  open();
  const waiting = { code: 'ABC234', status: 'waiting' } as const;
  hear('room_joined', waiting);
  hear('disconnect');
  open();
  expect(play.state().room).toEqual(waiting);
  // Lost once more before the service could tell of the room.
  hear('disconnect');
  // The greeting had given the room 2 s to follow, but losing the line cancelled that wait, so 5 s
  // later the room is still there.
  jest.advanceTimersByTime(5000);
  expect(play.state().room).toEqual(waiting);
  open();
  hear('room_joined', waiting);
  jest.advanceTimersByTime(60_000);
  expect(play.state()).toMatchObject({ room: waiting, problem: null });
  hear('disconnect');
  open();
  // This time no room follows the greeting within 2 s, so it counts as lost, while the player
  // stays in the friend view.
  jest.advanceTimersByTime(5000);
  expect(play.state()).toMatchObject({ place: 'friend', room: null, problem: 'roomLost' });
  play.leave();
  jest.useRealTimers();
});

test('a match may end before its first state', () => {
  const { play, hear } = beginMatch();
  // With no state yet, the result is laid over the lineups that match_started put on the board.
  hear('match_finished', { winner: 'away', score: { home: 0, away: 3 } });
  expect(play.feed.facts()).toMatchObject({ phase: PHASE.FINISHED, winner: 'away', away: 3 });
  play.leave();
});

test("a player's side is known from the other's where the own entry has none", () => {
  const other = { userId: 'a', team: 'home' } as const;
  // With two players and one side known, the own side is the other one. Alone, nothing can be
  // told, and an own entry with a team decides even if both say home.
  expect(sideOf([other, { userId: 'b' }], 'b')).toBe('away');
  expect(sideOf([{ userId: 'b' }], 'b')).toBeUndefined();
  expect(sideOf([other, { userId: 'b', team: 'home' }], 'b')).toBe('home');
});
