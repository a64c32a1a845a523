/*
 * Decides what table soccer shows, in a fixed order of rank. A match that is being played covers
 * everything; below it comes `view`, with the lineup picker or a hub view; only when `view` is the
 * menu does `online.state.place` choose between searching, friend, watching and the menu itself.
 * Offline and online play live in their own hooks, and this screen passes lineups and appointments
 * to them and leaves both when going back to the menu.
 */
import { useCallback, useEffect, useState } from 'react';
import { Fresh } from '../../../core/Fresh';
import { ScreenShell } from '../../../core/ScreenShell';
import { unawaited } from '../../../core/unawaited';
import { TableSoccerFormationPicker } from '../drawing/TableSoccerFormationPicker';
import { HubView, type HubViewName } from '../hub/HubView';
import {
  CLASSIC_LOOKS,
  loadCosmetics,
  loadReplay,
  saveReplay,
  type TableSoccerLastGoal,
} from '../hub/keptRecords';
import { TEAM } from '../rules/geometry';
import { MatchPlayView } from './MatchPlayView';
import { OnlineFriend } from './OnlineFriend';
import type { Appointment } from './OnlinePlay';
import { OnlineSearch } from './OnlineSearch';
import { OnlineWatch } from './OnlineWatch';
import { TableSoccerMenu } from './TableSoccerMenu';
import { useMenuNews } from './useMenuNews';
import { useLineups, type PickerPurpose } from './useLineups';
import { useOfflineMatch } from './useOfflineMatch';
import { useOnlinePlay } from './useOnlinePlay';
import { useTurnedPhone } from './useTurnedPhone';

interface Picker {
  name: 'formation';
  purpose: PickerPurpose;
  /** Whom the match is for that follows. */
  appointment: Appointment | null;
}

/** What lies below online play and the matches. */
type TableSoccerView = { name: 'menu' } | Picker | { name: HubViewName };

const MENU: TableSoccerView = { name: 'menu' };
const FILLING = { flex: 1 } as const;

/** All of table soccer: a menu, what it leads to, and over them the match that is played. */
export function TableSoccerScreen() {
  const [view, setView] = useState(MENU);
  const [looks, setLooks] = useState(CLASSIC_LOOKS);
  const [lastGoal, setLastGoal] = useState<TableSoccerLastGoal | null>(null);
  const lineups = useLineups();
  const news = useMenuNews();
  const offline = useOfflineMatch();
  const online = useOnlinePlay();
  // Should both have a match, the offline one is shown.
  const played = offline.played ?? online.played;
  useTurnedPhone(played !== null);

  const readLooks = () => unawaited(async () => setLooks(await loadCosmetics()));
  useEffect(() => {
    readLooks();
    unawaited(async () => setLastGoal(await loadReplay()));
  }, []);

  // A boolean, so the effect runs when play begins or ends, but not for each new `played` object
  // in between.
  const isPlaying = Boolean(played);
  useEffect(() => {
    // A match may begin while its player still picks a lineup, and ends at the menu.
    if (isPlaying) setView(MENU);
  }, [isPlaying]);

  const { leave } = offline;
  const { play } = online;
  // Leaves both kinds of play, whichever was on, so no search or match goes on behind the menu.
  const goMenu = useCallback(() => {
    leave();
    play.leave();
    setView(MENU);
  }, [leave, play]);

  if (played) {
    // The id as key mounts the view anew for each match, so a rematch keeps nothing of the last
    // one.
    return (
      <MatchPlayView
        key={played.id}
        played={played}
        looks={looks}
        onGoal={(goal) => {
          setLastGoal(goal);
          // Kept in storage as well, from where the effect above reads it at the next mount.
          unawaited(() => saveReplay(goal));
        }}
        onMenu={goMenu}
      />
    );
  }

  const pick = (purpose: PickerPurpose, appointment: Appointment | null = null) => {
    lineups.onPickSide(TEAM.HOME);
    setView({ name: 'formation', purpose, appointment });
  };
  const confirm = ({ purpose, appointment }: Picker) => {
    const { homeFormationId, awayFormationId, aiDifficulty: difficulty } = lineups;
    // Back to the menu first: a search or a friend's room shows only while `view` is the menu. For
    // 'settings' nothing else happens, and the purposes left over start an offline match with
    // `purpose` as its mode.
    setView(MENU);
    if (purpose === 'online') play.search(homeFormationId, appointment);
    else if (purpose === 'online_friend') play.meetFriend(homeFormationId);
    else if (purpose !== 'settings') {
      offline.start({ mode: purpose, homeFormationId, awayFormationId, difficulty });
    }
  };
  // Someone who came from a tournament match returns to the tournaments; from a challenge or the
  // menu, the way leads to `MENU`.
  const leavePicker = ({ appointment }: Picker) => {
    const toTournaments = appointment && 'bracketMatch' in appointment;
    // A room that was opened is still there below the picker.
    setView(toTournaments ? { name: 'tournaments' } : MENU);
  };
  const leaveHub = () => {
    // The hub may have changed the stored looks, so they are read again for the next match.
    readLooks();
    setView(MENU);
  };

  const content = () => {
    if (view.name === 'formation') {
      return (
        <TableSoccerFormationPicker
          {...lineups}
          mode={view.purpose}
          onConfirm={() => confirm(view)}
          onBack={() => leavePicker(view)}
        />
      );
    }
    if (view.name !== 'menu') {
      return (
        <HubView
          name={view.name}
          onBack={leaveHub}
          onJoinChallenge={(challengeId) => pick('online', { challengeId })}
          onPlayTournamentMatch={(bracketMatch) => pick('online', { bracketMatch })}
        />
      );
    }
    switch (online.state.place) {
      case 'searching':
        return <OnlineSearch online={online} onCancel={goMenu} />;
      case 'friend':
        return (
          <OnlineFriend
            online={online}
            onPickFormation={() => pick('online_friend')}
            onBack={goMenu}
          />
        );
      case 'watch':
        return <OnlineWatch online={online} onBack={goMenu} />;
      // A match that can be shown was returned above, so this place gets here only while `played`
      // is still null.
      case 'match':
      case null:
        return (
          <TableSoccerMenu
            news={news}
            lastGoal={lastGoal}
            onPick={pick}
            onOpen={(name) => setView({ name })}
            onWatch={() => play.watch()}
          />
        );
    }
  };
  // The key joins both sources of the view, so going from "menu null" to "menu searching" mounts
  // afresh too. `content` is called rather than used as a component: as one it would be a new type
  // at each render and lose its state.
  return (
    <ScreenShell>
      <Fresh key={`${view.name} ${online.state.place}`} style={FILLING}>
        {content()}
      </Fresh>
    </ScreenShell>
  );
}
