import { parseAmountNumber } from '../../core/amounts';
import type { Choice } from '../../core/ChoiceSheet';
import type { Problems } from '../../core/useDraft';
import type { NewAdvance } from '../../gateway/endpoints/finance';

export const EMPTY_DRAFT = { organizationId: '', amount: '', reason: '' };
type AdvanceDraft = typeof EMPTY_DRAFT;

export function problemsOf(
  { organizationId, amount }: AdvanceDraft,
  organizations: readonly Choice[],
): Problems<AdvanceDraft> {
  return {
    organizationId: organizations.length > 1 && !organizationId && 'finance.organizationRequired',
    amount: !(parseAmountNumber(amount) > 0) && 'finance.amountInvalid',
  };
}

/** Who belongs to one organisation is not asked for it. */
export function newAdvance(
  { organizationId, amount, reason }: AdvanceDraft,
  organizations: readonly Choice[],
): NewAdvance {
  const chosen = organizations.length === 1 ? organizations[0]?.id : organizationId;
  return {
    amount: parseAmountNumber(amount),
    reason: reason.trim(),
    ...(chosen && { organizationId: chosen }),
  };
}
