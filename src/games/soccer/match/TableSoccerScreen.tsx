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
import { lockLandscape, lockPortrait } from '../../orientation';
import { TEAM } from '../rules/geometry';
import { MatchPlayView } from './MatchPlayView';
import { TableSoccerMenu } from './TableSoccerMenu';
import { useLineups, type PickerPurpose } from './useLineups';
import { useOfflineMatch } from './useOfflineMatch';
import { useTurnedPhone } from './useTurnedPhone';

type TableSoccerView =
  { name: 'menu' } | { name: 'formation'; purpose: PickerPurpose } | { name: HubViewName };

const MENU: TableSoccerView = { name: 'menu' };
const FILLING = { flex: 1 } as const;

/** All of table soccer: a menu, what it leads to, and over them the match that is played. */
export function TableSoccerScreen() {
  const [view, setView] = useState(MENU);
  const [looks, setLooks] = useState(CLASSIC_LOOKS);
  const [lastGoal, setLastGoal] = useState<TableSoccerLastGoal | null>(null);
  const lineups = useLineups();
  const { played, start, leave } = useOfflineMatch();
  useTurnedPhone(played !== null);

  const readLooks = () => unawaited(async () => setLooks(await loadCosmetics()));
  useEffect(() => {
    readLooks();
    unawaited(async () => setLastGoal(await loadReplay()));
  }, []);

  const isPlaying = Boolean(played);
  useEffect(() => {
    if (!isPlaying) return undefined;
    lockLandscape();
    return lockPortrait;
  }, [isPlaying]);

  const goMenu = useCallback(() => {
    leave();
    setView(MENU);
  }, [leave]);

  if (played) {
    return (
      <MatchPlayView
        key={played.id}
        played={played}
        looks={looks}
        onGoal={(goal) => {
          setLastGoal(goal);
          unawaited(() => saveReplay(goal));
        }}
        onMenu={goMenu}
      />
    );
  }

  const pick = (purpose: PickerPurpose) => {
    lineups.onPickSide(TEAM.HOME);
    setView({ name: 'formation', purpose });
  };
  const confirm = (purpose: PickerPurpose) => {
    setView(MENU);
    if (purpose !== 'settings') {
      const { homeFormationId, awayFormationId, aiDifficulty: difficulty } = lineups;
      start({ mode: purpose, homeFormationId, awayFormationId, difficulty });
    }
  };
  const leaveHub = () => {
    readLooks();
    goMenu();
  };
  return (
    <ScreenShell>
      <Fresh key={view.name} style={FILLING}>
        {view.name === 'formation' ? (
          <TableSoccerFormationPicker
            {...lineups}
            mode={view.purpose}
            onConfirm={() => confirm(view.purpose)}
            onBack={goMenu}
          />
        ) : view.name === 'menu' ? (
          <TableSoccerMenu lastGoal={lastGoal} onPick={pick} onOpen={(name) => setView({ name })} />
        ) : (
          <HubView name={view.name} onBack={leaveHub} />
        )}
      </Fresh>
    </ScreenShell>
  );
}
