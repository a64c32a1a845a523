/*
 * Defines the dark palette, the text styles and the spacing that styles are built from, as plain
 * constants with no state. Small helpers derive a faint fill and its border from a palette colour,
 * and tinted joins the two into one style object. The text styles take their font family from the
 * constants above them. React Native is imported for its type only, so loading the theme does not
 * load the library.
 */
import type { TextStyle } from 'react-native';

/**
 * Several roles share a value but not a reference: systemGreen, link and tabActive are all
 * '#27D184', so changing one leaves the others as they are. Hex and rgba entries are mixed, and
 * only the six-digit hex ones fit the tint helpers, which append two alpha digits. For example,
 * tint turns '#27D184' into '#27D1841F', where 1F is 31 of 255, about 12% opaque; tintBorder
 * appends 40, which is 64 of 255, about 25%. Appending to 'rgba(...)' would give no valid colour.
 */
export const colors = {
  background: '#071118',
  card: '#101D27',
  cardElevated: '#162A36',
  border: 'rgba(173, 205, 221, 0.14)',
  borderLight: 'rgba(173, 205, 221, 0.24)',
  separator: 'rgba(173, 205, 221, 0.10)',
  separatorOpaque: 'rgba(173, 205, 221, 0.20)',
  label: '#F5FAFC',
  secondaryLabel: '#B7C8D2',
  tertiaryLabel: '#7F93A1',
  quaternaryLabel: '#5F7380',
  systemBlue: '#45A9FF',
  systemGreen: '#27D184',
  systemOrange: '#FFAA45',
  systemRed: '#FF6670',
  systemTeal: '#21C4B7',
  systemIndigo: '#7D8CFF',
  link: '#27D184',
  fill: '#1B3140',
  tabActive: '#27D184',
  tabInactive: '#7F93A1',
  systemBackground: '#071118',
  secondarySystemBackground: '#101D27',
  groupedBackground: '#071118',
  tertiarySystemFill: '#1B3140',
  shadowStrong: 'rgba(0, 0, 0, 0.38)',
  shadowSoft: 'rgba(0, 0, 0, 0.18)',
} as const;

/** A faint fill in a six-digit hex colour, for marks and banners. */
export const tint = (color: string) => `${color}1F`;
/** The border around such a fill. */
export const tintBorder = (color: string) => `${color}40`;

/** Both, for a box with a border. */
export const tinted = (color: string) => ({
  backgroundColor: tint(color),
  borderColor: tintBorder(color),
});

/**
 * The three names hold the same value, so they do not make text bolder by themselves; the weight
 * comes from fontWeight. The styles in typography all use this one.
 */
export const fontFamily = 'System';
export const fontFamilyMedium = 'System';
export const fontFamilyBold = 'System';

/**
 * Line heights are fixed numbers, about 1.4 to 1.7 times the font size, so a changed fontSize
 * needs a new lineHeight beside it: body is 17 on 27, largeTitle 34 on 48. satisfies checks every
 * entry against TextStyle yet keeps the exact style names, so a misspelt name fails to compile; a
 * Record<string, TextStyle> annotation would accept any name.
 */
export const typography = {
  largeTitle: { fontFamily, fontSize: 34, lineHeight: 48, fontWeight: '700' },
  title1: { fontFamily, fontSize: 28, lineHeight: 40, fontWeight: '700' },
  title2: { fontFamily, fontSize: 22, lineHeight: 34, fontWeight: '700' },
  title3: { fontFamily, fontSize: 20, lineHeight: 30, fontWeight: '600' },
  headline: { fontFamily, fontSize: 17, lineHeight: 28, fontWeight: '600' },
  body: { fontFamily, fontSize: 17, lineHeight: 27, fontWeight: '400' },
  callout: { fontFamily, fontSize: 16, lineHeight: 25, fontWeight: '400' },
  subhead: { fontFamily, fontSize: 15, lineHeight: 24, fontWeight: '400' },
  footnote: { fontFamily, fontSize: 13, lineHeight: 21, fontWeight: '400' },
  caption1: { fontFamily, fontSize: 12, lineHeight: 20, fontWeight: '400' },
  caption2: { fontFamily, fontSize: 11, lineHeight: 18, fontWeight: '400' },
} as const satisfies Record<string, TextStyle>;

/**
 * Sizes are in React Native's density-independent units. The named entries partly repeat the xs to
 * xl steps as separate numbers: cellPaddingVertical equals sm, cellPaddingHorizontal equals md and
 * sectionSpacing equals lg, but changing a step does not move them. screenPadding, at 20, lies
 * between md and lg.
 */
export const spacing = {
  screenPadding: 20,
  sectionSpacing: 24,
  insetGroupRadius: 16,
  cellPaddingHorizontal: 16,
  cellPaddingVertical: 12,
  minTouchTarget: 44,
  xs: 8,
  sm: 12,
  md: 16,
  lg: 24,
  xl: 32,
} as const;
