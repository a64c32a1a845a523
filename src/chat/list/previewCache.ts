import { useSyncExternalStore } from 'react';
import { secureStore } from '../../platform/secureStore';
import { unawaited } from '../../core/unawaited';
import { createTaskQueue } from '../../gateway/taskQueue';
import { readSealed } from '../sealedStore';

type Previews = Readonly<Record<string, string>>;

const STORAGE_KEY = 'velm-chat-preview-v1';
const LONGEST = 120;

let previews: Previews = {};
let hydration: Promise<void> | undefined;
const subscribers = new Set<() => void>();
const inTurn = createTaskQueue();
let writeWaits = false;

/** Brings back what earlier runs of the app opened. */
export function hydrateChatPreviewCache(): Promise<void> {
  return (hydration ??= readSealed(STORAGE_KEY, readPreviews)
    .then((stored) => change({ ...stored, ...previews }))
    .catch(() => {}));
}

/** Remembers the newest text of a conversation, for its row in the list. */
export function setChatPreview(conversationId: string, text: string): void {
  const preview = shorten(text);
  if (!preview || previews[conversationId] === preview) return;
  change({ ...previews, [conversationId]: preview });
  if (writeWaits) return;
  writeWaits = true;
  unawaited(() => inTurn(store));
}

async function store() {
  // What was stored before and isn't read yet would be lost.
  await hydrateChatPreviewCache();
  writeWaits = false;
  await secureStore.setItem(STORAGE_KEY, JSON.stringify(previews));
}

export function useChatPreviews(): Previews {
  return useSyncExternalStore(subscribe, () => previews);
}

function subscribe(changed: () => void) {
  subscribers.add(changed);
  return () => void subscribers.delete(changed);
}

function change(next: Previews) {
  previews = next;
  subscribers.forEach((changed) => changed());
}

function readPreviews(text: string): Previews | null {
  try {
    const entries = Object.entries(JSON.parse(text) as Record<string, unknown>);
    return Object.fromEntries(
      entries.flatMap(([id, preview]) =>
        typeof preview === 'string' && preview ? [[id, shorten(preview)]] : [],
      ),
    );
  } catch {
    return null;
  }
}

/** Cut between characters, not within one. */
const shorten = (text: string) => Array.from(text.trim()).slice(0, LONGEST).join('');
