/*
 * Chooses the words shown around a match: the names of both sides, the status line and the result.
 * The functions keep no state; each works from the translator and the match it is given, so the
 * same input gives the same text.
 */
import type { Translate } from '../../../core/i18n';
import { PHASE, TEAM, type Team } from '../rules/geometry';
import type { MatchFacts } from './MatchFeed';
import type { PlayedMatch } from './PlayedMatch';

/** Whether somebody at this phone is to shoot. */
export const isPlayersTurn = (
  { kind, ownSide }: Pick<PlayedMatch, 'kind' | 'ownSide'>,
  facts: MatchFacts | null,
): boolean =>
  facts?.phase === PHASE.AIMING && (kind === 'local' || (!!ownSide && facts.turn === ownSide));

/**
 * An empty name falls back to the general word just as a missing one does.
 */
export const sideNames = (t: Translate, { kind, names }: PlayedMatch): Record<Team, string> =>
  kind === 'solo'
    ? { home: t('tableSoccer.you'), away: t('tableSoccer.cpu') }
    : {
        home: names?.home || t('tableSoccer.home'),
        away: names?.away || t('tableSoccer.away'),
      };

export function statusText(t: Translate, played: PlayedMatch, facts: MatchFacts | null): string {
  const { kind, thinking, lineProblem } = played;
  // The order of these checks is their rank: a line problem hides everything else, and a spectator
  // never reaches the hints meant for players.
  if (lineProblem) return lineProblem;
  if (kind === 'spectator') return t('tableSoccer.spectatorHint');
  if (thinking) return t('tableSoccer.cpuThinking');
  if (facts?.phase === PHASE.SIMULATING) return t('tableSoccer.simulating');
  if (isPlayersTurn(played, facts)) return t('tableSoccer.dragHint');
  if (kind === 'online') return t('tableSoccer.waitTurn');
  // A local match gets the drag hint here even before facts arrive.
  return t(kind === 'solo' ? 'tableSoccer.cpuTurn' : 'tableSoccer.dragHint');
}

export function winnerText(t: Translate, { kind }: PlayedMatch, winner: Team | null) {
  if (!winner) return undefined;
  if (kind === 'solo')
    return t(winner === TEAM.HOME ? 'tableSoccer.youWin' : 'tableSoccer.cpuWins');
  return t(winner === TEAM.HOME ? 'tableSoccer.homeWins' : 'tableSoccer.awayWins');
}
