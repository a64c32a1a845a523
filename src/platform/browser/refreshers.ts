/** The pull-to-refresh controls on screen, so that the device panel can pull the top one. */
interface Refresher {
  element: HTMLElement;
  refresh: () => void;
}

const refreshers: Refresher[] = [];

export function addRefresher(refresher: Refresher): () => void {
  refreshers.push(refresher);
  return () => {
    refreshers.splice(refreshers.indexOf(refresher), 1);
  };
}

/** False when nothing on screen can be refreshed. */
export function pullTopRefresher(): boolean {
  const visible = refreshers.filter(({ element }) => element.offsetParent !== null);
  visible.at(-1)?.refresh();
  return visible.length > 0;
}
