/*
 * Loads the fisheries dashboard and says which of its figures are shown, in which order and under
 * which label. A figure is a plain row with a function that picks its number, so a screen can draw
 * a list of them without knowing the fields. `useDashboard` does the loading, and callers may add
 * `forgetOnFailure` to it.
 */
import type { TextKey } from '../../../core/i18n';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { FisheriesDashboard } from '../../../gateway/endpoints/fisheryRecords';
import { recordOf } from '../../../gateway/failures';
import type { IconName } from '../../../platform/Icon';

/** Read when the screen opens and when it is pulled. */
export const useDashboard = (options: { forgetOnFailure?: boolean } = {}) =>
  useLoad(readDashboard, { once: true, ...options });

/**
 * Stands outside the hook, so that `useLoad` gets the same function on each render.
 */
const readDashboard = () => recordOf(api.getFisheriesDashboard());

interface Figure {
  icon: IconName;
  label: TextKey;
  /**
   * May give undefined; what to show then is up to the screen.
   */
  value: (dashboard: FisheriesDashboard) => number | undefined;
  /** Calls for somebody to act as soon as it isn't 0. */
  urgent?: boolean;
}

export const FARM_FIGURES: readonly Figure[] = [
  { icon: 'fish-outline', label: 'fisheries.dash.farms', value: ({ farms }) => farms },
  {
    icon: 'shield-checkmark-outline',
    label: 'fisheries.dash.qc',
    // `??` keeps a 0: with `catchReady` 0 and `qcApproved` 5 the figure is 0. The second counts
    // only where the first is absent.
    value: ({ catchReady, qcApproved }) => catchReady ?? qcApproved,
  },
  {
    icon: 'calendar-outline',
    label: 'fisheries.dash.openPlans',
    value: ({ openPlans }) => openPlans,
  },
  {
    icon: 'alert-circle-outline',
    label: 'fisheries.dash.cutoff',
    value: ({ cutoffDueNext72h }) => cutoffDueNext72h,
    urgent: true,
  },
];

/**
 * Begins with the farm figures, so a change to those shows up here too.
 */
export const ALL_FIGURES: readonly Figure[] = [
  ...FARM_FIGURES,
  {
    icon: 'boat-outline',
    label: 'fisheries.dash.exports',
    value: ({ activeExports }) => activeExports,
  },
  {
    icon: 'cube-outline',
    label: 'fisheries.dash.coldBoxes',
    value: ({ coldStorageBoxes }) => coldStorageBoxes,
  },
];
