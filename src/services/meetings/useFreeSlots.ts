import { useState } from 'react';
import { localDayKey } from '../../core/dates';
import { listOf } from '../../core/listOf';
import { useLoad } from '../../core/useLoad';
import type { FreeSlots } from '../../gateway/endpoints/meetings';
import type { Answer } from '../../gateway/service';

/** The day and the start that the user chooses, among the free times of that day alone. */
export function useFreeSlots(ask: (day: string) => Promise<Answer<FreeSlots>>) {
  const [{ day, chosen }, choose] = useState({ day: localDayKey(), chosen: '' });
  const free = useLoad(async () => listOf((await ask(day)).data?.slots), { key: day, once: true });
  return {
    day,
    setDay: (next: string) => choose({ day: next, chosen: '' }),
    free,
    /** Empty for none, also when somebody else has taken it. */
    start: free.data?.includes(chosen) ? chosen : '',
    setStart: (next: string) => choose({ day, chosen: next }),
  };
}
