import { listOf } from '../core/listOf';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import { answered } from '../gateway/failures';

const readCompetitions = async () => listOf((await answered(api.getPredictionCompetitions())).data);

export const useCompetitions = () => useLoad(readCompetitions, { once: true });
