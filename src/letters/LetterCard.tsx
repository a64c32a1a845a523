import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FPill } from '../core/cards';
import { formatDateTimeJalali } from '../core/dates';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { RowCard } from '../core/RowCard';
import { colors, spacing, typography } from '../core/theme';
import type { LetterRecord } from '../gateway/endpoints/correspondence';
import { Icon } from '../platform/Icon';
import { displayUser, isDraft } from './letter';

interface LetterCardProps {
  letter: LetterRecord;
  /** A six-digit hex colour. */
  accent: string;
  withSender: boolean;
  onOpen: (letter: LetterRecord) => void;
}

/** A letter in its folder; a new one is marked. */
export const LetterCard = memo(function LetterCard({
  letter,
  accent,
  withSender,
  onOpen,
}: LetterCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const { letterNumber, subject, unread, fromUserId, sentAt, updatedAt } = letter;
  const number =
    letterNumber ||
    t(isDraft(letter) ? 'correspondence.draftLabel' : 'correspondence.pendingNumber');
  const sender = withSender ? displayUser(fromUserId) : '';
  const date = formatDateTimeJalali(sentAt || updatedAt);
  const label = [unread && t('correspondence.unread'), subject, sender, number, date];
  return (
    <RowCard>
      <Pressable
        {...buttonA11y(label.filter(Boolean).join('. '))}
        onPress={() => onOpen(letter)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Row style={styles.row}>
          <View style={styles.texts}>
            <Row style={styles.head}>
              <FPill label={number} color={accent} />
              {unread ? <View style={[styles.dot, { backgroundColor: accent }]} /> : null}
            </Row>
            {subject ? (
              <AppText numberOfLines={2} style={[styles.subject, unread && styles.newSubject]}>
                {ownWords(subject)}
              </AppText>
            ) : null}
            {sender ? (
              <AppText numberOfLines={1} style={styles.sender}>
                {ownWords(sender)}
              </AppText>
            ) : null}
            <AppText style={styles.date}>{date}</AppText>
          </View>
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
          <View style={[styles.bar, { backgroundColor: unread ? accent : colors.tertiaryLabel }]} />
        </Row>
      </Pressable>
    </RowCard>
  );
});

const styles = StyleSheet.create({
  pressed: { backgroundColor: colors.fill },
  row: { gap: spacing.sm },
  texts: { flex: 1, gap: 4, paddingVertical: 14, paddingHorizontal: spacing.md },
  head: { gap: spacing.xs },
  dot: { width: 10, height: 10, borderRadius: 5 },
  subject: { ...typography.callout, fontWeight: '600' },
  newSubject: { fontWeight: '800' },
  sender: { ...typography.footnote, color: colors.secondaryLabel },
  date: { ...typography.caption1, color: colors.tertiaryLabel },
  bar: { alignSelf: 'stretch', width: 5 },
});
