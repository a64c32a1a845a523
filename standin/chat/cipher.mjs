import {
  createCipheriv,
  createDecipheriv,
  createPublicKey,
  generateKeyPairSync,
  hkdfSync,
  randomBytes,
} from 'node:crypto';
import { p256 } from '@noble/curves/nist.js';

const PREFIX = 'e2e1:';
const TAG_BYTES = 16;

/** The keys of a colleague whose phone the stand-in plays. */
export function newKeyPair() {
  const jwk = { format: 'jwk' };
  // Exported within the call: Node 20 may freeze when a fresh key is exported later.
  /** @type {any} */
  const options = { namedCurve: 'P-256', publicKeyEncoding: jwk, privateKeyEncoding: jwk };
  const { publicKey, privateKey } = generateKeyPairSync('ec', options);
  return { publicKeyJwk: publicKey, privateKeyJwk: privateKey };
}

export function isPublicKey(jwk) {
  try {
    // Node refuses a point off the curve.
    const { asymmetricKeyDetails } = createPublicKey({ key: jwk, format: 'jwk' });
    return asymmetricKeyDetails?.namedCurve === 'prime256v1';
  } catch {
    return false;
  }
}

/** `purpose` is "dm" or "group-wrap". */
export function sharedKey(purpose, conversationId, own, theirs) {
  const bytes = (text) => Buffer.from(text, 'base64url');
  const point = Buffer.concat([Buffer.of(4), bytes(theirs.x), bytes(theirs.y)]);
  const secret = p256.getSharedSecret(bytes(own.d), point, true);
  return Buffer.from(hkdfSync('sha256', secret, conversationId, `velm-chat-${purpose}-v1`, 32));
}

export function seal(key, text) {
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', key, nonce);
  const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()]);
  return `${PREFIX}${nonce.toString('base64')}:${sealed.toString('base64')}`;
}

export function open(key, envelope) {
  const [nonce, sealed] = envelope
    .slice(PREFIX.length)
    .split(':')
    .map((part) => Buffer.from(part, 'base64'));
  const decipher = createDecipheriv('aes-256-gcm', key, nonce);
  decipher.setAuthTag(sealed.subarray(-TAG_BYTES));
  return (
    decipher.update(sealed.subarray(0, -TAG_BYTES), undefined, 'utf8') + decipher.final('utf8')
  );
}

export const isSealed = (text) => text.startsWith(PREFIX);
