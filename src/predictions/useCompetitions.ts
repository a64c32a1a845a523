/*
 * Loads the competitions through the gateway and passes their `data` through `listOf`.
 */
import { listOf } from '../core/listOf';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';

const readCompetitions = async () => listOf((await api.getPredictionCompetitions()).data);

export const useCompetitions = () => useLoad(readCompetitions, { once: true });
