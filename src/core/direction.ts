/*
 * Turns the translation's direction into the layout values by which screens mirror themselves.
 * `useNavigationDirection` reads it through `useTranslation`, so its callers render again with the
 * other set when the language changes.
 */
import { useTranslation } from './i18n';
import type { Direction } from './twoScripts';

interface DirectedTranslation {
  language?: string;
  dir?: () => string;
}

const DIRECTIONS = {
  rtl: {
    isRtl: true,
    textAlign: 'right',
    rowDirection: 'row-reverse',
    navChevronName: 'chevron-back',
    chevronSide: 'left',
    backChevronName: 'chevron-back',
  },
  ltr: {
    isRtl: false,
    textAlign: 'left',
    rowDirection: 'row',
    navChevronName: 'chevron-forward',
    chevronSide: 'right',
    backChevronName: 'chevron-back',
  },
} as const;

export type NavigationDirection = (typeof DIRECTIONS)[Direction];

export function getI18nDir(i18n: DirectedTranslation): Direction {
  // An existing `dir` decides alone: 'auto' with language 'fa' still gives 'ltr', since just the
  // exact answer 'rtl' counts.
  if (typeof i18n.dir === 'function') return i18n.dir() === 'rtl' ? 'rtl' : 'ltr';
  // An absent or empty language counts as 'fa', hence 'rtl'.
  const language = i18n.language || 'fa';
  return language === 'fa' || language.startsWith('ar') ? 'rtl' : 'ltr';
}

/** The app mirrors rows, alignment and chevrons by these values alone. */
export function useNavigationDirection(): NavigationDirection {
  return DIRECTIONS[getI18nDir(useTranslation().i18n)];
}
