/**
 * A line to a socket.io service. Beside the service's events it has its own: "connect", "disconnect"
 * and "connect_error", whose error has a message only where the service itself refused.
 */
export interface SocketConnection {
  readonly connected: boolean;
  emit(event: string, ...payload: unknown[]): unknown;
  on(event: string, handler: (payload: never) => void): unknown;
  off(event: string, handler: (payload: never) => void): unknown;
  /** Tries anew after the service has refused the line; otherwise it does so by itself. */
  connect(): unknown;
  close(): unknown;
}

export interface SocketAddress {
  /** Scheme, host and port. */
  origin: string;
  path: string;
  /** Asked anew for every attempt: the token changes while a line is open. */
  token: () => string | null;
}
