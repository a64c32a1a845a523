const KEY_ADDRESS = '/update-key';

/**
 * The public key that update bundles are signed for. The page's server makes the pair when it
 * starts; another key can be set in the page's configuration.
 */
export async function updateKey(): Promise<CryptoKey> {
  const spki = window.velmConfig?.updatePublicKey ?? (await servedKey());
  const bytes = Uint8Array.from(atob(spki), (char) => char.charCodeAt(0));
  const algorithm = { name: 'ECDSA', namedCurve: 'P-256' };
  return crypto.subtle.importKey('spki', bytes, algorithm, false, ['verify']);
}

async function servedKey(): Promise<string> {
  const answer = await fetch(KEY_ADDRESS);
  if (!answer.ok) throw new Error('ota_key_missing');
  return (await answer.text()).trim();
}
