/*
 * Opens the socket with websocket first and long polling as the fallback.
 */
import { openSocket } from './socketClient';
import type { SocketAddress, SocketConnection } from './socketTypes';

export const connectSocket = (address: SocketAddress): SocketConnection =>
  openSocket(address, ['websocket', 'polling']);
