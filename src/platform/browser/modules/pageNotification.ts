import type { PageNotificationModule, PagePollState } from '../../nativeModuleTypes';
import { addChannel, post } from '../notificationShade';

const CHANNEL = 'velm_page';

let pollState: PagePollState | null = null;

export const pageNotification: PageNotificationModule = {
  async showPageNotification(title, body) {
    addChannel({ id: CHANNEL, name: 'Pages', importance: 'high' });
    post({ title, body, channelId: CHANNEL });
  },
  // The call log keeps the text.
  log() {},
  async setPagePollState(lastUnreadCount, firstPollDone) {
    pollState = { lastUnreadCount, firstPollDone };
  },
  async getPagePollState() {
    return pollState;
  },
};
