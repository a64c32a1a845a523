import { api } from '../gateway/api';
import type { MissionRecord } from '../gateway/endpoints/missions';

export async function readMission(id: string): Promise<MissionRecord> {
  const { data } = await api.getMission(id);
  if (!data) throw new Error();
  return data;
}
