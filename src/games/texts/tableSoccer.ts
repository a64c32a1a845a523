import { soccerHubTexts } from './soccerHub';
import { soccerMatchTexts } from './soccerMatch';
import { soccerErrorTexts } from './soccerErrors';

export const tableSoccerTexts = {
  ...soccerMatchTexts,
  ...soccerErrorTexts,
  ...soccerHubTexts,
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    tableSoccer: typeof tableSoccerTexts;
  }
}
