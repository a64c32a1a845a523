/*
 * Shows who is signed in: an avatar with the name, then one line for each field. The user comes
 * from useAuth, and profileName and profileFields turn it into ready texts, with substitutes for
 * what is missing, so the components here only lay them out.
 */
import { StyleSheet, View } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { useTranslation } from '../core/i18n';
import { SideBySide } from '../core/SideBySide';
import { colors, spacing, tint, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import { useAuth } from '../session/AuthProvider';
import { profileFields, profileName } from './profile';
import { SettingsSection } from './SettingsSection';

export function ProfileSection() {
  const { t, i18n } = useTranslation();
  const { user } = useAuth();
  // The translated label is the key of a field, so two fields must not have the same label in any
  // language. Spreading the field passes its label and value as the props of ProfileField.
  return (
    <SettingsSection title={t('settings.profileTitle')}>
      <Row style={styles.person}>
        <View style={styles.avatar}>
          <Icon name="person" size={26} color={colors.systemGreen} />
        </View>
        <AppText style={styles.name}>{profileName(user, t)}</AppText>
      </Row>
      {profileFields(user, t, i18n.tValue).map((field) => (
        <ProfileField key={field.label} {...field} />
      ))}
    </SettingsSection>
  );
}

/**
 * Being accessible as a whole, the line is read out as one element, the label together with its
 * value. A long value, such as an email address, is cut after three lines.
 */
function ProfileField({ label, value }: { label: string; value: string }) {
  return (
    <SideBySide accessible style={styles.field}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText numberOfLines={3} style={styles.value}>
        {value}
      </AppText>
    </SideBySide>
  );
}

/**
 * The minimum width of 80 gives short labels the same column, and the value takes the rest of the
 * line.
 */
const styles = StyleSheet.create({
  person: { gap: 14, padding: spacing.cellPaddingHorizontal },
  avatar: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: tint(colors.systemGreen),
  },
  name: { ...typography.title3, flex: 1 },
  field: {
    alignItems: 'baseline',
    gap: 6,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: spacing.cellPaddingVertical,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  label: { ...typography.subhead, minWidth: 80, color: colors.secondaryLabel },
  value: { ...typography.subhead, flex: 1 },
});
