import { listOf } from '../core/listOf';
import { useLoadedList } from '../core/useLoadedList';
import { api } from '../gateway/api';
import { answered } from '../gateway/failures';

const readCompetitions = async () => listOf((await answered(api.getPredictionCompetitions())).data);

export const useCompetitions = () => useLoadedList(readCompetitions);
