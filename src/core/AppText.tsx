// eslint-disable-next-line no-restricted-imports -- the one place that draws the platform's text
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { getI18nDir } from './direction';
import { useTranslation } from './i18n';
import { colors, fontFamily, fontFamilyBold, fontFamilyMedium } from './theme';

function familyOf(weight: TextStyle['fontWeight']): string {
  const value = typeof weight === 'number' ? weight : parseInt(weight ?? '', 10) || 400;
  if (value >= 700) return fontFamilyBold;
  return value >= 500 ? fontFamilyMedium : fontFamily;
}

/** Every text of the app: starts at the reading side unless its style centres it. */
export function AppText({ style, ...rest }: TextProps) {
  const direction = getI18nDir(useTranslation().i18n);
  const own: TextStyle = StyleSheet.flatten(style) ?? {};
  const start = direction === 'rtl' ? 'right' : 'left';
  return (
    <Text
      {...rest}
      style={{
        color: colors.label,
        ...own,
        fontFamily: familyOf(own.fontWeight),
        textAlign: own.textAlign === 'center' ? 'center' : start,
        writingDirection: direction,
      }}
    />
  );
}
