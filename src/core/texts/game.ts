/**
 * Title of the endless runner game, in the order Persian, then English.
 */
export const gameTexts = {
  'game.title': ['بازی بی‌پایان', 'Endless Runner'],
} as const;
