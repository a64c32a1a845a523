import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { formatDate } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { decided } from '../../core/proofs';
import { Row } from '../../core/Row';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { isSameId } from '../../core/idOf';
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

interface Meeting {
  _id?: string;
  status?: string;
}

interface MeetingCardProps<Own extends Meeting> {
  texts: 'meetingRoom' | 'ceoMeetingApp';
  icon: IconName;
  title: string;
  titleLines: number;
  /** A day key or a date-time. */
  date: string;
  time: string;
  list: Loaded<readonly Own[]>;
  meeting: Own;
  cancel: (id: string) => Promise<object>;
}

/** One's own request for a room or for the chief executive's time. */
export function MeetingCard<Own extends Meeting>({
  texts,
  icon,
  title,
  titleLines,
  date,
  time,
  list,
  meeting: { _id, status = '' },
  cancel,
}: MeetingCardProps<Own>) {
  const { t, i18n } = useTranslation();
  const { write, busy } = useWrite(`${texts} ${_id}`, list);
  const [label, color] = STATUSES[isKnown(status) ? status : 'pending'];

  const askToCancel = (id: string) => {
    const isThisOne = (one: Own) => isSameId(one._id, id);
    const cancelNow = () =>
      write({
        request: () => cancel(id),
        proof: decided(
          (now) => now.find(isThisOne),
          (now) => now.status === 'cancelled',
        ),
        done: t(`${texts}.cancelSuccess`),
        failed: t(`${texts}.cancelError`),
        show: (now) => now.map((one) => (isThisOne(one) ? { ...one, status: 'cancelled' } : one)),
      });
    showAlert(t(`${texts}.cancelRequest`), t(`${texts}.cancelConfirm`), [
      { text: t('common.back'), style: 'cancel' },
      {
        text: t(`${texts}.cancelRequest`),
        style: 'destructive',
        onPress: () => void cancelNow(),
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
      {_id && status === 'pending' ? (
        <Button
          kind="tinted"
          accent={colors.systemRed}
          label={t(`${texts}.cancelRequest`)}
          busy={busy}
          onPress={() => askToCancel(_id)}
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
