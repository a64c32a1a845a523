import { WebSocket } from 'socket.io-client';
import { deviceState } from './browser/device';
import { onConnectionLost } from './connection';
import { standinUrl } from './requestUrl.web';
import { openSocket } from './socketClient';
import type { SocketAddress, SocketConnection } from './socketTypes';

/**
 * Fails while the simulated phone has no connection, and is cut when it loses it. Made on demand: the
 * library's build for unit tests has no transport to extend.
 */
const phoneWebSocket = () =>
  class extends WebSocket {
    stopWatching = () => {};

    override doOpen() {
      if (deviceState().online) {
        this.stopWatching = onConnectionLost(() => this.close());
        return super.doOpen();
      }
      // Nobody listens for its failure yet.
      setTimeout(() => this.onError('No connection', null));
      return this;
    }

    override onClose(details?: { description: string }) {
      this.stopWatching();
      super.onClose(details);
    }
  };

export const connectSocket = (address: SocketAddress): SocketConnection =>
  openSocket({ ...address, origin: standinUrl(address.origin) }, [phoneWebSocket()]);
