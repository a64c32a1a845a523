import { toLatinDigits } from '../../core/digits';
import { openAddress } from '../../platform/linking';

/** Opens the phone's dialler with the number, in whichever digits it was written. */
export function dial(phone: string | null | undefined): void {
  const number = toLatinDigits(phone).replace(/[^0-9+]/g, '');
  // A phone that can't call does nothing.
  if (number) openAddress(`tel:${number}`).catch(() => {});
}
