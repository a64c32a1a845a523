import { answered, recordOf } from '../../../gateway/failures';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';

/** An answer without the record is a failure: a form with nothing in it would overwrite what is there. */
const recordIn = <Data>(request: Promise<{ data?: Data }>) => recordOf(answered(request));

export const readFactory = (id: string) => recordIn(api.getProcessingFactory(id));
export const readSession = (id: string) => recordIn(api.getProcessingSession(id));
export const readFactories = async () =>
  listOf((await answered(api.listProcessingFactories())).data);
export const readSessions = async (factoryId: string) =>
  listOf((await answered(api.listProcessingSessions(factoryId))).data);
