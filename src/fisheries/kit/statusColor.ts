import { F_ACCENT } from '../../core/cards';
import { colors } from '../../core/theme';

/** Of a review, a contract, a test or a round: all but the ends are still under way. */
export function statusColor(status: string): string {
  if (['approved', 'signed', 'pass'].includes(status)) return F_ACCENT;
  const isOver = ['rejected', 'cancelled', 'fail'].includes(status);
  return isOver ? colors.systemRed : colors.systemOrange;
}
