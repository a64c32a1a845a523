// eslint-disable-next-line no-restricted-imports -- the one place that draws the platform's text
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { directLines } from '../platform/textLines';
import { getI18nDir } from './direction';
import { useTranslation } from './i18n';
import { colors, fontFamily, fontFamilyBold, fontFamilyMedium } from './theme';

/** Every text of the app: starts at the reading side unless its style centres it. */
export function AppText({ style, children, ...rest }: TextProps) {
  const direction = getI18nDir(useTranslation().i18n);
  const { fontWeight, textAlign }: TextStyle = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      {...rest}
      style={[
        styles.text,
        style,
        familyOf(fontWeight),
        styles[direction],
        textAlign === 'center' && styles.centred,
      ]}
    >
      {directLines(children, direction)}
    </Text>
  );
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
  rtl: { textAlign: 'right', writingDirection: 'rtl' },
  ltr: { textAlign: 'left', writingDirection: 'ltr' },
  centred: { textAlign: 'center' },
});
