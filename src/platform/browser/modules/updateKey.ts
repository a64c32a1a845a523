interface ServedKey {
  algorithm: { name: string; namedCurve: string; hash: string };
  spki: string;
}

export interface UpdateKey {
  key: CryptoKey;
  algorithm: ServedKey['algorithm'];
}

/** The public key that update bundles are signed for; the page's server makes a pair at each start. */
export async function fetchUpdateKey(): Promise<UpdateKey> {
  const answer = await fetch('/_standin/update-key');
  if (!answer.ok) throw new Error('ota_key_missing');
  const { algorithm, spki } = (await answer.json()) as ServedKey;
  const bytes = Uint8Array.from(atob(spki), (char) => char.charCodeAt(0));
  const key = await crypto.subtle.importKey('spki', bytes, algorithm, false, ['verify']);
  return { key, algorithm };
}
