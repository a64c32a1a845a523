export const tableSoccerTexts = {
  'tableSoccer.title': ['فوتبال دکمه‌ای', 'Table Soccer'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    tableSoccer: typeof tableSoccerTexts;
  }
}
