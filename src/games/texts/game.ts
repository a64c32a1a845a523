export const gameTexts = {
  'game.title': ['بازی بی‌پایان', 'Endless Runner'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    game: typeof gameTexts;
  }
}
