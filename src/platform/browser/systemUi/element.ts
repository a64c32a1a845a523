/*
 * Builds the DOM nodes for the phone's dialogs, pages and panel from a tag, a property object and
 * children. The type of a property's value decides whether it becomes a listener or an attribute,
 * and strings pass through `isolatedParts` so that pieces with a direction of their own are
 * wrapped.
 */
import { isolatedParts, type Part } from '../isolatedParts';

type Child = Node | string | null | undefined | false;
type Properties = Record<string, unknown>;

/**
 * A DOM element. `on…` properties become listeners, `class`, `role`, `aria-…` and the like
 * attributes. Texts only ever become text nodes.
 */
export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Properties = {},
  ...children: Child[]
): HTMLElementTagNameMap[Tag] {
  const node = document.createElement(tag);
  for (const [name, value] of Object.entries(properties)) {
    // Callers can pass conditions directly, such as `open: startsOpen`: false leaves the attribute
    // out and true sets it empty. Zero and empty text are still written.
    if (value === undefined || value === null || value === false) continue;
    if (typeof value === 'function') {
      // Cuts off "on", so `onclick` listens for "click". A function under a name without that
      // prefix would lose its first two letters.
      node.addEventListener(name.slice(2).toLowerCase(), value as EventListener);
    } else node.setAttribute(name, value === true ? '' : String(value));
  }
  for (const child of children) {
    if (typeof child === 'string') node.append(...isolatedParts(child).map(drawPart));
    else if (child) node.append(child);
  }
  return node;
}

function drawPart({ text, dir }: Part): Node | string {
  // A `bdi` keeps the direction of its text from reordering what stands around it.
  if (!dir) return text;
  const part = document.createElement('bdi');
  part.dir = dir;
  part.textContent = text;
  return part;
}
