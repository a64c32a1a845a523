import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FPill, FSection } from '../../core/cards';
import { formatDateTimeJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { displayUser, isDraft, namesOf, splitRecipients } from '../letter';

/** The words of one letter with its signature, or the whole conversation it belongs to. */
export function LetterText({ letter }: { letter: LetterRecord }) {
  const { t } = useTranslation();
  const { _id, body, senderSignatureDataUrl, fromUserId } = letter;
  const thread = listOf(letter.thread);
  if (thread.length > 1) {
    return (
      <>
        <FSection
          compact
          title={t('correspondence.threadTitle')}
          accent={colors.systemTeal}
          icon="chatbubbles-outline"
          style={styles.heading}
        />
        {thread.map((entry) => (
          <ThreadEntry
            key={String(entry._id)}
            letter={entry}
            isShown={String(entry._id) === String(_id)}
          />
        ))}
      </>
    );
  }
  return (
    <FCard style={styles.card}>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('correspondence.body')}
      </AppText>
      <AppText selectable style={styles.body}>
        {ownWords(body)}
      </AppText>
      {/* An address on the web would tell its owner who reads the letter, and when. */}
      {senderSignatureDataUrl?.startsWith('data:image/') ? (
        <View style={styles.signed}>
          <Image
            accessibilityLabel={t('settings.signatureTitle')}
            source={{ uri: senderSignatureDataUrl }}
            resizeMode="contain"
            style={styles.signature}
          />
          <AppText style={styles.small}>{ownWords(displayUser(fromUserId))}</AppText>
        </View>
      ) : null}
    </FCard>
  );
}

function ThreadEntry({ letter, isShown }: { letter: LetterRecord; isShown: boolean }) {
  const { t } = useTranslation();
  const { body, letterNumber, fromUserId, sentAt, updatedAt } = letter;
  return (
    <FCard style={[styles.card, isShown && styles.shown]}>
      <Row style={styles.head}>
        <AppText style={styles.title}>{ownWords(displayUser(fromUserId))}</AppText>
        <AppText style={styles.small}>{formatDateTimeJalali(sentAt || updatedAt)}</AppText>
      </Row>
      {isDraft(letter) ? (
        <FPill label={t('correspondence.draftInThread')} color={colors.systemOrange} />
      ) : null}
      {letterNumber ? <FPill label={letterNumber} color={colors.systemTeal} /> : null}
      <AppText numberOfLines={2} style={styles.small}>
        {`${t('correspondence.to')}: ${ownWords(namesOf(splitRecipients(letter).to)) || '—'}`}
      </AppText>
      <AppText selectable style={styles.body}>
        {ownWords(body)}
      </AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: spacing.sm, marginBottom: 0 },
  card: { gap: spacing.xs },
  shown: { borderColor: colors.systemTeal },
  head: { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  title: { ...typography.subhead, fontWeight: '700' },
  body: typography.callout,
  small: { ...typography.footnote, color: colors.secondaryLabel },
  signed: { alignItems: 'center', alignSelf: 'flex-start', gap: 4, marginTop: spacing.sm },
  // The ink is dark.
  signature: { width: 180, height: 72, borderRadius: 12, backgroundColor: '#fff' },
});
