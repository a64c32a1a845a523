/*
 * Opens the predictions with one card per bucket, each showing how many competitions it holds. A
 * single load feeds all the counts, and a press leads to the bucket's own screen.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../core/i18n';
import { LoadedScreen } from '../core/LoadedScreen';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { PathCard } from '../core/PathCard';
import { colors, spacing } from '../core/theme';
import { PREDICTION_BUCKETS } from './competitions';
import { useCompetitions } from './useCompetitions';

/**
 * The order here is the order of the cards, and each name has to be a key of `PREDICTION_BUCKETS`.
 */
const BUCKETS = ['active', 'closed', 'all'] as const;

export function PredictionsScreen() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const competitions = useCompetitions();
  return (
    <LoadedScreen
      lead={{
        title: t('predictions.title'),
        subtitle: t('predictions.subtitle'),
        icon: 'trophy-outline',
        accent: colors.systemBlue,
      }}
      loaded={competitions}
      failed={t('predictions.loadError')}
    >
      {(list) => (
        <View style={styles.paths}>
          {BUCKETS.map((bucket) => {
            // Each bucket filters the full list by itself, so one competition can count in several
            // cards and the numbers needn't add up. The translated title travels with the route,
            // where it takes precedence over the bucket's own.
            const { title, subtitle, icon, accent, holds } = PREDICTION_BUCKETS[bucket];
            return (
              <PathCard
                key={bucket}
                primary={bucket === 'active'}
                icon={icon}
                color={accent}
                title={t(title)}
                hint={t(subtitle)}
                value={list.filter(holds).length}
                onPress={() =>
                  navigation.navigate('PredictionsBucket', { bucket, title: t(title) })
                }
              />
            );
          })}
        </View>
      )}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({ paths: { gap: spacing.sm, paddingTop: spacing.md } });
