import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { NativeEvents, NativeModuleTable } from './nativeModuleTypes';

/** The app's own Android module of that name; absent in a shell that lacks it. */
export function nativeModule<Name extends keyof NativeModuleTable>(
  name: Name,
): NativeModuleTable[Name] | undefined {
  return (NativeModules[name] as NativeModuleTable[Name] | null | undefined) ?? undefined;
}

export function onNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  handler: (event: NativeEvents[Name]) => void,
): () => void {
  const subscription = DeviceEventEmitter.addListener(name, handler);
  return () => subscription.remove();
}
