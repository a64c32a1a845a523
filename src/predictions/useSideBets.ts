/*
 * Loads a competition's side bets, keeps what the user chooses apart from what is saved, and sends
 * either bet on its own. The screen sees `picks`, where an open bet's choice covers the saved one.
 * A submit goes through `useWrite`, and on success its choice is dropped, since the saved value
 * now says the same. A refresh by the user drops all choices once its data arrives.
 */
import { useRef, useState } from 'react';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { changed } from '../core/proofs';
import { toastError } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import type { PredictionSideBets } from '../gateway/endpoints/predictions';
import { failureKindOf } from '../gateway/failures';
import { showAlert } from '../platform/alert';

export const SEMI_FINALISTS = 4;

interface Picks {
  /**
   * Empty when no champion has been picked.
   */
  champion: string;
  semiFinal: readonly string[];
}

interface SideBets {
  offer: PredictionSideBets;
  saved: Picks;
  /** What the saved picks have brought so far. */
  points: Record<keyof Picks, number>;
  /** The user has asked for it, and sees what is saved in place of what was only chosen. */
  forUser?: boolean;
}

async function readSideBets(competitionId: string): Promise<SideBets> {
  const { data: offer, myPicks } = await api.getPredictionSideBets(competitionId);
  // What is known stays.
  if (!offer) throw new Error('No side bets are offered.');
  // Without picks both bets fall back to empty values and 0 points.
  const { champion, semiFinal } = myPicks ?? {};
  return {
    offer,
    saved: {
      champion: champion?.championTeam ?? '',
      semiFinal: listOf(semiFinal?.semiFinalTeams),
    },
    points: { champion: Number(champion?.points) || 0, semiFinal: Number(semiFinal?.points) || 0 },
  };
}

/** The bets on the champion and the semi-finalists: chosen on the screen, sent one by one. */
export function useSideBets(competitionId: string, reload: () => Promise<void>) {
  const { t } = useTranslation();
  const pulled = useRef(false);
  const bets = useLoad(
    async () => {
      // Read and cleared before the request, so that a later load doesn't pass for one the user
      // asked for.
      const forUser = pulled.current;
      pulled.current = false;
      return { ...(await readSideBets(competitionId)), forUser };
    },
    { once: true },
  );
  const { write, busy } = useWrite(`side bets ${competitionId}`, { ...bets, reload });
  // Holds only what the user has touched; a missing key lets the saved pick show through.
  const [chosen, setChosen] = useState<Partial<Picks>>({});
  const [shown, setShown] = useState(bets.data);
  // Setting state while rendering makes React render again at once, before children see the old
  // choices. Storing `shown` first makes the condition false next time and ends the loop.
  if (bets.data !== shown) {
    setShown(bets.data);
    if (bets.data?.forUser) setChosen({});
  }
  const offer = bets.data?.offer;
  const saved: Picks = { champion: '', semiFinal: [], ...bets.data?.saved };
  // What was chosen and not sent in time is no pick.
  const picks: Picks = {
    champion: (offer?.champion?.open && chosen.champion) || saved.champion,
    semiFinal: (offer?.semiFinal?.open && chosen.semiFinal) || saved.semiFinal,
  };

  const submit = async <Bet extends keyof Picks>(bet: Bet, request: () => Promise<object>) => {
    // Fixed at the start of the submit. The clean-up below compares by identity: toggling a team
    // builds a new array, so a change made while sending is kept.
    const pick = picks[bet];
    const isSaved = await write({
      key: bet,
      request,
      proof: changed(
        ({ saved }) => saved,
        (saved) => hasSameTeams(saved[bet], pick),
      ),
      // Puts only this bet's pick into the saved data. With `forUser` left true, the new data
      // would also wipe the other bet's unsent choice.
      show: (now) => ({ ...now, saved: { ...now.saved, [bet]: pick }, forUser: false }),
    });
    // A failed write leaves the choice in place, ready to be sent again.
    if (!isSaved) return;
    // The user may have gone on choosing meanwhile.
    setChosen(({ [bet]: now, ...rest }) =>
      now === undefined || now === pick ? (rest as Partial<Picks>) : { ...rest, [bet]: now },
    );
    showAlert('', t('predictions.sideBetSubmitSuccess'), [{ text: t('common.ok') }]);
  };

  return {
    loaded: {
      ...bets,
      error: isNoOffer(bets.error) ? undefined : bets.error,
      refresh: () => {
        // Must be set before the refresh starts, as the load reads it first thing.
        pulled.current = true;
        return bets.refresh();
      },
    },
    offer,
    points: bets.data?.points,
    picks,
    busy,
    chooseChampion: (champion: string) => setChosen((now) => ({ ...now, champion })),
    toggleSemiFinalist: (team: string) => {
      // Starts from the visible teams, so the first toggle builds on the saved ones. Removing the
      // last leaves an empty list, which is truthy and doesn't fall back to the saved teams.
      const teams = picks.semiFinal;
      if (teams.includes(team)) {
        setChosen({ ...chosen, semiFinal: teams.filter((other) => other !== team) });
      } else if (teams.length < SEMI_FINALISTS) {
        setChosen({ ...chosen, semiFinal: [...teams, team] });
      }
    },
    submitChampion: () => {
      if (!picks.champion) return toastError(t('predictions.championPickRequired'));
      void submit('champion', () => api.submitChampionSideBet(competitionId, picks.champion));
    },
    submitSemiFinal: () =>
      void submit('semiFinal', () => api.submitSemiFinalSideBet(competitionId, picks.semiFinal)),
  };
}

/** A competition without side bets is no failure. */
const isNoOffer = (failure: unknown) =>
  !failureKindOf(failure) || (failure as { status?: unknown }).status === 404;

/** In whatever order the gateway gives them. */
const hasSameTeams = (...picks: [Picks[keyof Picks], Picks[keyof Picks]]) => {
  // `flat` turns a single champion into a list of one and copies an array, so sorting leaves the
  // original alone. `['B','A']` and `['A','B']` both become `["A","B"]`.
  const [saved, picked] = picks.map((pick) => JSON.stringify([pick].flat().sort()));
  return saved === picked;
};

export type SideBetsForm = ReturnType<typeof useSideBets>;
