import createReactDOMStyle from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle.js';
import { deviceState, onDeviceChange } from './device';

const TEXT_SIZES = ['fontSize', 'lineHeight', 'font'];

/** Stands in for the toolkit's own step from a style to CSS: texts follow the phone's text size. */
export default function createScaledStyle(style: object, isInline?: boolean) {
  const css = createReactDOMStyle(style, isInline);
  for (const name of TEXT_SIZES) {
    const value = css[name];
    if (typeof value !== 'string') continue;
    css[name] = value.replace(/[\d.]+px/, (size) => `calc(${size} * var(--font-scale, 1))`);
  }
  return css;
}

export function followFontScale(): void {
  const apply = () => {
    const { style } = document.documentElement;
    style.setProperty('--phone-font-scale', String(deviceState().fontScale));
    // What a text that stays smaller sets anew for itself.
    style.setProperty('--font-scale', 'var(--phone-font-scale)');
  };
  apply();
  onDeviceChange(apply);
}
