/*
 * Shows one of four views, chosen by name. For the tournaments it also keeps which one is open and
 * switches between the list and the detail by itself: back from the detail leads to the list, and
 * back from the list goes to the caller's onBack.
 */
import { useState } from 'react';
import { Fresh } from '../../../core/Fresh';
import type { TableSoccerBracketMatch } from '../../../gateway/endpoints/games';
import { TableSoccerChallengesScreen } from './TableSoccerChallengesScreen';
import { TableSoccerLeaderboard } from './TableSoccerLeaderboard';
import { TableSoccerStatsScreen } from './TableSoccerStatsScreen';
import { TableSoccerTournamentDetail } from './TableSoccerTournamentDetail';
import { TableSoccerTournaments } from './TableSoccerTournaments';

/**
 * The switch in HubView has a case for each of these and no default, so a name added here needs a
 * case there.
 */
export type HubViewName = 'challenges' | 'stats' | 'leaderboard' | 'tournaments';

interface HubViewProps {
  name: HubViewName;
  onBack: () => void;
  onJoinChallenge?: (challengeId: string) => void;
  onPlayTournamentMatch?: (match: TableSoccerBracketMatch) => void;
}

const FILLING = { flex: 1 } as const;

/** What the menu of table soccer leads to besides the matches. */
export function HubView({ name, onBack, onJoinChallenge, onPlayTournamentMatch }: HubViewProps) {
  // While this is undefined the list of tournaments is shown. It is lost when HubView unmounts, so
  // coming back starts at the list.
  const [tournamentId, setTournamentId] = useState<string>();
  switch (name) {
    case 'challenges':
      return <TableSoccerChallengesScreen onBack={onBack} onJoinChallenge={onJoinChallenge} />;
    case 'stats':
      return <TableSoccerStatsScreen onBack={onBack} />;
    case 'leaderboard':
      return <TableSoccerLeaderboard onBack={onBack} />;
    case 'tournaments':
      // The key is the open id or 'list', so each move between the list and a tournament mounts
      // the content anew, and no state of one is carried into the other.
      return (
        <Fresh key={tournamentId ?? 'list'} style={FILLING}>
          {tournamentId === undefined ? (
            <TableSoccerTournaments
              onBack={onBack}
              onOpenTournament={setTournamentId}
              onPlayTournamentMatch={onPlayTournamentMatch}
            />
          ) : (
            <TableSoccerTournamentDetail
              tournamentId={tournamentId}
              onBack={() => setTournamentId(undefined)}
            />
          )}
        </Fresh>
      );
  }
}
