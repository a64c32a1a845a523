import { api } from '../../gateway/api';
import { beginSession } from '../../gateway/currentSession';
import { secureStore } from '../../platform/secureStore';
import { ensureChatIdentity } from './identity';
import { KEYS } from './vectorsFixture';

const KEY = 'velm-chat-identity-v1';
const { sara } = KEYS;
const kept = JSON.stringify({ publicKeyJwk: { ...sara, d: undefined }, privateKeyJwk: sara });

const publish = jest.spyOn(api, 'messagingPutCryptoIdentity');
const published = () => publish.mock.calls.map(([{ x }]) => x);

beforeEach(() => {
  localStorage.clear();
  publish.mockReset().mockResolvedValue({});
});

test('first uses at once end with one key pair, published for each employee', async () => {
  const first = [ensureChatIdentity(), ensureChatIdentity()];
  beginSession();
  const [a, b, next] = await Promise.all([...first, ensureChatIdentity()]);
  expect(new Set([a, b, next].map((one) => one?.publicKeyJwk.x)).size).toBe(1);
  expect(published()).toEqual([next?.publicKeyJwk.x, next?.publicKeyJwk.x]);
  expect(publish.mock.calls[0]?.[0]).not.toHaveProperty('d');
  expect(localStorage.getItem(KEY)).not.toContain(a?.privateKeyJwk.d);
});

test('a key pair left open on the phone is sealed and goes on serving', async () => {
  localStorage.setItem(KEY, kept);
  expect((await ensureChatIdentity()).publicKeyJwk.x).toBe(sara.x);
  expect(localStorage.getItem(KEY)).not.toContain(sara.d);
  expect((await ensureChatIdentity()).publicKeyJwk.x).toBe(sara.x);
});

test('a key store that stumbles once costs nobody the key', async () => {
  await secureStore.setItem(KEY, kept);
  jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('busy'));
  expect((await ensureChatIdentity()).publicKeyJwk.x).toBe(sara.x);
});

test('a refused key is replaced once, and kept when only the connection failed', async () => {
  await secureStore.setItem(KEY, kept);
  publish.mockRejectedValueOnce(new Error('Network request failed'));
  await expect(ensureChatIdentity()).rejects.toThrow('Network');
  publish.mockRejectedValue(new Error('INVALID PUBLIC KEY'));
  await expect(ensureChatIdentity()).rejects.toThrow('INVALID');
  expect(published().map((x) => x === sara.x)).toEqual([true, true, false]);
});
