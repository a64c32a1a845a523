/**
 * Title for a new charge request, stored under the telecom prefix.
 */
export const telecomTexts = {
  'telecom.newRequestTitle': ['درخواست شارژ جدید', 'New charge request'],
} as const;
