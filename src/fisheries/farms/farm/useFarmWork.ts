import { delivery } from '../../../core/delivery';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { FisheriesAccess } from '../../domain/access';
import { readFarm } from '../../domain/farms';
import { useFarmWrite } from '../../kit/useFarmWrite';

/** What a section of a farm does to it, one thing at a time. */
export interface FarmWork {
  /** Shows the farm as it is now. */
  reload: () => Promise<void>;
  busy: boolean;
  /** True when it has arrived; either way the farm is shown as it is now. */
  run: (write: () => Promise<unknown>) => Promise<boolean>;
  /** For what can't be done twice: `isDone` tells from the farm where the answer was lost. */
  runOnce: (
    write: () => Promise<unknown>,
    isDone: (farm: FarmRecord) => boolean,
  ) => Promise<boolean>;
}

export interface SectionProps {
  farm: FarmRecord;
  access: FisheriesAccess;
  work: FarmWork;
}

export function useFarmWork(farmId: string, reload: () => Promise<void>): FarmWork {
  const { busy, write } = useFarmWrite(reload);
  const run: FarmWork['run'] = async (work) => {
    const arrived = await write(work);
    // It often fails because a colleague was faster.
    if (!arrived) void reload();
    return arrived;
  };
  const runOnce: FarmWork['runOnce'] = (work, isDone) =>
    run(() => delivery()(work, async () => isDone(await readFarm(farmId))));
  return { reload, busy, run, runOnce };
}
