import { listOf } from '../core/listOf';
import { useLoad, type LoadStatus } from '../core/useLoad';
import { api } from '../gateway/api';
import type { PredictionCompetitionRecord } from '../gateway/endpoints/predictions';
import { answered } from '../gateway/failures';

interface Competitions {
  list: readonly PredictionCompetitionRecord[];
  error?: unknown;
}

async function readCompetitions(): Promise<Competitions> {
  try {
    return { list: listOf((await answered(api.getPredictionCompetitions())).data) };
  } catch (error) {
    return { list: [], error };
  }
}

/** The competitions; none after a failure, which the screen tells beside them. */
export function useCompetitions(): LoadStatus<readonly PredictionCompetitionRecord[]> {
  const competitions = useLoad(readCompetitions, { once: true });
  const { data } = competitions;
  return { ...competitions, data: data?.list, error: data?.error };
}
