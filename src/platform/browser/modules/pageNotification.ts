/*
 * Posts page alerts to the simulated notification shade and keeps the state of the page poll in
 * sessionStorage, with a copy among the kept values.
 */
import type { PageNotificationModule, PagePollState } from '../../nativeModuleTypes';
import { addChannel, post } from '../notificationShade';
import { keepValue } from './nativeLog';

const CHANNEL = 'velm_page';
// The native side outlives a restart of the app's scripts.
const POLL_STATE_KEY = 'simulated-page-poll';

export const pageNotification: PageNotificationModule = {
  async showPageNotification(title, body) {
    // Added before the post, which refers to the channel by its id.
    addChannel({ id: CHANNEL, name: 'Pages', importance: 'high' });
    post({ title, body, channelId: CHANNEL });
  },
  // The call log keeps the text.
  log() {},
  async setPagePollState(lastUnreadCount, firstPollDone) {
    const state = { lastUnreadCount, firstPollDone };
    sessionStorage.setItem(POLL_STATE_KEY, JSON.stringify(state));
    keepValue('pagePollState', state);
  },
  async getPagePollState() {
    // Null until a state has been stored.
    return JSON.parse(sessionStorage.getItem(POLL_STATE_KEY) ?? 'null') as PagePollState | null;
  },
};
