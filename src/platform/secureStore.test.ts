/*
 * Checks the encrypted store through its public methods and by looking at and altering what it
 * leaves in localStorage.
 */
import { secureStore } from './secureStore';

test('only ciphertext lies under the named key, bound to that key', async () => {
  // Writing both at once also covers two first uses that must settle on one key.
  await Promise.all([
    secureStore.setItem('velmAuthToken', 'راز-1'),
    secureStore.setItem('velmRefreshToken', 'secret-2'),
  ]);
  expect(await secureStore.getItem('velmAuthToken')).toBe('راز-1');
  expect(await secureStore.getItem('velmRefreshToken')).toBe('secret-2');

  const stored = localStorage.getItem('velmRefreshToken') ?? '';
  expect(atob(stored)).not.toContain('secret-2');
  localStorage.setItem('velmAuthToken', stored);
  expect(await secureStore.getItem('velmAuthToken')).toBeNull();

  await secureStore.removeItem('velmRefreshToken');
  expect(localStorage.getItem('velmRefreshToken')).toBeNull();
});
