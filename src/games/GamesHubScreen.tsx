/*
 * Lets the player pick a game: two cards, each leading to a route of the main navigator. The
 * screen keeps no state; its texts come from translation keys and its presses go straight to
 * navigation.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { useTranslation } from '../core/i18n';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { PathCard } from '../core/PathCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';

/**
 * The names given to navigate must match those in gamesRoutes, where 'TableSoccer' and
 * 'EndlessRunner' are declared without parameters.
 */
export function GamesHubScreen() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const contentPadding = useContentPadding();
  return (
    <ScreenScrollLayout
      lead={{
        title: t('gamesHub.title'),
        subtitle: t('gamesHub.subtitle'),
        icon: 'game-controller',
        accent: colors.systemBlue,
        onBackPress: () => navigation.goBack(),
      }}
      contentContainerStyle={[styles.content, contentPadding]}
    >
      <AppText accessibilityRole="header" style={styles.label}>
        {t('gamesHub.pickGame')}
      </AppText>
      <PathCard
        icon="football"
        title={t('tableSoccer.title')}
        hint={t('gamesHub.tableSoccerSub')}
        color={colors.systemGreen}
        onPress={() => navigation.navigate('TableSoccer')}
      />
      <PathCard
        icon="walk"
        title={t('game.title')}
        hint={t('gamesHub.runnerSub')}
        color={colors.systemOrange}
        onPress={() => navigation.navigate('EndlessRunner')}
      />
    </ScreenScrollLayout>
  );
}

/**
 * Listed before contentPadding in the style array, so the padding wins wherever both set the same
 * property. In label, the spread comes first so that the lines after it can override the
 * typography.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  label: {
    ...typography.footnote,
    marginTop: spacing.md,
    color: colors.secondaryLabel,
    textTransform: 'uppercase',
  },
});
