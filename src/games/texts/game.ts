/**
 * Wording for the endless runner, one pair per key with Persian first and English second. `as
 * const` keeps the keys and strings as literal types, which the declaration below hands to the
 * catalogue. The `{{rank}}` and `{{score}}` placeholders stand in both wordings of their pairs, so
 * a change to one language has to keep them.
 */
export const gameTexts = {
  'game.title': ['بازی بی‌پایان', 'Endless Runner'],
  'game.arcadeSubtitle': ['مسیر نئونی شرکت', 'Neon company track'],
  'game.tapToJump': ['برای پریدن روی صفحه ضربه بزنید', 'Tap anywhere to jump'],
  'game.start': ['شروع', 'Start'],
  'game.go': ['برو!', 'GO!'],
  'game.gameOver': ['بازی تمام شد', 'Game Over'],
  'game.score': ['امتیاز', 'Score'],
  'game.playAgain': ['دوباره بازی کن', 'Play Again'],
  'game.leaderboard': ['جدول امتیازات', 'Leaderboard'],
  'game.leaderboardEmpty': ['هنوز کسی بازی نکرده', 'No scores yet'],
  'game.myRank': ['رتبه شما: {{rank}}', 'Your rank: {{rank}}'],
  'game.myBest': ['بهترین رکورد: {{score}}', 'Personal best: {{score}}'],
  'game.newBest': ['رکورد جدید!', 'New best!'],
  'game.savingScore': ['ثبت امتیاز...', 'Saving score...'],
  'game.saveFailed': ['ثبت امتیاز ناموفق بود', 'Could not save score'],
  'game.distance': ['مسافت', 'Distance'],
  'game.pace': ['سرعت', 'Pace'],
  'game.zone': ['فاز', 'Zone'],
  'game.zoneWarmup': ['شروع', 'Warmup'],
  'game.zoneRush': ['شتاب', 'Rush'],
  'game.zoneBoost': ['بوست', 'Boost'],
} as const;

/**
 * Merges with the catalogue's interface in the type checker alone; at run time it registers no
 * text.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    game: typeof gameTexts;
  }
}
