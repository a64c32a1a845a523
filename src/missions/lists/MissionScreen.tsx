/*
 * The first screen of the missions: a card for each bucket with its count, and one for the
 * accounts. A single load of all missions feeds every count, and pressing a bucket's card opens
 * the list for it. The accounts card is worded by what the user may see but leads to the same
 * screen for everyone. A failed load leaves the cards usable, with dashes for counts.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation, type TextKey } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { CardPair, PathCard } from '../../core/PathCard';
import { colors, spacing } from '../../core/theme';
import type { IconName } from '../../platform/Icon';
import { useAuth } from '../../session/AuthProvider';
import { mayBrowseMissionAccounts } from '../missionRoles';
import { missionsIn, type MissionBucket } from './bucketRows';
import { BUCKET_LOOKS } from './looks';
import { useMissions } from './useMissions';

/**
 * Holds text keys instead of finished texts, so the constants below can be made once, outside the
 * component, and are translated at each render.
 */
interface Path {
  bucket: MissionBucket;
  title: TextKey;
  hint: TextKey;
  icon: IconName;
}

/**
 * The icons here are those of the cards. They need not match BUCKET_LOOKS, which has a different
 * one for the list of this bucket.
 */
const PENDING: Path = {
  bucket: 'pending',
  title: 'mission.pathPendingTitle',
  hint: 'mission.pathPendingHint',
  icon: 'alert-circle',
};
const IN_PROGRESS: Path = {
  bucket: 'in_progress',
  title: 'mission.pathInProgressTitle',
  hint: 'mission.pathInProgressHint',
  icon: 'navigate',
};
const COPIES: Path = {
  bucket: 'cc',
  title: 'mission.pathCcTitle',
  hint: 'mission.pathCcHint',
  icon: 'mail-outline',
};
const HISTORY: Path = {
  bucket: 'history',
  title: 'mission.pathHistoryTitle',
  hint: 'mission.pathHistoryHint',
  icon: 'archive',
};
const ALL: Path = {
  bucket: 'all',
  title: 'mission.allMissionsTitle',
  hint: 'mission.allMissionsHint',
  icon: 'apps-outline',
};

/** Where a user's missions stand, and the ways on. */
export function MissionScreen() {
  const { t } = useTranslation();
  const { user } = useAuth();
  const navigation = useMainNavigation();
  const missions = useMissions();
  const { data, error } = missions;

  // The colour is taken from BUCKET_LOOKS, so a card and the list it opens agree. An empty bucket
  // shows 0; the dash means that the missions are not known.
  const cardOf = ({ bucket, title, hint, icon }: Path) => ({
    icon,
    title: t(title),
    hint: t(hint),
    color: BUCKET_LOOKS[bucket].color,
    value: data ? missionsIn(bucket, data).length : '—',
    onPress: () => navigation.navigate('MissionBucket', { bucket, title: t(title) }),
  });
  // The const assertions keep the keys as literal types, which t needs to accept them.
  const [accountTitle, accountHint] = mayBrowseMissionAccounts(user)
    ? (['missionAccounting.title', 'missionAccounting.expertEntryHint'] as const)
    : (['missionAccounting.myAccount', 'missionAccounting.myEntryHint'] as const);

  // The screen is given a flag in place of the missions. While loading, it is undefined; after a
  // failure without data, it is true and isOld is false; with missions, both are true. The content
  // takes its counts from cardOf, not from this flag.
  return (
    <LoadedScreen
      lead={{
        title: t('nav.missions'),
        subtitle: t('mission.headerSubtitle'),
        icon: 'briefcase',
        accent: colors.systemOrange,
        actionIcon: 'add',
        actionAccessibilityLabel: t('nav.missionCreate'),
        onActionPress: () => navigation.navigate('MissionCreate'),
      }}
      // The ways on stay open when the missions can't be read.
      loaded={{
        ...missions,
        data: data !== undefined || error !== undefined || undefined,
        isOld: data !== undefined,
      }}
      failed={t('mission.loadError')}
    >
      {() => (
        <View style={styles.cards}>
          <PathCard primary {...cardOf(PENDING)} />
          <CardPair>
            <PathCard half {...cardOf(IN_PROGRESS)} />
            <PathCard half {...cardOf(COPIES)} />
          </CardPair>
          <PathCard {...cardOf(HISTORY)} />
          <PathCard
            icon="calculator-outline"
            color={colors.systemTeal}
            title={t(accountTitle)}
            hint={t(accountHint)}
            onPress={() => navigation.navigate('MissionAccounting')}
          />
          <PathCard {...cardOf(ALL)} />
        </View>
      )}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.sm, paddingTop: spacing.md } });
