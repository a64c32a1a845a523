import { Server } from 'socket.io';
import { refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { GameRefusal, createLobby } from '../tableSoccer/lobby.mjs';

const PATH = '/gtw/games/socket.io';
/** By the server that they belong to: tests run several. */
const channels = new WeakMap();

export function onStart(standin) {
  const io = new Server(standin.server, { path: PATH, serveClient: false });
  const tell = (userIds, event, ...payload) => {
    if (userIds.length > 0) io.to(userIds).emit(event, ...payload);
  };
  const lobby = createLobby({
    state: standin.state,
    tell,
    nameOf: (userId) => publicPerson(standin.state, userId)?.name,
    speed: () => standin.matchSpeed ?? 1,
  });
  channels.set(standin, { io, lobby });

  io.use((socket, next) => {
    try {
      socket.data.userId = standin.userOf(socket.handshake.auth.token, 'games')._id;
      next();
    } catch (error) {
      next(Object(error));
    }
  });
  io.on('connection', (socket) => welcome(standin, socket));
}

function welcome(standin, socket) {
  const { io, lobby } = channels.get(standin);
  const { userId } = socket.data;
  socket.join(userId);
  socket.emit('connected', { resumed: lobby.isInMatch(userId) });
  lobby.comeBack(userId);

  socket.onAny((event, body) => {
    const refusal = answer(lobby, userId, event, body);
    standin.log({
      method: 'SOCKET',
      path: `${PATH}/${event}`,
      url: `${PATH}/${event}`,
      query: {},
      body: body ?? null,
      bearer: socket.handshake.auth.token,
      status: refusal ? 400 : 200,
    });
    if (refusal) socket.emit('error_message', { message: refusal });
  });
  socket.on('disconnect', () => {
    // A phone may have opened its next connection before this one was known to be lost.
    if (!io.sockets.adapter.rooms.has(userId)) lobby.goAway(userId);
  });
}

function answer(lobby, userId, event, body) {
  if (!Object.hasOwn(lobby.requests, event)) return `No such event: ${event}`;
  try {
    lobby.requests[event](userId, Object(body));
    return null;
  } catch (error) {
    if (error instanceof GameRefusal) return error.message;
    throw error;
  }
}

export function onReset(standin) {
  const channel = channels.get(standin);
  channel?.lobby.close();
  for (const socket of channel?.io.sockets.sockets.values() ?? []) cut(socket);
}

export function onClose(standin) {
  onReset(standin);
  channels.get(standin).io.engine.close();
}

/** As a lost connection does: told to leave, a phone would not come back. */
const cut = (socket) => socket.conn.close(true);

/** Sends an event to a phone, whatever its match is like. */
export function emitToPlayer(standin, { userId, event, payload }) {
  if (!event) refuse(400, 'The event is missing');
  const sockets = socketsOf(standin, userId);
  for (const socket of sockets) {
    if (payload === undefined) socket.emit(event);
    else socket.emit(event, payload);
  }
  return { sent: sockets.length };
}

export function dropPlayer(standin, { userId }) {
  const sockets = socketsOf(standin, userId);
  sockets.forEach(cut);
  return { dropped: sockets.length };
}

/** Lets the computer play against a user who waits for an opponent. */
export const sendOpponent = (standin, { userId }) =>
  channels.get(standin).lobby.sendOpponent(userId);

const socketsOf = (standin, userId) =>
  [...channels.get(standin).io.sockets.sockets.values()].filter(
    (socket) => socket.data.userId === userId,
  );
