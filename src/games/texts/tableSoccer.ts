import { soccerMatchTexts } from './soccerMatch';

export const tableSoccerTexts = {
  ...soccerMatchTexts,
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    tableSoccer: typeof tableSoccerTexts;
  }
}
