import { listOf } from '../../core/listOf';
import { api } from '../../gateway/api';

/** The newest contract requests: one's own, or everybody's for the legal team. */
export const readRequests = async () => listOf((await api.listLegalContracts('?limit=40')).data);
