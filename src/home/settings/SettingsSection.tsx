import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardRow } from '../../core/CardRow';
import { FCard, FSection } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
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

/** Leads to another screen. */
export function LinkRow(props: Omit<ComponentProps<typeof CardRow>, 'children'>) {
  const { navChevronName } = useNavigationDirection();
  return (
    <CardRow {...props}>
      <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
    </CardRow>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
});
