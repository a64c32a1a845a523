/*
 * Downloads an update bundle, checks it and notes its version in localStorage. The address must
 * use https; then the digest and the signature are compared, and the version is written only after
 * both have passed.
 */
import type { OtaBundleModule } from '../../nativeModuleTypes';
import { requestUrl } from '../../requestUrl';
import { fetchUpdateKey, type UpdateKey } from './updateKey';

const VERSION_KEY = 'simulated-bundle-version';

/**
 * Padding keeps two digits for each byte: 10 becomes '0a', as in a written digest.
 */
const toHex = (bytes: ArrayBuffer) =>
  Array.from(new Uint8Array(bytes), (byte) => byte.toString(16).padStart(2, '0')).join('');

/** Fails unless the bundle has this digest and was signed, as this version, with the organisation's key. */
async function verifyBundle(
  bundle: ArrayBuffer,
  version: number,
  sha256: string,
  signature: string,
  { key, algorithm }: UpdateKey,
): Promise<void> {
  const digest = toHex(await crypto.subtle.digest('SHA-256', bundle));
  if (digest !== sha256.trim().toLowerCase()) throw new Error('ota_digest_mismatch');
  const signed = Uint8Array.from(atob(signature), (char) => char.charCodeAt(0));
  // The version is part of the signed content, so a signature made for version 6 fails when 7 is
  // asked for.
  const head = new TextEncoder().encode(`${version}\n`);
  const content = new Uint8Array(head.length + bundle.byteLength);
  content.set(head);
  content.set(new Uint8Array(bundle), head.length);
  if (!(await crypto.subtle.verify(algorithm, key, signed, content))) {
    throw new Error('ota_signature_invalid');
  }
}

/** The browser keeps running the bundle it was served; only the installed version is kept. */
export const otaBundle: OtaBundleModule = {
  get jsVersion() {
    // A missing entry gives 0, and text that is no number gives NaN, which also becomes 0.
    return Number(localStorage.getItem(VERSION_KEY)) || 0;
  },
  async downloadAndApply(url, version, sha256, signature) {
    if (!url.startsWith('https://')) throw new Error('ota_https_required');
    const answer = await fetch(requestUrl(url));
    if (!answer.ok) throw new Error(`ota_download_http_${answer.status}`);
    await verifyBundle(
      await answer.arrayBuffer(),
      version,
      sha256,
      signature,
      await fetchUpdateKey(),
    );
    localStorage.setItem(VERSION_KEY, String(version));
  },
  async restartApp() {
    window.location.reload();
  },
};
