/** Which client offers a module: this app, the desktop client, or both. */
export type ModuleChannel = 'both' | 'desktop' | 'mobile';

const CHANNELS = {
  attendance: 'both',
  mission: 'both',
  leave: 'both',
  inbox: 'both',
  chats: 'both',
  correspondence: 'both',
  finance: 'both',
  telecom: 'both',
  food: 'both',
  sport: 'both',
  legal: 'both',
  fisheries: 'both',
  meetingRoom: 'both',
  ceoMeeting: 'both',
  predictions: 'both',
  game: 'both',
  call: 'both',
  projects: 'desktop',
  pettyCash: 'desktop',
  budget: 'desktop',
  dataAssistant: 'desktop',
  processing: 'desktop',
  evaluation: 'mobile',
} satisfies Record<string, ModuleChannel>;

export type ModuleKey = keyof typeof CHANNELS;

/** Changing a channel here brings a module into the app or takes it out. */
export const MODULE_CHANNELS: Readonly<Record<ModuleKey, ModuleChannel>> = CHANNELS;

const isShownInApp = (module: ModuleKey): boolean => MODULE_CHANNELS[module] !== 'desktop';

export const SHOW_PROJECTS_IN_APP = isShownInApp('projects');
export const SHOW_PETTY_CASH_IN_APP = isShownInApp('pettyCash');
export const SHOW_BUDGET_IN_APP = isShownInApp('budget');
export const SHOW_DATA_ASSISTANT_IN_APP = isShownInApp('dataAssistant');
export const SHOW_PROCESSING_IN_APP = isShownInApp('processing');
export const SHOW_EVALUATION_IN_APP = isShownInApp('evaluation');

/** The key of the label for a module that only one client offers; the empty text otherwise. */
export function channelLabelKey(
  channel: string | null | undefined,
): 'channel.desktopOnly' | 'channel.mobileOnly' | '' {
  if (channel === 'desktop') return 'channel.desktopOnly';
  return channel === 'mobile' ? 'channel.mobileOnly' : '';
}
