import { answered } from '../../../gateway/failures';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';

/** An answer without the record is a failure: a form with nothing in it would overwrite what is there. */
async function recordIn<Data>(request: Promise<{ data?: Data }>): Promise<Data> {
  const { data } = await answered(request);
  if (!data) throw new Error();
  return data;
}

export const readFactory = (id: string) => recordIn(api.getProcessingFactory(id));
export const readSession = (id: string) => recordIn(api.getProcessingSession(id));
export const readFactories = async () =>
  listOf((await answered(api.listProcessingFactories())).data);
export const readSessions = async (factoryId: string) =>
  listOf((await answered(api.listProcessingSessions(factoryId))).data);
