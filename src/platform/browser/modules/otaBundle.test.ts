/*
 * Runs the update download against a faked server with real Web Crypto keys and signatures. Four
 * wrong pairs of digest and signature must be refused and leave the installed version alone; then
 * the right pair installs version 7.
 */
import { otaBundle } from './otaBundle';

const ALGORITHM = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
const BUNDLE = new TextEncoder().encode('the next version');

const toBase64 = (bytes: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(bytes)));
const digestOf = async (bytes: Uint8Array<ArrayBuffer>) =>
  Buffer.from(await crypto.subtle.digest('SHA-256', bytes)).toString('hex');

test('a bundle is installed only with its digest and a signature of the right key', async () => {
  const makeKeys = () => crypto.subtle.generateKey(ALGORITHM, true, ['sign', 'verify']);
  const [ours, foreign] = await Promise.all([makeKeys(), makeKeys()]);
  const spki = toBase64(await crypto.subtle.exportKey('spki', ours.publicKey));
  const signed = async (keys: CryptoKeyPair, bytes: Uint8Array<ArrayBuffer>, version = 7) => {
    // The signed content is the version, a line break and then the bundle, the same layout that
    // the module rebuilds to verify it.
    const content = Buffer.concat([Buffer.from(`${version}\n`), bytes]);
    return toBase64(await crypto.subtle.sign(ALGORITHM, keys.privateKey, content));
  };

  // One fake answers both requests: the key is read as JSON, the bundle as bytes.
  global.fetch = jest.fn(async (address: string) => ({
    ok: true,
    json: async () => ({ algorithm: ALGORITHM, spki }),
    arrayBuffer: async () => (address.startsWith('/_standin') ? null : BUNDLE.buffer),
  })) as never;

  const digest = await digestOf(BUNDLE);
  const other = new TextEncoder().encode('another version');
  // Each row has one fault, in order: the digest, the key, the signed bytes and the signed
  // version, 6 instead of 7.
  const refused = [
    [await digestOf(other), await signed(ours, BUNDLE)],
    [digest, await signed(foreign, BUNDLE)],
    [digest, await signed(ours, other)],
    [digest, await signed(ours, BUNDLE, 6)],
  ] as const;
  const apply = (sha256: string, signature: string) =>
    otaBundle.downloadAndApply('https://velm.example/bundle', 7, sha256, signature);

  for (const [sha256, signature] of refused) {
    await expect(apply(sha256, signature)).rejects.toThrow(/ota_/);
    // Still 0, the value when nothing is stored, so the refused bundle left no version behind.
    expect(otaBundle.jsVersion).toBe(0);
  }
  await apply(digest, await signed(ours, BUNDLE));
  expect(otaBundle.jsVersion).toBe(7);
});
