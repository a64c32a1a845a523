import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { colors, spacing, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import { useAuth } from '../session/AuthProvider';
import { profileFields, profileName } from './profile';
import { SettingsSection } from './SettingsSection';

export function ProfileSection() {
  const { t, i18n } = useTranslation();
  const { user } = useAuth();
  const { rowDirection } = useNavigationDirection();
  return (
    <SettingsSection title={t('settings.profileTitle')}>
      <View style={[styles.person, { flexDirection: rowDirection }]}>
        <View style={styles.avatar}>
          <Icon name="person" size={26} color={colors.systemGreen} />
        </View>
        <AppText style={styles.name}>{profileName(user, t)}</AppText>
      </View>
      {profileFields(user, t, i18n.tValue).map((field) => (
        <ProfileField key={field.label} {...field} />
      ))}
    </SettingsSection>
  );
}

function ProfileField({ label, value }: { label: string; value: string }) {
  const { rowDirection } = useNavigationDirection();
  return (
    <View accessible style={[styles.field, { flexDirection: rowDirection }]}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText numberOfLines={3} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: 14, padding: spacing.cellPaddingHorizontal },
  avatar: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: `${colors.systemGreen}1F`,
  },
  name: { ...typography.title3, flex: 1, lineHeight: 32 },
  field: {
    alignItems: 'baseline',
    gap: 6,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: spacing.cellPaddingVertical,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  label: { ...typography.subhead, width: 80, lineHeight: 24, color: colors.secondaryLabel },
  value: { ...typography.subhead, flex: 1, lineHeight: 24 },
});
