import { F_ACCENT } from '../../core/cards';
import { colors } from '../../core/theme';

/** Of a review, a contract or a round of contracts: all but the ends are still under way. */
export function statusColor(status: string): string {
  if (status === 'approved' || status === 'signed') return F_ACCENT;
  return status === 'rejected' || status === 'cancelled' ? colors.systemRed : colors.systemOrange;
}
