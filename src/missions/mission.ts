/*
 * Fetches one mission by id and hands the pending answer to `recordOf`.
 */
import { api } from '../gateway/api';
import { recordOf } from '../gateway/failures';
import type { MissionRecord } from '../gateway/endpoints/missions';

export const readMission = (id: string): Promise<MissionRecord> => recordOf(api.getMission(id));
