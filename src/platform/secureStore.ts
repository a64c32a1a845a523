import {
  getGenericPassword,
  resetGenericPassword,
  setGenericPassword,
  STORAGE_TYPE,
} from 'react-native-keychain';

import type { SecureStore } from './storeTypes';

export const secureStore: SecureStore = {
  async getItem(key) {
    const entry = await getGenericPassword({ service: key });
    return entry ? entry.password : null;
  },
  async setItem(key, value) {
    // The keychain refuses an empty text.
    if (!value) return secureStore.removeItem(key);
    // Without this type the library may ask for a fingerprint at every read.
    await setGenericPassword(key, value, {
      service: key,
      storage: STORAGE_TYPE.AES_GCM_NO_AUTH,
    });
  },
  async removeItem(key) {
    await resetGenericPassword({ service: key });
  },
};
