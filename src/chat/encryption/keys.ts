import { p256 } from '@noble/curves/nist.js';
import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import type { PublicKeyJwk } from '../../gateway/endpoints/messaging';
import { fromB64Url, toB64Url, utf8Encode } from './codecs';

export interface PrivateKeyJwk extends PublicKeyJwk {
  d: string;
}

const COORDINATE_BYTES = 32;
/** With its padding. */
const LONGEST_TEXT = 44;
const KEY_BYTES = 32;
const UNCOMPRESSED = 4;

// The curve's table pays off after many keys, and a phone makes one: it would freeze the first chat.
p256.Point.BASE.precompute(1);

export const randomPrivateKey = (): Uint8Array => p256.utils.randomSecretKey();

export function privateKeyToJwk(privateKey: Uint8Array): PrivateKeyJwk {
  if (!p256.utils.isValidSecretKey(privateKey)) throw new Error('Invalid private key');
  const point = p256.getPublicKey(privateKey, false);
  return {
    kty: 'EC',
    crv: 'P-256',
    d: toB64Url(privateKey),
    x: toB64Url(point.slice(1, 1 + COORDINATE_BYTES)),
    y: toB64Url(point.slice(1 + COORDINATE_BYTES)),
  };
}

export function jwkToPrivateKey({ d }: Partial<PrivateKeyJwk>): Uint8Array {
  const privateKey = bytesOf(d);
  if (!privateKey || !p256.utils.isValidSecretKey(privateKey)) {
    throw new Error('Invalid private key');
  }
  return privateKey;
}

export function isValidPublicKeyJwk(
  jwk: Partial<PublicKeyJwk> | null | undefined,
): jwk is PublicKeyJwk {
  return (
    jwk?.kty === 'EC' && jwk.crv === 'P-256' && Boolean(coordinate(jwk.x) && coordinate(jwk.y))
  );
}

/** The key both members of a direct conversation arrive at. */
export const deriveDmChatKey = (
  conversationId: string,
  theirs: PublicKeyJwk,
  own: PrivateKeyJwk,
): Uint8Array => deriveAesKey('velm-chat-dm-v1', conversationId, theirs, own);

/** The key that a group's creator shares with one member, for handing over the group's key. */
export const deriveGroupWrapKey = (
  conversationId: string,
  theirs: PublicKeyJwk,
  own: PrivateKeyJwk,
): Uint8Array => deriveAesKey('velm-chat-group-wrap-v1', conversationId, theirs, own);

function deriveAesKey(
  purpose: string,
  conversationId: string,
  theirs: PublicKeyJwk,
  own: PrivateKeyJwk,
): Uint8Array {
  const shared = sharedPoint(theirs, own);
  return hkdf(sha256, shared, utf8Encode(conversationId), utf8Encode(purpose), KEY_BYTES);
}

/** By both keys: no other sum of the chat keeps a phone busy for so long. */
const sharedPoints = new Map<string, Uint8Array>();

/** The whole point counts, in its compressed form: not its first coordinate alone. */
function sharedPoint(theirs: PublicKeyJwk, own: PrivateKeyJwk): Uint8Array {
  const pair = [own.d, theirs.x, theirs.y].join();
  const known = sharedPoints.get(pair);
  if (known) return known;
  const point = p256.getSharedSecret(jwkToPrivateKey(own), publicKeyBytes(theirs), true);
  sharedPoints.set(pair, point);
  return point;
}

function publicKeyBytes({ x, y }: PublicKeyJwk): Uint8Array {
  const [first, second] = [coordinate(x), coordinate(y)];
  if (!first || !second) throw new Error('Invalid public key');
  return Uint8Array.of(UNCOMPRESSED, ...first, ...second);
}

function coordinate(text: unknown): Uint8Array | undefined {
  const bytes = bytesOf(text);
  return bytes?.length === COORDINATE_BYTES ? bytes : undefined;
}

function bytesOf(text: unknown): Uint8Array | undefined {
  // A coordinate of megabytes would stop the app while it is decoded.
  if (typeof text !== 'string' || text.length > LONGEST_TEXT) return undefined;
  try {
    return fromB64Url(text);
  } catch {
    return undefined;
  }
}
