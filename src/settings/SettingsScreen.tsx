/*
 * Puts the settings sections on one scrolling screen, with signing out at the end. Sections with
 * data of their own are components from other modules; those that merely open a screen share
 * LinkSection, which gets text keys and a route and translates and navigates itself.
 * LanguageSection switches the language through i18n, and SignOut asks before it calls logout. The
 * sections pass nothing to one another, so their order here is purely the order on the screen.
 */
import { StyleSheet } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { useTranslation, type TextKey } from '../core/i18n';
import { useMainNavigation, type RouteName } from '../core/navigation/MainRoutes';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing } from '../core/theme';
import { unawaited } from '../core/unawaited';
import { showAlert } from '../platform/alert';
import { Icon, type IconName } from '../platform/Icon';
import { useAuth } from '../session/AuthProvider';
import { navigateAppScreen } from '../core/navigation/navigateAppScreen';
import { AboutSection } from './AboutSection';
import { MissionShebasSection } from './MissionShebasSection';
import { ProfileSection } from './ProfileSection';
import { LinkRow, SettingsSection } from './SettingsSection';
import { SignatureSection } from './SignatureSection';

/**
 * The rows appear in this order. "as const" keeps the codes and labels as literal types, so a
 * label is accepted as a text key and not widened to any string.
 */
const LANGUAGES = [
  { code: 'fa', label: 'settings.languageFa' },
  { code: 'en', label: 'settings.languageEn' },
] as const;

export function SettingsScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  // The form for IBANs and its add button are on this screen, so the keyboard may be open during a
  // tap. With "handled", a button gets that first tap; by default it would only close the
  // keyboard.
  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('nav.settings'),
        subtitle: t('settings.headerSubtitle'),
        icon: 'settings-outline',
      }}
      contentContainerStyle={contentPadding}
    >
      <ProfileSection />
      <MissionShebasSection />
      <SignatureSection />
      <LinkSection
        title="settings.wifiConnectTitle"
        hint="settings.wifiConnectDesc"
        icon="wifi"
        label="companyWifi.openList"
        route="CompanyWifi"
      />
      <LinkSection
        title="settings.homeLayoutTitle"
        hint="settings.homeLayoutDesc"
        icon="grid-outline"
        label="settings.homeLayoutOpen"
        route="HomeCustomize"
      />
      <LanguageSection />
      <LinkSection
        title="settings.devicesTitle"
        hint="settings.devicesDesc"
        icon="desktop-outline"
        label="settings.connectWindows"
        route="DesktopPairing"
      />
      <LinkSection
        title="settings.supportTitle"
        hint="settings.supportDesc"
        icon="bug-outline"
        label="settings.reportBug"
        route="BugReport"
      />
      <AboutSection />
      <SignOut />
    </ScreenScrollLayout>
  );
}

interface LinkSectionProps {
  /**
   * A key, not a text: LinkSection translates title, hint and label while rendering, so callers
   * need no translator.
   */
  title: TextKey;
  hint: TextKey;
  icon: IconName;
  label: TextKey;
  /**
   * Opened without parameters, so it must be a screen that can do without them.
   */
  route: RouteName;
}

function LinkSection({ title, hint, icon, label, route }: LinkSectionProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  return (
    <SettingsSection title={t(title)} hint={t(hint)}>
      <LinkRow icon={icon} title={t(label)} onPress={() => navigateAppScreen(navigation, route)} />
    </SettingsSection>
  );
}

/**
 * Both languages are listed at all times, and pressing the selected one calls changeLanguage again
 * with the same code.
 */
function LanguageSection() {
  const { t, i18n } = useTranslation();
  return (
    <SettingsSection title={t('settings.language')} hint={t('settings.languageDesc')}>
      {LANGUAGES.map(({ code, label }, index) => {
        // The codes must match exactly: with the language at 'en', the second row gets the
        // checkmark and the first gets none. The divider depends on the index instead, so it stays
        // above the second row whichever is selected.
        const selected = i18n.language === code;
        return (
          <ActionRow
            key={code}
            icon="language-outline"
            title={t(label)}
            selected={selected}
            divided={index > 0}
            onPress={() => unawaited(() => i18n.changeLanguage(code))}
          >
            {selected ? <Icon name="checkmark" size={22} color={colors.systemGreen} /> : null}
          </ActionRow>
        );
      })}
    </SettingsSection>
  );
}

/**
 * Signing out takes two steps: the row only opens the question, and logout runs from the
 * destructive button of the alert. Cancel has no handler, so choosing it leaves the session as it
 * is.
 */
function SignOut() {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const ask = () =>
    showAlert(t('settings.logoutConfirmTitle'), t('settings.logoutConfirmMessage'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('auth.logout'), style: 'destructive', onPress: () => void logout() },
    ]);
  // The row sits in a bare RowCard, not a SettingsSection, because it has no title or hint; the
  // margin sets it apart from the section above.
  return (
    <RowCard style={styles.signOut}>
      <ActionRow danger icon="log-out-outline" title={t('auth.logout')} onPress={ask} />
    </RowCard>
  );
}

const styles = StyleSheet.create({
  signOut: { marginTop: spacing.lg },
});
