export const telecomTexts = {
  'telecom.newRequestTitle': ['درخواست شارژ جدید', 'New charge request'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    telecom: typeof telecomTexts;
  }
}
