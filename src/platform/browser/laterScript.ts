const ADDRESS = '/later.js';
const LATEST_FETCH_MS = 1500;

type Bundler = { __registerSegment?: (segment: number, define: () => void) => void };

/**
 * The bundle's second part holds the code that the first screen doesn't need. It is fetched right
 * after that screen; code that is needed before it has come waits for it.
 */
export function fetchLaterScript(): void {
  (globalThis as Bundler).__registerSegment?.(0, () => {
    const request = new XMLHttpRequest();
    request.open('GET', ADDRESS, false);
    request.send();
    // Run in the page's own scope, as a script element would.
    const run = eval;
    run(request.responseText);
  });
  requestIdleCallback(
    () => {
      const script = document.createElement('script');
      script.src = ADDRESS;
      document.head.append(script);
    },
    { timeout: LATEST_FETCH_MS },
  );
}
