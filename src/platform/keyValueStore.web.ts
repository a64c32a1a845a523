import type { KeyValueStore } from './storeTypes';

// localStorage under exactly the app's own keys, so that a state can be seeded and read from outside.
export const keyValueStore: KeyValueStore = {
  async getItem(key) {
    return localStorage.getItem(key);
  },
  async setItem(key, value) {
    localStorage.setItem(key, value);
  },
  async removeItem(key) {
    localStorage.removeItem(key);
  },
  async getMany(keys) {
    return Object.fromEntries(keys.map((key) => [key, localStorage.getItem(key)]));
  },
  async setMany(entries) {
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  },
  async removeMany(keys) {
    for (const key of keys) localStorage.removeItem(key);
  },
  async getAllKeys() {
    return Object.keys(localStorage);
  },
};
