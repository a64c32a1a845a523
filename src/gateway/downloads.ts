import { deleteFile, downloadToCache, readText } from '../platform/files';
import type { Download } from '../platform/fileTypes';
import { currentSession } from './currentSession';
import { RequestFailure } from './failures';
import { serviceUrl } from './service';
import { authorization, handleErr, refreshSession, refusalText } from './transport';
import type { Path } from './url';

interface FileRequest {
  service: string;
  path: Path;
  query?: string;
  /** Name of the new file in the cache directory. */
  fileName: string;
  timeoutMs?: number;
}

/** A name that stays one segment of a path; Persian names stay readable. */
export function cleanFileName(name: string): string {
  return name.replace(/[^A-Za-z0-9_.\-()\u0600-\u06FF]+/g, '_');
}

/** Fetches a file into the cache directory; a refusal fails with the server's own message. */
export async function downloadFile(request: FileRequest): Promise<Download> {
  const session = currentSession();
  const fetchFile = () =>
    downloadToCache({
      url: serviceUrl(request.service, request.path, request.query),
      headers: authorization(),
      fileName: request.fileName,
      timeoutMs: request.timeoutMs,
    }).catch(handleErr);
  let download = await fetchFile();
  // The list that offers the file may have stood on the screen for longer than a token lasts.
  if (download.status === 401 && session.stillMine()) {
    const isRenewed = await refreshSession().then(
      () => true,
      () => false,
    );
    if (isRenewed) download = await fetchFile();
  }
  if (!session.stillMine()) {
    // The next employee of this phone must not come upon it.
    await deleteFile(download.uri).catch(() => {});
    throw new RequestFailure('signedOut', 'session_changed');
  }
  const { status } = download;
  if (status && (status < 200 || status >= 300)) {
    const body = await readText(download.uri).catch(() => '');
    throw new RequestFailure('refused', refusalText(body) || `HTTP ${status}`);
  }
  return download;
}

export function headerOf(download: Download, name: string): string {
  const entry = Object.entries(download.headers).find(([key]) => key.toLowerCase() === name);
  const value = entry?.[1] ?? '';
  return Array.isArray(value) ? (value[0] ?? '') : value;
}

/** The file name that a `Content-Disposition` header announces; empty without one. */
export function announcedFileName(disposition: string): string {
  // Both forms are often sent, and only the extended one can hold a Persian name.
  const extended = /filename\*\s*=\s*UTF-8'[^']*'([^;]*)/i.exec(disposition)?.[1];
  const plain = /filename\s*=\s*(?:"([^"]*)"|([^;]*))/i.exec(disposition);
  return decoded(extended) || decoded(plain?.[1] ?? plain?.[2]);
}

function decoded(name = ''): string {
  const bare = name.replace(/"/g, '');
  try {
    return decodeURIComponent(bare).trim();
  } catch {
    return bare.trim();
  }
}
