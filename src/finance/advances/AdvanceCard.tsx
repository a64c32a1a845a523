/*
 * Shows one advance as a card, both in lists of one's own requests and where others' requests are
 * looked at. Whether `requester` is given decides the layout: the name then takes the heading and
 * the amount moves to a line of its own. Callers put their own parts, such as decision buttons, in
 * through `children`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { formatDateTimeJalali } from '../../core/dates';
import { Fact } from '../../core/Fact';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, tintBorder, typography } from '../../core/theme';
import type { AdvanceRequest } from '../../gateway/endpoints/finance';
import { statusLook, toman } from './advance';

interface AdvanceCardProps {
  advance: AdvanceRequest;
  /** Heads the card where people see the advances of others. */
  requester?: string;
  /**
   * Makes the heading pressable; without it the same heading is plain text. It needs `requester`
   * beside it, which names the button for screen readers.
   */
  onOpenRequester?: () => void;
  /** Marks the card; a six-digit hex colour. */
  accent?: string;
  /** Stands above the way to the printed form. */
  children?: ReactNode;
}

export function AdvanceCard({
  advance,
  requester,
  onOpenRequester,
  accent,
  children,
}: AdvanceCardProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  // The default keeps `_id` a string for the print route, which is given it as a parameter.
  const { _id = '', amount, reason, status, createdAt } = advance;
  // `label` is a translation key, not a text, so it still has to go through `t`.
  const { label, color } = statusLook(status);
  const title = <AppText style={styles.title}>{requester ?? toman(amount, t)}</AppText>;
  return (
    <FCard style={[styles.card, accent ? { borderColor: tintBorder(accent) } : null]}>
      <SideBySide style={styles.head}>
        {onOpenRequester ? (
          <Pressable {...buttonA11y(requester)} onPress={onOpenRequester} style={styles.person}>
            {title}
          </Pressable>
        ) : (
          title
        )}
        <FPill label={t(label)} color={color} />
      </SideBySide>
      {requester ? <Fact label={t('finance.labelAmount')} value={toman(amount, t)} /> : null}
      {reason ? <Fact label={t('finance.reasonLabel')} value={reason} lines={3} /> : null}
      <Fact label={t('finance.labelDate')} value={formatDateTimeJalali(createdAt)} />
      {children}
      <Button
        kind="plain"
        icon="print-outline"
        label={t('finance.print')}
        onPress={() => navigation.navigate('FinancePrint', { advanceId: _id })}
      />
    </FCard>
  );
}

/**
 * `head` wraps, so that a long name pushes the status onto the next line instead of squeezing it.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, paddingBottom: spacing.xs },
  head: { flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.xs },
  person: { minHeight: spacing.minTouchTarget, justifyContent: 'center' },
  title: { ...typography.headline, fontWeight: '700', color: colors.label },
});
