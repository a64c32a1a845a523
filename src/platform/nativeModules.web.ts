/*
 * Passes on the simulated event subscription and looks modules up in a table of simulated ones.
 */
import { onNativeEvent } from './browser/nativeEvents';
import { simulatedModule } from './browser/modules/table';
import type { NativeModuleTable } from './nativeModuleTypes';

export { onNativeEvent };

export function nativeModule<Name extends keyof NativeModuleTable>(
  name: Name,
): NativeModuleTable[Name] | undefined {
  return simulatedModule(name);
}
