/** Who hears the system's back button: dialogs and handlers, the newest first. */
const handlers: (() => boolean)[] = [];
let leaveApp = () => {};

export function addBackHandler(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const at = handlers.lastIndexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

export function pressBack(): void {
  for (const handler of [...handlers].reverse()) if (handler()) return;
  leaveApp();
}

/** What a press does that nobody took: on a phone the app goes to the background. */
export function onUnhandledBack(leave: () => void): void {
  leaveApp = leave;
}
