import { ownText } from './ownText';

/** An outcome that is told in these words, whatever the screen says of other failures. */
export class Outcome extends Error {}

/** The same press finds out what nobody knows yet. */
export class StillUnclear extends Outcome {}

const outcome = (...texts: [persian: string, english: string]) => new Outcome(ownText(texts));
export const unclear = () =>
  new StillUnclear(
    ownText([
      'پاسخی نرسید و معلوم نیست انجام شده یا نه. اتصال را بررسی کنید و دوباره بزنید؛ دو بار ثبت نمی‌شود.',
      'No answer came, so it isn’t known whether this was done. Check your connection and press again: it won’t be done twice.',
    ]),
  );
export const untellable = () =>
  outcome(
    'پاسخی نرسید و معلوم نیست این مورد رسیده یا نه.',
    'No answer came, so it isn’t known whether this has arrived.',
  );
export const overtaken = () =>
  outcome(
    'این مورد در این فاصله تغییر کرده است. وضعیت تازهٔ آن را ببینید.',
    'This has changed in the meantime. See how it stands now.',
  );
export const sentUnchanged = () =>
  outcome(
    'مورد قبلی ثبت شده است، بدون تغییرهای تازهٔ شما؛ آن را در لیست ببینید. اگر این را هم جداگانه می‌خواهید، دوباره بزنید.',
    'Your earlier one has arrived, without your latest changes: see it in the list. Press again only if you want this one as well.',
  );
