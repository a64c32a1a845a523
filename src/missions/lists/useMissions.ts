import { AppEvent } from '../../core/events';
import { listOf } from '../../core/listOf';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';

const EVENTS = [AppEvent.MISSION];

/** Every mission that the user may see; the screens sort them. */
export const useMissions = () =>
  useLoad(async () => listOf((await api.getMissions()).data), {
    events: EVENTS,
  });
