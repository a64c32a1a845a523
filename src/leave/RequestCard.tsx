import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FPill } from '../core/cards';
import { Fact } from '../core/Fact';
import { useTranslation, type TextKey } from '../core/i18n';
import { spacing, typography } from '../core/theme';

interface RequestCardProps {
  status: { label: TextKey; color: string };
  title: string;
  /** Left out where there is no value. */
  facts: readonly (readonly [label: TextKey, value: string | undefined])[];
  /** A six-digit hex colour. */
  border?: string;
  /** Further texts and buttons. */
  children?: ReactNode;
}

/** A leave request: how it stands, whose or what it is, and its facts. */
export function RequestCard({ status, title, facts, border, children }: RequestCardProps) {
  const { t } = useTranslation();
  return (
    <FCard style={[styles.card, border ? { borderColor: border } : null]}>
      <FPill label={t(status.label)} color={status.color} />
      <AppText numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      <View>
        {facts.map(([label, value]) =>
          value === undefined ? null : <Fact key={label} label={t(label)} value={value} />,
        )}
      </View>
      {children}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  title: { ...typography.callout, fontWeight: '700' },
});
