/**
 * Label for a new contract request, read as legal.newRequest including the prefix.
 */
export const legalTexts = {
  'legal.newRequest': ['درخواست قرارداد جدید', 'New contract request'],
} as const;
