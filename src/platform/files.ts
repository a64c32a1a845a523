import ReactNativeBlobUtil from 'react-native-blob-util';

import { plainPath } from './filePath';
import type { Download, DownloadOptions, FilePart } from './fileTypes';
import { abortError, CONNECTION_LOST } from './httpFailures';

const { fs } = ReactNativeBlobUtil;

/** The address of a file in the cache directory, there or not yet. */
export function cacheFileUri(name: string): string {
  return `file://${fs.dirs.CacheDir}/${name}`;
}

export async function writeBase64(uri: string, base64: string): Promise<void> {
  await fs.writeFile(plainPath(uri), base64, 'base64');
}

export async function writeText(uri: string, text: string): Promise<void> {
  await fs.writeFile(plainPath(uri), text, 'utf8');
}

export async function readBase64(uri: string): Promise<string> {
  return fs.readFile(plainPath(uri), 'base64');
}

/** Bytes. */
export async function fileSize(uri: string): Promise<number> {
  return Number((await fs.stat(plainPath(uri))).size);
}

export async function readText(uri: string): Promise<string> {
  return fs.readFile(plainPath(uri), 'utf8');
}

export async function readBlob(uri: string): Promise<Blob> {
  return (await fetch(uri)).blob();
}

/** Deletes the file; a missing one is no error. */
export async function deleteFile(uri: string): Promise<void> {
  const path = plainPath(uri);
  if (await fs.exists(path)) await fs.unlink(path);
}

/** An address that an image or a player can show. */
export async function displayUri(uri: string): Promise<string> {
  return uri;
}

export async function appendFile(form: FormData, field: string, file: FilePart): Promise<void> {
  // The toolkit streams the file itself when a part has this form.
  const part: unknown = { uri: file.uri, type: file.type, name: file.name };
  form.append(field, part as Blob);
}

/** Writes the answer straight into a new cache file. */
export async function downloadToCache(options: DownloadOptions): Promise<Download> {
  const { url, headers, fileName, timeoutMs } = options;
  const uri = cacheFileUri(fileName);
  const download = ReactNativeBlobUtil.config({ path: plainPath(uri) }).fetch('GET', url, headers);
  let isLate = false;
  const cancel = () => {
    isLate = true;
    void download.cancel();
  };
  // The library's own time-out covers the connecting alone.
  const timer = timeoutMs && setTimeout(cancel, timeoutMs);
  try {
    const info = (await download).info();
    return { uri, status: info.status, headers: info.headers };
  } catch {
    // The library hands on what the system says, in English.
    throw isLate ? abortError() : new Error(CONNECTION_LOST);
  } finally {
    if (timer) clearTimeout(timer);
  }
}
