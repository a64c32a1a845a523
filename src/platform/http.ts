import { onConnectionLost } from './connection';
import { appendFile } from './files';
import type { FilePart } from './fileTypes';
import { abortError, CONNECTION_LOST } from './httpFailures';
import { requestUrl } from './requestUrl';

export interface MultipartPart {
  name: string;
  value: string | FilePart;
}

export interface HttpOptions {
  method?: string;
  headers?: Record<string, string>;
  /** A text, or the parts of a multipart form. */
  body?: string | readonly MultipartPart[];
  timeoutMs?: number;
  signal?: AbortSignal;
  onUploadProgress?: (sentBytes: number, totalBytes: number) => void;
  /**
   * Called with the whole text so far each time more of the answer arrives; what it throws ends
   * the request.
   */
  onText?: (textSoFar: string) => void;
}

export interface HttpAnswer {
  ok: boolean;
  status: number;
  /** Missing where the phone's HTTP client reports none. */
  statusText?: string;
  text: string;
  header: (name: string) => string | null;
}

async function toSendable(body: HttpOptions['body']): Promise<string | FormData | undefined> {
  if (body === undefined || typeof body === 'string') return body;
  const form = new FormData();
  for (const { name, value } of body) {
    if (typeof value === 'string') form.append(name, value);
    else await appendFile(form, name, value);
  }
  return form;
}

/**
 * Sends a request and gives its answer, whatever the status. A lost or refused connection fails
 * with "Network request failed", a cancellation or time-out with an `AbortError`.
 */
export function httpRequest(url: string, options: HttpOptions = {}): Promise<HttpAnswer> {
  const { method = 'GET', headers = {}, timeoutMs, signal, onUploadProgress, onText } = options;

  return new Promise((resolve, reject) => {
    if (signal?.aborted) return reject(abortError());
    const xhr = new XMLHttpRequest();
    let settled = false;

    const settle = (finish: () => void) => {
      if (settled) return;
      settled = true;
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
      stopWatching();
      finish();
    };
    const fail = (error: unknown) => settle(() => reject(error));
    const cancel = () => {
      fail(abortError());
      xhr.abort();
    };
    const timer = timeoutMs === undefined ? undefined : setTimeout(cancel, timeoutMs);
    signal?.addEventListener('abort', cancel);
    const stopWatching = onConnectionLost(() => {
      fail(new Error(CONNECTION_LOST));
      xhr.abort();
    });

    if (onUploadProgress) {
      xhr.upload.addEventListener('progress', (event) => {
        if (settled || !event.lengthComputable || event.total <= 0) return;
        onUploadProgress(event.loaded, event.total);
      });
    }
    if (onText) {
      xhr.addEventListener('progress', () => {
        if (settled) return;
        try {
          onText(xhr.responseText);
        } catch (error) {
          fail(error);
          xhr.abort();
        }
      });
    }
    xhr.addEventListener('error', () => fail(new Error(CONNECTION_LOST)));
    xhr.addEventListener('timeout', () => fail(new Error(CONNECTION_LOST)));
    xhr.addEventListener('abort', () => fail(abortError()));
    xhr.addEventListener('load', () => {
      const { status, statusText, responseText } = xhr;
      settle(() =>
        resolve({
          ok: status >= 200 && status < 300,
          status,
          statusText,
          text: responseText,
          header: (name) => xhr.getResponseHeader(name),
        }),
      );
    });

    toSendable(options.body)
      .then((body) => {
        if (settled) return;
        xhr.open(method, requestUrl(url));
        for (const [name, value] of Object.entries(headers)) {
          try {
            xhr.setRequestHeader(name, value);
          } catch {
            // A header that the client refuses is left out rather than losing the request.
          }
        }
        xhr.send(body);
      })
      .catch(fail);
  });
}
