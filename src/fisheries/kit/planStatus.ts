/*
 * Turns the status of a harvest plan into the label and colour of its pill.
 */
import { F_ACCENT } from '../../core/cards';
import { i18n } from '../../core/i18n';
import { colors } from '../../core/theme';
import type { HarvestPlan } from '../../gateway/endpoints/fisheryRecords';

/**
 * A status that isn't listed here gets green.
 */
const COLORS: Readonly<Record<string, string>> = {
  planned: colors.systemOrange,
  teams_confirmed: F_ACCENT,
  cancelled: colors.systemRed,
};

/** For the pill of a harvest plan. */
export function planStatusPill(plan: Pick<HarvestPlan, 'status'>) {
  // An empty or missing status counts as `planned`, so its pill is orange.
  const status = plan.status || 'planned';
  return {
    label: i18n.tValue('fisheries.plan.status.', status, status),
    color: COLORS[status] ?? colors.systemGreen,
  };
}
