/*
 * Passes native events by name from emitNativeEvent to the handlers registered with onNativeEvent,
 * synchronously and in the order they were added.
 */
import type { NativeEvents } from '../nativeModuleTypes';

type Handler = (event: never) => void;

const handlers = new Map<keyof NativeEvents, Set<Handler>>();

export function onNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  handler: (event: NativeEvents[Name]) => void,
): () => void {
  const own = handlers.get(name) ?? new Set();
  handlers.set(name, own);
  // A handler given twice hears twice, as on the phone.
  const entry: Handler = (event) => handler(event);
  own.add(entry);
  return () => own.delete(entry);
}

export function emitNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  event: NativeEvents[Name],
): void {
  // Walks a copy, so handlers added or removed during the event don't alter this round.
  for (const handler of [...(handlers.get(name) ?? [])]) handler(event as never);
}
