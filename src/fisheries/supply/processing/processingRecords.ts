import { recordOf } from '../../../gateway/failures';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';
import { WordlessFailure } from '../../../platform/wordlessFailure';

/** An answer without the record is a failure: a form with nothing in it would overwrite what is there. */
const recordIn = async <Data extends object>(request: Promise<{ data?: Data }>) => {
  const record = await recordOf(request);
  if (Object.keys(record).length === 0) throw new WordlessFailure();
  return record;
};

export const readFactory = (id: string) => recordIn(api.getProcessingFactory(id));
export const readSession = (id: string) => recordIn(api.getProcessingSession(id));
export const readFactories = async () => listOf((await api.listProcessingFactories()).data);
export const readSessions = async (factoryId: string) =>
  listOf((await api.listProcessingSessions(factoryId)).data);
