/*
 * Holds the colours of the field and the discs and looks them up by id. Both lookups accept ids
 * they don't know: a field falls back to the default theme, a disc to the shades of its team. The
 * tables are plain objects, so an id is tested as an own key first, which keeps one such as
 * 'toString' from reaching an inherited member.
 */
import type { Team } from '../rules/geometry';

export interface FieldTheme {
  /** From the top goal to the bottom one. */
  pitch: Shades;
  frame: string;
  stripeA: string;
  stripeB: string;
}

type Shades = readonly [string, string, string];

export const DEFAULT_DISC_SKIN = 'disc_classic';
export const DEFAULT_FIELD_THEME = 'field_classic';

export const FIELD_THEMES = {
  field_classic: {
    pitch: ['#3aaa4a', '#48b856', '#34a044'],
    frame: '#5c2e1c',
    stripeA: 'rgba(255,255,255,0.07)',
    stripeB: 'rgba(0,0,0,0.08)',
  },
  field_night: {
    pitch: ['#0f2840', '#1a3a5c', '#0f2840'],
    frame: '#081820',
    stripeA: 'rgba(100,180,255,0.05)',
    stripeB: 'rgba(0,0,0,0.12)',
  },
  field_arena: {
    pitch: ['#214C2B', '#2F7F45', '#173D2A'],
    frame: '#3a1c14',
    stripeA: 'rgba(255,214,102,0.07)',
    stripeB: 'rgba(78,205,196,0.06)',
  },
} as const satisfies Record<string, FieldTheme>;

/** The colours of a disc's face from its centre; a skin without any has those of its side. */
export const DISC_SKINS: Readonly<Record<string, Partial<Record<Team, Shades>>>> = {
  disc_classic: {},
  disc_gold: {
    home: ['#FFE082', '#FFC107', '#FF8F00'],
    away: ['#FFD54F', '#FFB300', '#FF6F00'],
  },
  disc_fire: {
    home: ['#FF8A65', '#FF5722', '#BF360C'],
    away: ['#FF7043', '#E64A19', '#D84315'],
  },
  disc_neon: {
    home: ['#D7FFF7', '#4ECDC4', '#087E8B'],
    away: ['#FFE6F0', '#FF4D8D', '#8A1C4A'],
  },
};

const TEAM_SHADES: Record<Team, Shades> = {
  home: ['#6BCBFF', '#2E8FE8', '#1565B8'],
  away: ['#FF9AA8', '#FF5A6A', '#C62840'],
};

const isTheme = (id: string): id is keyof typeof FIELD_THEMES => Object.hasOwn(FIELD_THEMES, id);

/**
 * An absent, empty or unknown id gives the default theme: 'field_moon' ends up with the colours of
 * field_classic.
 */
export const fieldThemeOf = (id?: string): FieldTheme =>
  FIELD_THEMES[id && isTheme(id) ? id : DEFAULT_FIELD_THEME];

/**
 * Two things can be missing, the skin itself or its shades for the team, and both end at
 * TEAM_SHADES: 'disc_classic' is found but empty, so home gets '#6BCBFF' at the centre, while
 * 'disc_gold' gives home '#FFE082'.
 */
export function discShades(skinId: string, team: Team): Shades {
  const skin = Object.hasOwn(DISC_SKINS, skinId) ? DISC_SKINS[skinId] : undefined;
  return skin?.[team] ?? TEAM_SHADES[team];
}
