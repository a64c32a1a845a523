import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { useTranslation } from '../core/i18n';
import { colors, typography } from '../core/theme';
import { Icon } from '../platform/Icon';

interface HomeHeroProps {
  line: string;
  onOpenSettings: () => void;
}

export const HomeHero = memo(function HomeHero({ line, onOpenSettings }: HomeHeroProps) {
  const { t } = useTranslation();
  return (
    <View>
      <Row style={styles.top}>
        <View style={styles.brand}>
          <AppText style={styles.name}>Velm</AppText>
          <AppText style={styles.kicker}>{t('home.heroKicker')}</AppText>
        </View>
        <Pressable
          {...buttonA11y(t('common.settings'))}
          onPress={onOpenSettings}
          style={({ pressed }) => [styles.profile, pressed && styles.pressed]}
        >
          <Icon name="person-outline" size={22} color={colors.label} />
        </Pressable>
      </Row>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('home.heroTitle')}
      </AppText>
      <AppText style={styles.line}>{line}</AppText>
    </View>
  );
});

const styles = StyleSheet.create({
  top: { gap: 12 },
  brand: { flex: 1 },
  name: { fontSize: 26, lineHeight: 32, fontWeight: '800', color: colors.systemGreen },
  kicker: { ...typography.caption1, color: colors.tertiaryLabel },
  profile: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  pressed: { opacity: 0.7 },
  title: { ...typography.title2, marginTop: 14 },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
