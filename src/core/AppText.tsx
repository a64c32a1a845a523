import type { Ref } from 'react';
import {
  StyleSheet,
  // eslint-disable-next-line no-restricted-imports -- the one place that draws the platform's text
  Text,
  useWindowDimensions,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { directLines } from '../platform/textLines';
import { getI18nDir } from './direction';
import { useTranslation } from './i18n';
import { directionOf } from './twoScripts';
import { colors, fontFamily, fontFamilyBold, fontFamilyMedium } from './theme';

/** Every text of the app: starts at the reading side unless its style centres it. */
export function AppText({ style, children, ...rest }: TextProps & { ref?: Ref<Text> }) {
  const side = getI18nDir(useTranslation().i18n);
  // A name or a message in the other script keeps its own direction, on the app's side.
  const direction = directionOf(children, side);
  const { fontWeight, textAlign }: TextStyle = StyleSheet.flatten(style) ?? {};
  const Drawn = rest.numberOfLines ? LimitedText : Text;
  return (
    <Drawn
      {...rest}
      style={[
        styles.text,
        style,
        familyOf(fontWeight),
        { writingDirection: direction },
        textAlign === 'center' ? styles.centred : styles[side],
      ]}
    >
      {directLines(children, direction)}
    </Drawn>
  );
}

/** Larger texts get as many more lines as the same words need. */
function LimitedText({ numberOfLines = 1, ...text }: TextProps) {
  const { fontScale } = useWindowDimensions();
  return <Text {...text} numberOfLines={Math.ceil(numberOfLines * fontScale ** 2)} />;
}

function familyOf(weight: TextStyle['fontWeight']) {
  const value = typeof weight === 'number' ? weight : parseInt(weight ?? '', 10) || 400;
  if (value >= 700) return styles.bold;
  return value >= 500 ? styles.medium : styles.regular;
}

const styles = StyleSheet.create({
  text: { color: colors.label },
  regular: { fontFamily },
  medium: { fontFamily: fontFamilyMedium },
  bold: { fontFamily: fontFamilyBold },
  rtl: { textAlign: 'right' },
  ltr: { textAlign: 'left' },
  centred: { textAlign: 'center' },
});
