/*
 * Joins one OnlinePlay, which lives as long as the component, to React. The play holds the state
 * and announces changes; the hook subscribes to it, turns its problems into text and shapes what
 * the match screen needs. Calls go the other way through the play itself, and unmounting leaves
 * it.
 */
import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useTranslation, type Translate } from '../../../core/i18n';
import { ownText } from '../../../core/ownText';
import { toastError } from '../../../core/toast';
import { getToken } from '../../../gateway/transport';
import { useAuth } from '../../../session/AuthProvider';
import { sessionUserId } from '../../../session/sessionUser';
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import { mapTableSoccerSocketError } from '../online/socketError';
import { userIdFromJwt } from '../online/userIdFromJwt';
import { TEAM, type Team } from '../rules/geometry';
import { OnlinePlay, type OnlineProblem, type OnlineState } from './OnlinePlay';
import type { PlayedMatch } from './PlayedMatch';

const ROOM_LOST = [
  'اتصال شما مدتی قطع بود و دیگر در اتاق نیستید.',
  'You were offline too long and are no longer in the room.',
] as const;
const MATCH_LOST = [
  'اتصال شما مدتی قطع بود و دیگر در بازی نیستید.',
  'You were offline too long and are no longer in the match.',
] as const;

export interface OnlineTable {
  play: OnlinePlay;
  state: OnlineState;
  problemText: string | undefined;
  /** The other one in the room. */
  opponentName: string | undefined;
  played: PlayedMatch | null;
}

/** Table soccer against a colleague on another phone, from the search to the rematch. */
export function useOnlinePlay(): OnlineTable {
  const { t } = useTranslation();
  const { user } = useAuth();
  // The token is read only when the session gives no id.
  const ownId = sessionUserId(user) || userIdFromJwt(getToken());
  const aim = useRef<LiveAimControl>(null);
  // The play is built once, so its callbacks would otherwise keep the translator and id of the
  // first render. They read this ref instead, which the layout effect renews after each commit.
  const now = useRef({ t, ownId });
  useLayoutEffect(() => {
    now.current = { t, ownId };
  });
  const [play] = useState(
    () =>
      new OnlinePlay({
        aim,
        ownId: () => now.current.ownId,
        tell: (problem) => toastError(textOf(problem, now.current.t)),
      }),
  );
  // The function itself is the cleanup: nothing happens on mounting, and it is called without its
  // object on unmounting, so it must not depend on `this`.
  useEffect(() => play.leave, [play]);
  // React compares snapshots by identity, so the play has to return the same state object until
  // something changes.
  const state = useSyncExternalStore(play.subscribe, play.state);

  const { place, room, watches, ownSide, rematchReady, problem, lineProblem } = state;
  // Trouble with the line comes before any other problem, and only this text goes into the match's
  // status.
  const lineText = lineProblem ? textOf(lineProblem, t) : undefined;
  const problemText = lineText ?? (problem ? textOf(problem, t) : undefined);
  const nameOf = (side: Team) => room?.players?.find(({ team }) => team === side)?.name;
  // The map is asked with a string id; a number as key would not be found.
  const waits = rematchReady.get(ownId) === true;
  return {
    play,
    state,
    problemText,
    opponentName: room?.players?.find(({ userId }) => String(userId) !== ownId)?.name,
    played:
      place === 'match'
        ? {
            kind: watches ? 'spectator' : 'online',
            id: state.matchId,
            feed: play.feed,
            ownSide: watches ? undefined : ownSide,
            names: { home: nameOf(TEAM.HOME), away: nameOf(TEAM.AWAY) },
            turnStarts: state.turnStarts,
            isKickOff: state.isKickOff,
            spectatorCount: state.spectatorCount,
            lineProblem: lineText,
            rematchHint:
              problemText ?? t(waits ? 'tableSoccer.rematchWaiting' : 'tableSoccer.rematchTap'),
            aim,
            drag: play.drag,
            playAgain: play.requestRematch,
          }
        : null,
  };
}

/**
 * The named problems arise as plain words; what remains is a record whose message is put through
 * the service's error texts.
 */
function textOf(problem: OnlineProblem, t: Translate): string {
  if (problem === 'opponentLeft') return t('tableSoccer.opponentLeft');
  if (problem === 'roomLost') return ownText(ROOM_LOST);
  if (problem === 'matchLost') return ownText(MATCH_LOST);
  return mapTableSoccerSocketError(problem.message, t);
}
