import type { LaunchCallModule } from '../../nativeModuleTypes';

export interface LaunchCall {
  callId?: string;
  fromUserId?: string;
  fromName?: string;
}

let launchCall: LaunchCall | null = null;

export function setLaunchCall(call: LaunchCall | null): void {
  launchCall = call;
}

export const launchCallModule: LaunchCallModule = {
  /** A read uses the extras up, or every later start would ring again. */
  async getLaunchCallExtras() {
    const call = launchCall;
    launchCall = null;
    return call;
  },
};
