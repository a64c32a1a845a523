/*
 * Gives tests an IndexedDB and, where none exists, a silent ResizeObserver.
 */
import 'fake-indexeddb/auto';

const globals = globalThis as Record<string, unknown>;
globals.__DEV__ = false;
globals.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
