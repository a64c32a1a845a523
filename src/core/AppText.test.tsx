/*
 * Checks which font family, side and direction `AppText` ends up with, by rendering it and reading
 * the styles that reach the page. The tests share one `i18n`, so a language set in one carries
 * over to the next.
 */
import { act, render, screen } from '@testing-library/react';
import type { TextStyle } from 'react-native';
import { AppText } from './AppText';
import { i18n } from './i18n';

// Gives the three families distinct names to tell them apart; the rest of the theme stays real, as
// the colour checks need.
jest.mock('./theme', () => ({
  ...jest.requireActual('./theme'),
  fontFamily: 'Regular',
  fontFamilyMedium: 'Medium',
  fontFamilyBold: 'Bold',
}));

/** jsdom's computed style stops at the toolkit's `font` reset, so the later rules are read here. */
function drawnFamily(element: Element) {
  // Of the matching rules that set a family, the last in sheet order counts.
  return [...document.styleSheets]
    .flatMap((sheet) => [...sheet.cssRules] as CSSStyleRule[])
    .filter((rule) => rule.style?.getPropertyValue('font-family'))
    .findLast((rule) => element.matches(rule.selectorText))
    ?.style.getPropertyValue('font-family');
}

const drawn = (text: string) => getComputedStyle(screen.getByText(text));

// 'bold' has no number in it, so `familyOf` falls back to 400 and draws it as 'Regular'.
test.each<[TextStyle['fontWeight'], string]>([
  [undefined, 'Regular'],
  ['bold', 'Regular'],
  ['500', 'Medium'],
  ['600', 'Medium'],
  [800, 'Bold'],
])('weight %p is drawn in %s', (fontWeight, family) => {
  // The caller's own family has to lose to the one chosen by weight.
  render(<AppText style={[{ fontFamily: 'Other' }, { fontWeight }]}>text</AppText>);
  expect(drawnFamily(screen.getByText('text'))).toBe(family);
});

test('texts turn with the language, whatever side their style asks for', async () => {
  render(
    <>
      <AppText style={{ textAlign: 'right' }}>side</AppText>
      <AppText style={{ textAlign: 'center', color: 'red' }}>centre</AppText>
    </>,
  );
  expect(drawn('side').textAlign).toBe('right');
  expect(drawn('side').color).toBe('rgb(245, 250, 252)');
  await act(() => i18n.changeLanguage('en'));
  expect(drawn('side').textAlign).toBe('left');
  expect(drawn('centre').textAlign).toBe('center');
  expect(drawn('centre').color).toBe('rgb(255, 0, 0)');
});

test('a message in the other script keeps its direction, on the side of the app', async () => {
  // Needed because the test before leaves the app in English.
  await i18n.changeLanguage('fa');
  render(<AppText>Your request was refused.</AppText>);
  expect(drawn('Your request was refused.')).toMatchObject({
    direction: 'ltr',
    textAlign: 'right',
  });
});
