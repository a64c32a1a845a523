import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CardRow } from '../../core/CardRow';
import { FCard, FSection } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { colors } from '../../core/theme';
import { Icon } from '../../platform/Icon';

interface SettingsSectionProps {
  title: string;
  hint?: string;
  children: ReactNode;
}

export function SettingsSection({ title, hint, children }: SettingsSectionProps) {
  return (
    <View>
      <FSection title={title} hint={hint} />
      <FCard style={styles.card}>{children}</FCard>
    </View>
  );
}

interface LinkRowProps extends Omit<ComponentProps<typeof CardRow>, 'children'> {
  /** A spinner takes the chevron's place; the row can be pressed all the same. */
  loading?: boolean;
}

/** Leads to another screen. */
export function LinkRow({ loading, ...row }: LinkRowProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  return (
    <CardRow {...row}>
      {loading ? (
        <ActivityIndicator
          size="small"
          color={colors.systemGreen}
          accessibilityLabel={t('common.loading')}
        />
      ) : (
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      )}
    </CardRow>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
});
