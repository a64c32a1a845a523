/*
 * Draws the home screen's notices: a failed load, a partly failed load and the state of location
 * tracking. Nothing here decides whether a notice is due or keeps state; the parent mounts one
 * when it applies and passes in callbacks or a ready notice object. Both load notices offer a
 * retry, and the one for a full failure can also be closed.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { useTranslation } from '../core/i18n';
import { SoftBanner } from '../core/SoftBanner';
import { useReadOut } from '../core/readOut';
import { colors, spacing, tinted, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { TrackingNotice } from './trackingStatus';

export function LoadErrorBanner({ onRetry, onClose }: { onRetry(): void; onClose(): void }) {
  const { t } = useTranslation();
  // Takes the same text that is drawn below, so change both keys together.
  useReadOut(t('home.loadError'));
  return (
    <View accessibilityRole="alert" style={[styles.notice, tinted(colors.systemRed)]}>
      <Row style={styles.line}>
        <Icon name="cloud-offline-outline" size={20} color={colors.systemRed} />
        <AppText style={styles.text}>{t('home.loadError')}</AppText>
      </Row>
      <Row style={styles.actions}>
        <NoticeButton label={t('common.retry')} color={colors.label} onPress={onRetry} />
        <NoticeButton label={t('common.close')} color={colors.secondaryLabel} onPress={onClose} />
      </Row>
    </View>
  );
}

interface NoticeButtonProps {
  label: string;
  /**
   * Colours the label alone; the fill comes from styles.action and is the same for both buttons.
   */
  color: string;
  onPress: () => void;
}

function NoticeButton({ label, color, onPress }: NoticeButtonProps) {
  // The style is a function because Pressable passes it the press state; while not pressed the
  // array holds false, which React Native skips.
  return (
    <Pressable
      {...buttonA11y(label)}
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <AppText style={[styles.actionText, { color }]}>{label}</AppText>
    </Pressable>
  );
}

export function PartialDataNotice({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <SoftBanner
      icon="alert-circle-outline"
      color={colors.systemOrange}
      text={t('home.loadPartial')}
      action={{ label: t('common.retry'), onPress: onRetry }}
    />
  );
}

/** Tells whether and why the phone's location is recorded. */
export const TrackingBanner = memo(function TrackingBanner({ notice }: { notice: TrackingNotice }) {
  // memo compares notice by identity, so the parent must hand over the same object while the
  // status is unchanged. The body and the warning are drawn only when their keys are set.
  const { t } = useTranslation();
  return (
    <Row style={[styles.notice, styles.line, tinted(notice.color)]}>
      <Icon name={notice.icon} size={20} color={notice.color} />
      <View style={styles.grow}>
        <AppText style={[styles.title, { color: notice.color }]}>{t(notice.titleKey)}</AppText>
        {notice.bodyKey && <AppText style={styles.body}>{t(notice.bodyKey)}</AppText>}
        {notice.warningKey && (
          <AppText accessibilityRole="alert" style={styles.warning}>
            {t(notice.warningKey)}
          </AppText>
        )}
      </View>
    </Row>
  );
});

/**
 * The tint follows notice in the style arrays, so it wins where both set a property. The flex of
 * text and grow gives the words the width left beside the icon, so long ones wrap.
 */
const styles = StyleSheet.create({
  notice: { padding: 14, borderRadius: 16, borderWidth: 1 },
  line: { alignItems: 'flex-start', gap: 10 },
  grow: { flex: 1 },
  text: { ...typography.footnote, flex: 1 },
  title: { ...typography.footnote, fontWeight: '700' },
  body: { ...typography.caption1, color: colors.secondaryLabel },
  warning: {
    ...typography.caption1,
    marginTop: 4,
    fontWeight: '700',
    color: colors.systemRed,
  },
  actions: { alignItems: 'stretch', gap: 8, marginTop: 8 },
  action: {
    minHeight: spacing.minTouchTarget,
    minWidth: 88,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: colors.fill,
  },
  actionText: { ...typography.footnote, fontWeight: '700', textAlign: 'center' },
  pressed: { opacity: 0.7 },
});
