/**
 * Title of the table soccer game, a literal pair with Persian first.
 */
export const tableSoccerTexts = {
  'tableSoccer.title': ['فوتبال دکمه‌ای', 'Table Soccer'],
} as const;
