import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { HeadButton } from '../core/HeadButton';
import { useTranslation } from '../core/i18n';
import { colors, typography } from '../core/theme';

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
        <HeadButton icon="person-outline" label={t('common.settings')} onPress={onOpenSettings} />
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
  title: { ...typography.title2, marginTop: 14 },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
