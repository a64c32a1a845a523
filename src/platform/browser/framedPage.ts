interface PageSettings {
  /** What the page's relative links start from. */
  address?: string;
  hasBridge: boolean;
  /** The first entries of its `localStorage`; null for a page that has none. */
  storage: (readonly [key: string, text: string | null])[] | null;
}

/** What the page's frame reports to the app. */
export type PageReport =
  | { kind: 'load' }
  | { kind: 'width'; width: number }
  | { kind: 'message'; text: string }
  | { kind: 'keep'; key: string; text: string };

const PHONE_SIDE = `({ hasBridge, storage }) => {
  const report = (message) => parent.postMessage(message, '*');
  if (hasBridge) {
    window.ReactNativeWebView = {
      postMessage: (text) => report({ kind: 'message', text: String(text) }),
    };
  }
  if (storage) {
    const texts = new Map(storage);
    const localStorage = {
      getItem: (key) => texts.get(String(key)) ?? null,
      setItem(key, text) {
        texts.set(String(key), String(text));
        report({ kind: 'keep', key: String(key), text: String(text) });
      },
      removeItem: (key) => void texts.delete(String(key)),
    };
    Object.defineProperty(window, 'localStorage', { value: localStorage });
  }
  addEventListener('message', ({ source, data }) => {
    if (source !== parent || !data.run) return;
    // On the phone such a script passes whatever the page's own policy refuses.
    const script = document.createElement('script');
    script.nonce = document.querySelector('script[nonce]')?.nonce ?? '';
    script.textContent = data.run;
    document.documentElement.append(script);
    script.remove();
  });
  addEventListener('load', () => {
    report({ kind: 'load' });
    // Only a page on screen is laid out.
    requestAnimationFrame(() =>
      report({ kind: 'width', width: document.documentElement.scrollWidth }),
    );
  });
  document.currentScript.remove();
}`;

/** The page with the phone's side in front of it, as the frame's own document. */
export function framedPage(page: string, { address, ...settings }: PageSettings): string {
  const base = document.createElement('base');
  base.href = address ?? 'https://page.invalid/';
  // A frame without windows of its own leaves such links alone.
  base.target = '_blank';
  const values = JSON.stringify(settings).replace(/</g, '\\u003c');
  const start = /^\s*(<!doctype[^>]*>)?/i.exec(page)?.[0] ?? '';
  return `${start}${base.outerHTML}<script>(${PHONE_SIDE})(${values})</script>${page.slice(start.length)}`;
}
