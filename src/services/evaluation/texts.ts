/**
 * Texts of the evaluation screens, each a pair with Persian first and English second. Placeholders
 * such as `{{done}}` need the same name in both, so that 3 and 5 give "3 of 5 done".
 */
export const evaluationTexts = {
  'evaluation.title': ['ارزشیابی', 'Evaluation'],
  'evaluation.listSubtitle': ['فرم‌هایی که باید پر کنید', 'Open campaigns you need to fill'],
  'evaluation.emptyTasks': ['فعلاً فرمی برای شما باز نیست.', 'No open forms for you right now.'],
  'evaluation.progress': ['{{done}} از {{total}} تکمیل', '{{done}} of {{total}} done'],
  'evaluation.kindManager': ['ارزشیابی مدیر', 'Manager review'],
  'evaluation.kindPeer': ['ارزشیابی همکار', 'Peer review'],
  'evaluation.done': ['ثبت شده', 'Submitted'],
  'evaluation.locked': [
    'این فرم پیش‌تر ثبت شده و دیگر تغییر نمی‌کند.',
    'This form is already submitted and can no longer be changed.',
  ],
  'evaluation.cannotEvaluate': ['امکان ارزیابی ندارم', 'Cannot evaluate'],
  'evaluation.answerAll': [
    'همهٔ سؤال‌ها را امتیاز دهید یا «امکان ارزیابی ندارم» را بزنید.',
    'Score every question or mark cannot evaluate.',
  ],
  'evaluation.saved': ['فرم ثبت شد.', 'Form saved.'],
  'evaluation.submit': ['ثبت فرم', 'Submit form'],
} as const;

/**
 * Adds the keys to the catalogue's types only; the texts themselves are registered in `services`.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    evaluation: typeof evaluationTexts;
  }
}
