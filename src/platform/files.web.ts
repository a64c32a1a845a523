import { browserTable } from './browserDatabase';
import type { Download, DownloadOptions, FilePart } from './fileTypes';
import { requestUrl } from './requestUrl';

// Bytes, not Blobs: every browser and the tests can store them.
interface StoredFile {
  bytes: ArrayBuffer;
  type: string;
}

const files = browserTable<StoredFile>('velm-files');
/**
 * From a file's address to the object address made for it; it lives only as long as the page,
 * unlike the table.
 */
const displayed = new Map<string, string>();

const isVirtual = (uri: string) => uri.startsWith('file://');

export function cacheFileUri(name: string): string {
  return `file:///cache/${name}`;
}

function readWith<T>(read: (reader: FileReader) => void): Promise<T> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as T);
    reader.onerror = () => reject(reader.error);
    read(reader);
  });
}

/** Browser only: the file as a `data:` address. */
export function dataAddress(blob: Blob): Promise<string> {
  return readWith((reader) => reader.readAsDataURL(blob));
}

/** Browser only: what the camera, the recorder and the file chooser write with. */
export async function writeBlob(uri: string, blob: Blob): Promise<void> {
  const bytes = await readWith<ArrayBuffer>((reader) => reader.readAsArrayBuffer(blob));
  await files.set(uri, { bytes, type: blob.type });
  // After the store, so that the next displayUri makes its address from the new bytes.
  forgetDisplayed(uri);
}

export async function writeBase64(uri: string, base64: string): Promise<void> {
  // atob gives one character for each byte, so the character codes are the bytes.
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  await files.set(uri, { bytes: bytes.buffer, type: '' });
  forgetDisplayed(uri);
}

export async function writeText(uri: string, text: string): Promise<void> {
  await writeBlob(uri, new Blob([text]));
}

export async function readBase64(uri: string): Promise<string> {
  const address = await dataAddress(await readBlob(uri));
  // Cuts off the head of the data address: "data:image/png;base64,AAEC" leaves "AAEC".
  return address.slice(address.indexOf(',') + 1);
}

export async function readBlob(uri: string): Promise<Blob> {
  if (!isVirtual(uri)) return (await fetch(uri)).blob();
  const file = await files.get(uri);
  // fileSize, readText, readBase64 and appendFile reject with this too, as they all read through
  // here.
  if (!file) throw new Error(`No such file: ${uri}`);
  return new Blob([file.bytes], { type: file.type });
}

export async function fileSize(uri: string): Promise<number> {
  return (await readBlob(uri)).size;
}

export async function readText(uri: string): Promise<string> {
  const blob = await readBlob(uri);
  return readWith<string>((reader) => reader.readAsText(blob));
}

export async function deleteFile(uri: string): Promise<void> {
  await files.remove(uri);
  forgetDisplayed(uri);
}

function forgetDisplayed(uri: string): void {
  const address = displayed.get(uri);
  if (!address) return;
  // Until it is revoked, an object address keeps its Blob in memory.
  URL.revokeObjectURL(address);
  displayed.delete(uri);
}

export async function displayUri(uri: string): Promise<string> {
  if (!isVirtual(uri)) return uri;
  const known = displayed.get(uri);
  if (known) return known;
  const blob = await readBlob(uri);
  // Looked up again because another call may have made an address during the read; overwriting
  // that one would leave it unrevoked.
  const address = displayed.get(uri) ?? URL.createObjectURL(blob);
  displayed.set(uri, address);
  return address;
}

export async function appendFile(form: FormData, field: string, file: FilePart): Promise<void> {
  const blob = await readBlob(file.uri);
  // The part's own name and type count here, as a file written from Base64 is stored without a
  // type.
  form.append(field, new File([blob], file.name, { type: file.type }));
}

export async function downloadToCache(options: DownloadOptions): Promise<Download> {
  const { url, headers, fileName, timeoutMs } = options;
  const controller = new AbortController();
  // Runs until the body is stored, not just until the headers come; without timeoutMs there is no
  // timer.
  const timer = timeoutMs && setTimeout(() => controller.abort(), timeoutMs);
  try {
    const answer = await fetch(requestUrl(url), { headers, signal: controller.signal });
    const uri = cacheFileUri(fileName);
    await writeBlob(uri, await answer.blob());
    return { uri, status: answer.status, headers: Object.fromEntries(answer.headers) };
  } catch (error) {
    // fetch reports a lost connection as a TypeError, while a time-out arrives as an AbortError
    // and passes unchanged.
    throw error instanceof TypeError ? new Error('Network request failed') : error;
  } finally {
    if (timer) clearTimeout(timer);
  }
}
