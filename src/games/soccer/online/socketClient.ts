import { unawaited } from '../../../core/unawaited';
import { api } from '../../../gateway/api';
import { getGamesWsPath, getGamesWsUrl, getToken } from '../../../gateway/transport';
import { connectSocket } from '../../../platform/socket';
import type { SocketConnection } from '../../../platform/socketTypes';
import type { TableSoccerClientEvents, TableSoccerServerEvents } from './messages';

type ServerEvent = keyof TableSoccerServerEvents;
type Handler<Event extends ServerEvent> = (payload: TableSoccerServerEvents[Event]) => void;
type ClientEvent = keyof TableSoccerClientEvents;

let connection: SocketConnection | null = null;
/** Outlives the connections: each new one gets them all. */
const handlers = new Map<ServerEvent, Set<Handler<never>>>();

export const getTableSoccerSocket = (): SocketConnection | null => connection;

/** The open connection, or a new one in place of one that isn't. */
export function connectTableSoccerSocket(): SocketConnection {
  if (connection?.connected) return connection;
  connection?.close();
  const opened = connectSocket({
    origin: getGamesWsUrl(),
    path: getGamesWsPath(),
    token: getToken,
  });
  renewRefusedToken(opened);
  for (const [event, known] of handlers) {
    for (const handler of known) opened.on(event, handler);
  }
  connection = opened;
  return opened;
}

/** The token may have run out while nobody asked the gateway for anything. */
function renewRefusedToken(line: SocketConnection): void {
  let renewed = false;
  line.on('connect', () => {
    renewed = false;
  });
  line.on('connect_error', (refusal: { message?: string }) => {
    // Only the service itself says why.
    if (!refusal.message || renewed) return;
    renewed = true;
    // The player needn't read of it: the handlers after this one get the same record.
    refusal.message = '';
    unawaited(async () => {
      // Any request renews the token, or ends a session that is over.
      await api.getTableSoccerMyStats();
      if (connection === line) line.connect();
    });
  });
}

export function disconnectTableSoccerSocket(): void {
  if (connection?.connected) connection.emit('leave');
  connection?.close();
  connection = null;
}

export function on<Event extends ServerEvent>(event: Event, handler: Handler<Event>): void {
  const known = handlers.get(event) ?? new Set();
  if (known.has(handler)) return;
  handlers.set(event, known.add(handler));
  connection?.on(event, handler);
}

export function off<Event extends ServerEvent>(event: Event, handler: Handler<Event>): void {
  handlers.get(event)?.delete(handler);
  connection?.off(event, handler);
}

function send<Event extends ClientEvent>(
  event: Event,
  ...payload: TableSoccerClientEvents[Event] extends undefined
    ? []
    : [TableSoccerClientEvents[Event]]
): void {
  const line = connectTableSoccerSocket();
  if (line.connected) {
    line.emit(event, ...payload);
    return;
  }
  const sendOnce = () => {
    line.off('connect', sendOnce);
    line.emit(event, ...payload);
  };
  line.on('connect', sendOnce);
}

/** Taking leave of a service that one isn't connected to needs no connection. */
function takeLeave(event: 'cancel_queue' | 'leave'): void {
  if (connection?.connected) connection.emit(event);
}

const typedCode = (code?: string | null) => (code ?? '').trim().toUpperCase();

export const joinQueue = (formationId: string) => send('join_queue', { formationId });
export const cancelQueue = () => takeLeave('cancel_queue');
export const leaveOnlineMatch = () => takeLeave('leave');

export const createRoom = (
  formationId: string,
  inviteUserId?: string | number | null,
  inviteName?: string | null,
) =>
  send('create_room', {
    formationId,
    ...((inviteUserId ?? '') !== '' && { inviteUserId: String(inviteUserId) }),
    ...(inviteName && { inviteName }),
  });

export const joinRoom = (code: string | null | undefined, formationId: string) =>
  send('join_room', { code: typedCode(code), formationId });
export const joinSpectate = (code: string | null | undefined) =>
  send('join_spectate', { code: typedCode(code) });
export const joinChallengeMatch = (challengeId: string, formationId: string) =>
  send('join_challenge_match', { challengeId, formationId });
/** The service knows its match again by the record that it gave out. */
export const joinTournamentMatch = (match: object, formationId: string) =>
  send('join_tournament_match', { ...match, formationId });
export const setFormation = (formationId: string) => send('set_formation', { formationId });
export const submitShot = (discId: string, dx: number, dy: number, power: number) =>
  send('shot', { discId, dx, dy, power });
export const requestRematch = () => send('request_rematch');
