/**
 * Wording of the games menu in pairs, Persian first and English second, with the record's type
 * joined to the catalogue's namespaces.
 */
export const gamesHubTexts = {
  'gamesHub.title': ['بازی‌ها', 'Games'],
  'gamesHub.subtitle': ['فوتبال دکمه‌ای و بازی بی‌پایان', 'Table soccer and endless runner'],
  'gamesHub.pickGame': ['یک بازی انتخاب کن', 'Choose a game'],
  'gamesHub.tableSoccerSub': [
    'مسابقهٔ آنلاین، تورنمنت، چالش و جدول برتر',
    'Online PvP, leagues, challenges and leaderboard',
  ],
  'gamesHub.runnerSub': [
    'رکورد خودت، جدول امتیازات و رقابت با همکارها',
    'Personal best, leaderboard and colleague rivalry',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    /**
     * Derived from the record, so a new key is typed without a change here.
     */
    gamesHub: typeof gamesHubTexts;
  }
}
