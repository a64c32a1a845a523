import { listOf } from '../../../core/listOf';
import type { Loaded } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { FisheriesAccess } from '../../domain/access';
import { readFarm } from '../../domain/farms';
import { removeOnce, sendOnce } from '../../kit/sendOnce';
import { useFarmWrite } from '../../kit/useFarmWrite';

type Removable = 'tonnageEstimates' | 'inspections' | 'contracts';

/** What a section of a farm does to it, one thing at a time. */
export interface FarmWork {
  busy: boolean;
  /** Shows the farm as it is now. */
  reload: () => Promise<void>;
  /** Shows what was saved, should the farm not load anew. */
  show: (saved: Partial<FarmRecord>) => void;
  /** True when it has arrived. */
  run: (write: () => Promise<unknown>) => Promise<boolean>;
  chooseWater: (waterSource: string) => void;
  verify: (send: () => Promise<object>, status: 'verified' | 'rejected') => void;
  remove: (send: () => Promise<object>, list: Removable, id: string) => void;
}

export interface SectionProps {
  farm: FarmRecord;
  access: FisheriesAccess;
  work: FarmWork;
}

const isRecord =
  (sought: string) =>
  ({ _id, id }: { _id?: string; id?: string }): boolean =>
    (_id || id) === sought;

export function useFarmWork(
  farmId: string,
  { reload, setData }: Pick<Loaded<FarmRecord>, 'reload' | 'setData'>,
): FarmWork {
  const { busy, write } = useFarmWrite(reload);
  const run: FarmWork['run'] = async (work) => {
    const arrived = await write(work);
    // It often fails because a colleague was faster.
    if (!arrived) void reload();
    return arrived;
  };
  /** For what must not read as failed once it is done: the farm tells where the answer was lost. */
  const runOnce = (
    send: () => Promise<object>,
    isDone: (farm: FarmRecord) => boolean,
    outcome: (farm: FarmRecord) => Partial<FarmRecord>,
    deliver: (...work: Parameters<typeof removeOnce>) => Promise<unknown> = sendOnce,
  ) =>
    run(async () => {
      await deliver(send, async () => isDone(await readFarm(farmId)));
      // Should the farm not load anew, nobody is to do it again.
      setData((farm) => ({ ...farm, ...outcome(farm) }));
    });

  return {
    reload,
    show: (saved) => setData((farm) => ({ ...farm, ...saved })),
    busy,
    run,
    chooseWater: (waterSource) =>
      void runOnce(
        () => api.updateFisheriesFarm(farmId, { waterSource }),
        (farm) => farm.waterSource === waterSource,
        () => ({ waterSource }),
      ),
    verify: (send, status) =>
      void runOnce(
        send,
        ({ verificationStatus }) => verificationStatus === status,
        () => ({ verificationStatus: status }),
      ),
    remove: (send, list, id) =>
      void runOnce(
        send,
        (farm) => !listOf<object>(farm[list]).some(isRecord(id)),
        (farm) => ({ [list]: listOf<object>(farm[list]).filter((one) => !isRecord(id)(one)) }),
        removeOnce,
      ),
  };
}
