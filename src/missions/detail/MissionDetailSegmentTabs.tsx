/*
 * Gives the tab strip its orange, which a caller's own accent overrides.
 */
import { SegmentTabs, type SegmentTabsProps } from '../../core/SegmentTabs';
import { colors } from '../../core/theme';

export const MissionDetailSegmentTabs = <Id extends string>(props: SegmentTabsProps<Id>) => (
  <SegmentTabs accent={colors.systemOrange} {...props} />
);
