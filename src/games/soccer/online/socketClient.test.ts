/*
 * Tests the socket client against a fake line that records what is sent and lets a test play the
 * service. The client keeps its connection and handlers in module variables, which outlast a
 * single test, so the setup before each one drops the connection and empties the list of lines.
 */
import { api } from '../../../gateway/api';
import { setToken } from '../../../gateway/transport';
import { connectSocket } from '../../../platform/socket';
import type { SocketAddress } from '../../../platform/socketTypes';
import {
  cancelQueue,
  connectTableSoccerSocket,
  createRoom,
  disconnectTableSoccerSocket,
  getTableSoccerSocket,
  joinQueue,
  joinRoom,
  off,
  on,
} from './socketClient';

jest.mock('../../../platform/socket', () => ({ connectSocket: jest.fn() }));

/** Takes the place of a real line; what was sent stands in `sent`. */
class Line {
  /**
   * Every line opened since the last reset, oldest first, which lets a test count connections as
   * well as reach the newest.
   */
  static all: Line[] = [];
  connected = false;
  closed = false;
  sent: unknown[][] = [];
  private handlers: [string, (payload: never) => void][] = [];

  constructor(readonly address: SocketAddress) {
    Line.all.push(this);
  }
  on(event: string, handler: (payload: never) => void) {
    this.handlers.push([event, handler]);
  }
  off(event: string, handler: (payload: never) => void) {
    // Builds a new list rather than changing the old one, so a handler may take itself off while
    // `hear` is still going through them.
    this.handlers = this.handlers.filter(([name, known]) => name !== event || known !== handler);
  }
  emit(...message: unknown[]) {
    // Records even on a closed line, so an empty `sent` shows that the client itself held the
    // message back.
    this.sent.push(message);
  }
  connect = jest.fn();
  close() {
    this.connected = false;
    this.closed = true;
  }
  hear(event: string, payload?: unknown) {
    // Set before the handlers run, so that one of them may already send.
    if (event === 'connect') this.connected = true;
    for (const [name, handler] of this.handlers) if (name === event) handler(payload as never);
  }
}

const lastLine = () => Line.all.at(-1)!;

beforeEach(() => {
  // Comes first, while the old line is still there to be closed. It doesn't clear the handlers; a
  // test that adds some must take them off.
  disconnectTableSoccerSocket();
  Line.all = [];
  jest.mocked(connectSocket).mockImplementation((address) => new Line(address));
});

test('a message waits for the line to open, and is sent once', () => {
  joinQueue('wide');
  const line = lastLine();
  expect(line.sent).toEqual([]);
  line.hear('connect');
  // Stands for a reconnection: the queued message must not go out again.
  line.hear('connect');
  expect(line.sent).toEqual([['join_queue', { formationId: 'wide' }]]);
  joinRoom(' ab12c ', 'wide');
  // The open line is used at once, and the typed code arrives trimmed and in capitals.
  expect(line.sent.at(-1)).toEqual(['join_room', { code: 'AB12C', formationId: 'wide' }]);
  expect(Line.all).toHaveLength(1);
});

test('handlers outlive the lines, until they are taken off', () => {
  const heard = jest.fn();
  on('match_started', heard);
  connectTableSoccerSocket();
  lastLine().hear('connect');
  disconnectTableSoccerSocket();
  expect(lastLine()).toMatchObject({ closed: true, sent: [['leave']] });
  connectTableSoccerSocket();
  lastLine().hear('match_started', { code: 'A' });
  expect(heard).toHaveBeenCalledWith({ code: 'A' });
  off('match_started', heard);
  lastLine().hear('match_started', {});
  expect(heard).toHaveBeenCalledTimes(1);
});

test('a line that is down gives way to a new one, with the token of that moment', () => {
  connectTableSoccerSocket();
  // This line never hears "connect", so the next call finds it down and replaces it.
  const first = lastLine();
  setToken('renewed');
  expect(first.address.token()).toBe('renewed');
  expect(connectTableSoccerSocket()).not.toBe(first);
  expect(first.closed).toBe(true);
});

test('a token that the service refuses is renewed, once until the line opens', async () => {
  const ask = jest.spyOn(api, 'getTableSoccerMyStats').mockResolvedValue({});
  connectTableSoccerSocket();
  const line = lastLine();
  // Without a message the refusal doesn't come from the service, so no renewal is due.
  line.hear('connect_error', { message: '' });
  expect(ask).not.toHaveBeenCalled();
  line.hear('connect_error', { message: 'Unauthorized' });
  line.hear('connect_error', { message: 'Unauthorized' });
  // Lets the mocked request settle, as the line connects again only after it.
  await Promise.resolve();
  expect(ask).toHaveBeenCalledTimes(1);
  expect(line.connect).toHaveBeenCalledTimes(1);
});

test('who has no line takes leave without opening one', () => {
  cancelQueue();
  expect(getTableSoccerSocket()).toBeNull();
});

test('a room names whom it is for, or nobody', () => {
  connectTableSoccerSocket();
  const line = lastLine();
  line.hear('connect');
  createRoom('flat');
  createRoom('flat', 7, 'Sara');
  // Without an invitation the keys are absent altogether, and the numeric id 7 goes out as a
  // string.
  expect(line.sent).toEqual([
    ['create_room', { formationId: 'flat' }],
    ['create_room', { formationId: 'flat', inviteUserId: '7', inviteName: 'Sara' }],
  ]);
});
