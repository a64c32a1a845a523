export const leaveTexts = {
  'leave.typeDaily': ['روزانه', 'Daily'],
  'leave.typeHourly': ['ساعتی', 'Hourly'],
} as const;

declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    leave: typeof leaveTexts;
  }
}
