/*
 * Opens the app's lasting key-value storage under the name `velm`.
 */
import { createAsyncStorage } from '@react-native-async-storage/async-storage';

import type { KeyValueStore } from './storeTypes';

export const keyValueStore: KeyValueStore = createAsyncStorage('velm');
