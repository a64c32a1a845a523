import WebText from 'react-native-web/exports/Text';
import type { TextProps } from 'react-native';

/** The toolkit's text, kept as small as it asks to be on a phone with large texts. */
export function Text({ allowFontScaling, maxFontSizeMultiplier, style, ...rest }: TextProps) {
  const most = allowFontScaling === false ? 1 : maxFontSizeMultiplier;
  const scale = most && { '--font-scale': `min(${most}, var(--phone-font-scale))` };
  return <WebText {...rest} style={scale ? [style, scale] : style} />;
}
