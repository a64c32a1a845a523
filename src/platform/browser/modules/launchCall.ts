import type { LaunchCallModule } from '../../nativeModuleTypes';

export interface LaunchCall {
  callId?: string;
  fromUserId?: string;
  fromName?: string;
}

// Kept over a reload: that is how a call starts the app.
const STORAGE_KEY = 'simulated-launch-call';

export function setLaunchCall(call: LaunchCall | null): void {
  if (call) sessionStorage.setItem(STORAGE_KEY, JSON.stringify(call));
  else sessionStorage.removeItem(STORAGE_KEY);
}

export const launchCallModule: LaunchCallModule = {
  /** A read uses the extras up, or every later start would ring again. */
  async getLaunchCallExtras() {
    const call = JSON.parse(sessionStorage.getItem(STORAGE_KEY) ?? 'null') as LaunchCall | null;
    setLaunchCall(null);
    return call;
  },
};
