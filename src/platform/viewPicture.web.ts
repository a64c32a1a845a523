/*
 * Turns a view into a Base64 PNG. The element is copied with its computed styles, serialised,
 * drawn as a picture and then painted on a canvas at the screen's pixel density.
 */
import type { View } from 'react-native';
import { drawMarkup } from './browser/drawMarkup';
import { record } from './browser/modules/nativeLog';
import { canvasOf } from './images';

export async function viewPicture(view: View): Promise<string> {
  const element = view as unknown as HTMLElement;
  const { offsetWidth: width, offsetHeight: height } = element;
  record('ViewShot', 'captureRef', [{ width, height }]);
  const markup = new XMLSerializer().serializeToString(copyWithStyles(element));
  const picture = await drawMarkup(markup, width, height);
  const scale = window.devicePixelRatio;
  // A view of 300 by 200 at a ratio of 2 gives a canvas of 600 by 400.
  const { canvas, context } = canvasOf(width * scale, height * scale);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  // Callers get bare Base64, so the data URL's prefix goes, up to and including the comma.
  return canvas.toDataURL('image/png').replace(/^.*,/, '');
}

/** The page's stylesheets don't reach into the picture. */
function copyWithStyles(node: Element): Element {
  // The clone is shallow because each child element needs its own styles written in by the
  // recursion below.
  const copy = node.cloneNode(false) as HTMLElement | SVGElement;
  // Computed styles are empty for an element outside the document, so the view must be mounted.
  const styles = getComputedStyle(node);
  for (const name of styles) copy.style.setProperty(name, styles.getPropertyValue(name));
  for (const child of node.childNodes)
    copy.append(child instanceof Element ? copyWithStyles(child) : child.cloneNode());
  return copy;
}
