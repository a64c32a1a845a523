import { useEffect, useRef } from 'react';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';

const POLL_MS = 1500;
const DECISIVE = ['accepted', 'rejected', 'ended'] as const;
type Decision = (typeof DECISIVE)[number];

/** Tells once what became of a ringing call; without an id it asks nothing. */
export function useCallStatus(callId: string | undefined, onDecided: (status: Decision) => void) {
  const latest = useRef(onDecided);
  useEffect(() => {
    latest.current = onDecided;
  });
  useEffect(() => {
    if (!callId) return;
    let waiting = true;
    const look = () =>
      unawaited(async () => {
        const { data } = await api.callStatus(callId);
        const decision = DECISIVE.find((status) => status === data?.status);
        if (!waiting || !decision) return;
        stop();
        latest.current(decision);
      });
    const timer = setInterval(look, POLL_MS);
    const stop = () => {
      waiting = false;
      clearInterval(timer);
    };
    look();
    return stop;
  }, [callId]);
}
