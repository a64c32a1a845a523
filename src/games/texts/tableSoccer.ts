/*
 * Joins four groups of soccer wording into one record and adds its type to the catalogue.
 */
import { soccerHubTexts } from './soccerHub';
import { soccerMatchTexts } from './soccerMatch';
import { soccerErrorTexts } from './soccerErrors';
import { soccerOnlineTexts } from './soccerOnline';

/**
 * A key present in two groups silently takes the wording of the group spread later.
 */
export const tableSoccerTexts = {
  ...soccerMatchTexts,
  ...soccerErrorTexts,
  ...soccerOnlineTexts,
  ...soccerHubTexts,
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    tableSoccer: typeof tableSoccerTexts;
  }
}
