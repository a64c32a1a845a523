/**
 * Labels for what exists on one platform only, listed in FRAME_TEXTS and so found without asking
 * the features.
 */
export const channelTexts = {
  'channel.desktopOnly': ['فقط ویندوز', 'Desktop only'],
  'channel.mobileOnly': ['فقط موبایل', 'Mobile only'],
} as const;
