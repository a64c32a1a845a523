const added = new Set<string>();

/** Puts a stylesheet into the page once. */
export function addStyles(name: string, css: string): void {
  if (added.has(name)) return;
  added.add(name);
  const style = document.createElement('style');
  style.dataset.part = name;
  style.textContent = css;
  document.head.append(style);
}
