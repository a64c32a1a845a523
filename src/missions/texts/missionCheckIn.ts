/**
 * Supplies the Persian and English wording for checking in on a mission, with separate messages
 * for a failed check-in and a missing check-in ID.
 */
export const missionCheckInTexts = {
  'missionCheckIn.overlayTitle': ['چک‌این مأموریت', 'Mission check-in'],
  'missionCheckIn.submitButton': ['ثبت حضور', 'Check in'],
  'missionCheckIn.checkInError': ['ثبت حضور ناموفق بود', 'Check-in failed'],
  'missionCheckIn.checkInIdMissing': ['شناسهٔ چک‌این پیدا نشد.', 'The check-in ID is missing.'],
  'missionCheckIn.back': ['بازگشت', 'Back'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    missionCheckIn: typeof missionCheckInTexts;
  }
}
