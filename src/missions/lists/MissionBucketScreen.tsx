/*
 * Lists the missions of one bucket, chosen by the route parameter. All missions are loaded through
 * useMissions, and bucketRows narrows them by bucket and type on the device, so a new filter needs
 * no request of its own. In the pending bucket the rows come grouped by role, and a heading is
 * drawn above the first row of each group.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FSection } from '../../core/cards';
import { ChipRow } from '../../core/Chip';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { PathCard } from '../../core/PathCard';
import { spacing } from '../../core/theme';
import { useAuth } from '../../session/AuthProvider';
import { mayFilterMissionTypes } from '../missionRoles';
import { bucketOf, bucketRows, type BucketRow, type MissionTypeFilter } from './bucketRows';
import { BUCKET_LOOKS, ROLE_LOOKS } from './looks';
import { MissionCard } from './MissionCard';
import { useMissions } from './useMissions';

/** The missions of one path of the missions' first screen. */
export function MissionBucketScreen({ route }: ScreenProps<'MissionBucket'>) {
  // A missing or unknown parameter opens the bucket with everything.
  const bucket = bucketOf(route.params?.bucket);
  const { title, subtitle, icon, emptyIcon, color } = BUCKET_LOOKS[bucket];
  const { t } = useTranslation();
  const { user } = useAuth();
  const missions = useMissions();
  const [type, setType] = useState<MissionTypeFilter>('all');
  const mayFilter = mayFilterMissionTypes(user);
  // Stays undefined until the missions are there, so the list and the count can tell loading from
  // an empty bucket. Users who may not filter get all types, whatever the state holds.
  const rows = missions.data && bucketRows(bucket, missions.data, mayFilter ? type : 'all');
  return (
    <ListScreen
      lead={{ title: t(title), subtitle: t(subtitle), icon, accent: color }}
      list={{ ...missions, data: rows }}
      failed={t('mission.loadError')}
      keyOf={({ mission }) => String(mission._id)}
      row={(row) => (
        <>
          <RoleHeading {...row} />
          <MissionCard mission={row.mission} role={row.role} />
        </>
      )}
      top={
        <>
          <PathCard
            icon={icon}
            color={color}
            title={t('mission.bucketCountTitle')}
            hint={t('mission.bucketCountSubtitle')}
            value={rows?.length}
          />
          {mayFilter ? (
            <ChipRow
              choices={[
                { id: 'all', label: t('mission.typeFilterAll') },
                { id: 'daily', label: t('missionDetail.typeDaily') },
                { id: 'hourly', label: t('missionDetail.typeHourly') },
              ]}
              chosen={type}
              onChoose={setType}
            />
          ) : null}
        </>
      }
      empty={{
        icon: emptyIcon,
        label: t('mission.bucketEmptyTitle'),
        hint: t('mission.bucketEmptySubtitle'),
      }}
    />
  );
}

/**
 * Drawn for each row, but only the first of a role carries a count. Two accounting missions have
 * the counts 2 and undefined, which gives one heading ending in "(2)". Outside the pending bucket
 * rows have no role, so no heading appears.
 */
function RoleHeading({ role, roleCount }: BucketRow) {
  const { t } = useTranslation();
  if (!role || !roleCount) return null;
  return (
    <FSection
      compact
      title={`${t(ROLE_LOOKS[role].title)} (${roleCount})`}
      style={styles.heading}
    />
  );
}

const styles = StyleSheet.create({ heading: { marginTop: spacing.xs } });
