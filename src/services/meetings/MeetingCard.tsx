import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { formatDate } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import { useSend } from '../../core/useSend';
import { showAlert } from '../../platform/alert';
import { Icon, type IconName } from '../../platform/Icon';

const STATUSES = {
  pending: ['statusPending', colors.systemOrange],
  approved: ['statusApproved', colors.systemGreen],
  rejected: ['statusRejected', colors.systemRed],
  cancelled: ['statusCancelled', colors.systemRed],
} as const;

const isKnown = (status: string): status is keyof typeof STATUSES =>
  Object.hasOwn(STATUSES, status);

interface MeetingCardProps {
  texts: 'meetingRoom' | 'ceoMeetingApp';
  icon: IconName;
  title: string;
  titleLines: number;
  /** A day key or a date-time. */
  date: string;
  time: string;
  status: string | undefined;
  /** Absent where there is nothing to name the request by. */
  onCancel?: () => Promise<void>;
}

/** One's own request for a room or for the chief executive's time. */
export function MeetingCard({
  texts,
  icon,
  title,
  titleLines,
  date,
  time,
  status = '',
  onCancel,
}: MeetingCardProps) {
  const { t, i18n } = useTranslation();
  const { busy, send } = useSend();
  const [label, color] = STATUSES[isKnown(status) ? status : 'pending'];

  const askToCancel = (cancel: () => Promise<void>) => {
    const outcome = { done: t(`${texts}.cancelSuccess`), failed: t(`${texts}.cancelError`) };
    showAlert(t(`${texts}.cancelRequest`), t(`${texts}.cancelConfirm`), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t(`${texts}.cancelRequest`),
        style: 'destructive',
        onPress: () => void send(cancel, outcome),
      },
    ]);
  };

  return (
    <FCard style={styles.card}>
      <Row style={styles.heading}>
        <Icon name={icon} size={20} color={colors.tertiaryLabel} />
        <AppText numberOfLines={titleLines} style={styles.title}>
          {ownWords(title)}
        </AppText>
        <FPill label={t(`${texts}.${label}`)} color={color} />
      </Row>
      <SideBySide style={styles.times}>
        <AppText style={styles.time}>{formatDate(date, i18n.language) || '—'}</AppText>
        <AppText style={styles.time}>{time}</AppText>
      </SideBySide>
      {onCancel && status === 'pending' ? (
        <Button
          kind="tinted"
          accent={colors.systemRed}
          label={t(`${texts}.cancelRequest`)}
          busy={busy}
          onPress={() => askToCancel(onCancel)}
        />
      ) : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  heading: { alignItems: 'flex-start', gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '600' },
  times: { gap: spacing.lg },
  time: { ...typography.subhead, color: colors.secondaryLabel },
});
