import { listOf } from '../../../core/listOf';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';

/** Where trucks are sent to; a screen without them still shows the names that trucks carry. */
export const useFactories = (options?: { once: boolean }) =>
  useLoad(async () => listOf((await api.listFisheriesProcessingFactories()).data), options);
