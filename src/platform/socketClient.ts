import { io, type ManagerOptions } from 'socket.io-client';
import type { SocketAddress, SocketConnection } from './socketTypes';

/** Opens the line, and opens it anew when it is lost. */
export function openSocket(
  { origin, path, token }: SocketAddress,
  transports: ManagerOptions['transports'],
): SocketConnection {
  const socket = io(origin, {
    path,
    auth: (send) => send({ token: token() }),
    transports,
    tryAllTransports: true,
    reconnectionAttempts: 8,
    reconnectionDelay: 800,
    timeout: 12_000,
    forceNew: true,
    autoConnect: false,
  });
  // "xhr poll error" and the like are no words for people. Heard before the socket itself hears it.
  socket.io.on('error', (error) => {
    error.message = '';
  });
  return socket.connect() as SocketConnection;
}
