import { failureMessage } from '../../core/failureText';
import { api } from '../../gateway/api';
import { currentSession, type Session } from '../../gateway/currentSession';
import type { PublicKeyJwk } from '../../gateway/endpoints/messaging';
import { createTaskQueue } from '../../gateway/taskQueue';
import { secureStore } from '../../platform/secureStore';
import { readSealed } from '../sealedStore';
import {
  isValidPublicKeyJwk,
  jwkToPrivateKey,
  privateKeyToJwk,
  randomPrivateKey,
  type PrivateKeyJwk,
} from './keys';

/** This phone's key pair; the private half never leaves it. */
export interface ChatIdentity {
  publicKeyJwk: PublicKeyJwk;
  privateKeyJwk: PrivateKeyJwk;
}

const STORAGE_KEY = 'velm-chat-identity-v1';

// Two first uses must end up with the same key pair, whoever is signed in.
const inTurn = createTaskQueue();

let running: { session: Session; identity: Promise<ChatIdentity> } | undefined;

/** The phone's key pair, made at its first need and published for whoever is signed in. */
export function ensureChatIdentity(): Promise<ChatIdentity> {
  if (running?.session.stillMine()) return running.identity;
  const begun = { session: currentSession(), identity: inTurn(publishIdentity) };
  running = begun;
  const release = () => {
    if (running === begun) running = undefined;
  };
  begun.identity.then(release, release);
  return begun.identity;
}

async function publishIdentity(): Promise<ChatIdentity> {
  const identity =
    (await readSealed(STORAGE_KEY, readIdentity)) ?? (await createAndStoreIdentity());
  try {
    await api.messagingPutCryptoIdentity(identity.publicKeyJwk);
    return identity;
  } catch (failure) {
    if (!/invalid public key/i.test(failureMessage(failure))) throw failure;
    const fresh = await createAndStoreIdentity();
    await api.messagingPutCryptoIdentity(fresh.publicKeyJwk);
    return fresh;
  }
}

async function createAndStoreIdentity(): Promise<ChatIdentity> {
  const privateKeyJwk = privateKeyToJwk(randomPrivateKey());
  const identity = { publicKeyJwk: publicHalf(privateKeyJwk), privateKeyJwk };
  await secureStore.setItem(STORAGE_KEY, JSON.stringify(identity));
  return identity;
}

/** Null for what is no key pair that could still open anything. */
function readIdentity(text: string): ChatIdentity | null {
  try {
    const stored = JSON.parse(text) as Partial<ChatIdentity> | null;
    if (!stored?.publicKeyJwk || !stored.privateKeyJwk) return null;
    jwkToPrivateKey(stored.privateKeyJwk);
    const publicKeyJwk = publicHalf({ ...stored.privateKeyJwk, ...stored.publicKeyJwk });
    if (!isValidPublicKeyJwk(publicKeyJwk)) return null;
    return { publicKeyJwk, privateKeyJwk: stored.privateKeyJwk };
  } catch {
    return null;
  }
}

/** In the order of fields that the gateway knows. */
const publicHalf = ({ x, y }: PublicKeyJwk): PublicKeyJwk => ({ kty: 'EC', crv: 'P-256', x, y });
