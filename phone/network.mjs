// The phone's network: the gateway's address leads to the stand-in, and there may be no connection.
import http from 'node:http';

const NO_CONNECTION = 'Unable to resolve host: No address associated with hostname';
const BOUNDARY = 'velm-phone';

/**
 * @param {{ gateway: string, emit: (event: string, value: any) => void, later: (work: () => void) => void, files: import('./files.mjs').Files }} setup
 */
export function createNetwork({ gateway, emit, later, files }) {
  // The app's unfinished requests by id. Being in here is what lets a request still complete:
  // `end` and `abortRequest` take it out, and after that no completion is emitted.
  const live = new Map();
  const blobs = new Map();
  let online = true;

  /** @returns {http.ClientRequest} */
  function send({ method, url, headers, body }, onAnswer, onFailure) {
    const { pathname, search } = new URL(url);
    // The length is counted in bytes, not characters: 'é' can be 1 character and is then 2 bytes.
    // Without a body no length is sent.
    const length = body === undefined ? {} : { 'content-length': Buffer.byteLength(body) };
    const request = http.request(
      gateway + pathname + search,
      { method, headers: { ...headers, ...length } },
      onAnswer,
    );
    request.on('error', onFailure);
    // Offline, the destroyed request raises its 'error' event, so the app hears of it by the same
    // `onFailure` as a broken connection. The event comes after `send` has returned, when
    // `requestFromApp` has entered the id in `live`; without the entry `end` would stay silent.
    if (online) request.end(body);
    else request.destroy(new Error(NO_CONNECTION));
    return request;
  }

  // Returns the body and, for a form, also writes the content type into the caller's `headers`, so
  // it must run before `send` copies them.
  function bodyOf(data, headers) {
    if (data?.formData) {
      headers['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
      return multipart(data.formData, files);
    }
    if (data?.base64 !== undefined) return Buffer.from(data.base64, 'base64');
    return data?.string;
  }

  function requestFromApp(method, url, id, headerList, data, responseType, incremental) {
    if (!/^https?:/.test(url)) return readLocal(url, id, responseType);
    const headers = Object.fromEntries(headerList);
    let body;
    try {
      body = bodyOf(data, headers);
    } catch (failure) {
      return emit('didCompleteNetworkResponse', [id, String(failure), false]);
    }
    const end = (failure) => {
      // `delete` answers true just once, so a request completes at most once even if both the
      // answer and the request fail.
      if (live.delete(id)) emit('didCompleteNetworkResponse', [id, failure ?? null, false]);
    };
    const request = send(
      { method, url, headers, body },
      (answer) => {
        const answerHeaders = Object.entries(answer.headers).map(([k, v]) => [k, String(v)]);
        emit('didReceiveNetworkResponse', [
          id,
          answer.statusCode,
          Object.fromEntries(answerHeaders),
          url,
        ]);
        const parts = [];
        answer.on('data', (part) => {
          parts.push(part);
          if (incremental) emit('didReceiveNetworkIncrementalData', [id, String(part), 0, 0]);
        });
        answer.on('end', () => {
          // An aborted request gets no data here. The data has to go out before `end`, which takes
          // the id out of `live` and tells the app it is complete.
          if (live.has(id) && !incremental) answerWith(id, Buffer.concat(parts), responseType);
          end();
        });
        answer.on('error', ({ message }) => end(message));
      },
      ({ message }) => end(message),
    );
    live.set(id, { request, since: performance.now() });
  }

  function answerWith(id, bytes, responseType) {
    if (responseType !== 'blob') {
      const text = bytes.toString(responseType === 'text' ? 'utf8' : 'base64');
      return emit('didReceiveNetworkData', [id, text]);
    }
    const blobId = `blob-${id}`;
    blobs.set(blobId, bytes);
    emit('didReceiveNetworkData', [id, { blobId, offset: 0, size: bytes.length }]);
  }

  /** A file of the phone, read as if it came from a server. */
  function readLocal(url, id, responseType) {
    // Read at once, so a failing read throws into the `sendRequest` call; only the events wait,
    // until that call has returned.
    const bytes = files.read(url);
    later(() => {
      emit('didReceiveNetworkResponse', [id, 200, {}, url]);
      answerWith(id, bytes, responseType);
      emit('didCompleteNetworkResponse', [id, null, false]);
    });
  }

  const bytesOfBlob = ({ blobId, offset, size }) =>
    blobs.get(blobId).subarray(offset, offset + size);

  return {
    send,
    setOnline: (value) => void (online = value),
    /** Whether a request of the app waits for its answer; the gateway holds some for long. */
    isBusy: () => [...live.values()].some(({ since }) => performance.now() - since < 1500),
    end: () => live.forEach(({ request }) => request.destroy()),
    modules: {
      Networking: {
        sendRequest: requestFromApp,
        abortRequest(id) {
          const { request } = live.get(id) ?? {};
          // Taken out before `destroy`, so an error that follows finds no entry and the app gets
          // no completion for its own abort. An unknown id does nothing.
          live.delete(id);
          request?.destroy();
        },
      },
      BlobModule: { constants: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'app.velm.blobs' } },
      FileReaderModule: {
        readAsText: (blob, encoding) => bytesOfBlob(blob).toString(encoding),
        readAsDataURL: (blob) =>
          `data:${blob.type || 'application/octet-stream'};base64,${bytesOfBlob(blob).toString('base64')}`,
      },
    },
  };
}

function multipart(parts, files) {
  // An empty `string` is still sent as text, because `??` turns to the file on null or undefined
  // alone.
  const written = parts.flatMap(({ headers, string, uri }) => [
    `--${BOUNDARY}\r\n${headers.map((header) => header.join(': ')).join('\r\n')}\r\n\r\n`,
    string ?? files.read(uri),
    '\r\n',
  ]);
  return Buffer.concat([...written, `--${BOUNDARY}--\r\n`].map((part) => Buffer.from(part)));
}
