import {
  createContext,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { createCallEngine } from './callEngine';

const CallContext = createContext<ReturnType<typeof createCallEngine> | null>(null);

/** Holds the phone's call for as long as the signed-in app is open, whatever screen is shown. */
export function CallProvider({ children }: { children: ReactNode }) {
  const [engine] = useState(createCallEngine);
  useEffect(() => engine.open(), [engine]);
  return <CallContext value={engine}>{children}</CallContext>;
}

/** The call as it stands, and everything that can be done with it. */
export function useCall() {
  const engine = useContext(CallContext);
  if (!engine) throw new Error('useCall must be used inside CallProvider');
  const view = useSyncExternalStore(engine.subscribe, engine.getView);
  return useMemo(() => ({ ...engine, ...view }), [engine, view]);
}
