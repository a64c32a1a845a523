/*
 * Shows the installed version, a link to the changelog and a row that looks for an update.
 * useUpdateCheck holds what was found and whether a check or an install is running;
 * updateOfferTexts turns a find into the title, message and button of an offer under the row.
 * Checking and installing are separate presses, so nothing is installed from here until the
 * offer's button is pressed.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { ActionRow } from '../core/ActionRow';
import { useTranslation } from '../core/i18n';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { LiveRegion } from '../core/readOut';
import { colors, spacing, typography } from '../core/theme';
import { navigateAppScreen } from '../core/navigation/navigateAppScreen';
import { getInstalledAppVersion } from '../updates/appInfo';
import { LinkRow, SettingsSection } from './SettingsSection';
import { updateOfferTexts } from './updateOfferTexts';
import { useUpdateCheck } from './useUpdateCheck';

/**
 * Read once when the module is loaded, not on each render.
 */
const INSTALLED_VERSION = getInstalledAppVersion();

export function AboutSection() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  // The two flags act on different controls: checking makes the check row busy and changes its
  // title, while installing disables that row and makes the offer's button busy.
  const { found, checking, installing, handleCheckUpdate, runInstallUpdate } = useUpdateCheck();
  // With nothing found this is the falsy value of found itself, so the markup tests it for truth
  // and doesn't compare it with null.
  const offer = found && updateOfferTexts(found, t);

  // LiveRegion stays mounted without an offer, because a screen reader announces changes inside a
  // region that is already there. Its style is null until then, or an empty padded box with a
  // border would show.
  return (
    <SettingsSection title={t('settings.aboutTitle')}>
      <AppText style={styles.version}>
        {t('settings.version', { version: INSTALLED_VERSION })}
      </AppText>
      <LinkRow
        divided
        icon="newspaper-outline"
        title={t('settings.changelogOpen')}
        onPress={() => navigateAppScreen(navigation, 'Changelog')}
      />
      <ActionRow
        divided
        icon="refresh"
        title={t(checking ? 'settings.checkingUpdate' : 'settings.checkUpdate')}
        busy={checking}
        disabled={installing}
        onPress={() => void handleCheckUpdate()}
      />
      <LiveRegion style={offer ? styles.offer : null}>
        {offer ? (
          <>
            <AppText style={styles.title}>{offer.title}</AppText>
            <AppText style={styles.message}>{offer.message}</AppText>
            <Button
              icon="download-outline"
              label={offer.button}
              busy={installing}
              busyLabel={t('settings.updateDownloading')}
              onPress={() => void runInstallUpdate()}
            />
          </>
        ) : null}
      </LiveRegion>
    </SettingsSection>
  );
}

const styles = StyleSheet.create({
  version: {
    ...typography.subhead,
    padding: spacing.cellPaddingHorizontal,
    color: colors.secondaryLabel,
  },
  offer: {
    gap: spacing.xs,
    padding: spacing.cellPaddingHorizontal,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.cardElevated,
  },
  title: { ...typography.headline },
  message: {
    ...typography.subhead,
    marginBottom: spacing.xs,
    color: colors.secondaryLabel,
  },
});
