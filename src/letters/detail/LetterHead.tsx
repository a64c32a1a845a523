import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FPill } from '../../core/cards';
import { formatDateTimeJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { displayUser, namesOf, orgsLabel, splitRecipients } from '../letter';

/** What a letter is about, and between whom. */
export function LetterHead({ letter }: { letter: LetterRecord }) {
  const { t } = useTranslation();
  const { letterNumber, subject, sentAt, fromUserId, fromOrganizationId } = letter;
  const { to, cc } = splitRecipients(letter);
  return (
    <>
      <FCard style={styles.card}>
        <FPill
          label={letterNumber || t('correspondence.pendingNumber')}
          color={letterNumber ? colors.systemTeal : colors.systemOrange}
        />
        {subject ? <AppText style={styles.subject}>{ownWords(subject)}</AppText> : null}
        <AppText style={styles.small}>{formatDateTimeJalali(sentAt) || '—'}</AppText>
        <Row style={styles.people}>
          <Party label={t('correspondence.from')} names={displayUser(fromUserId)} />
          <Party label={t('correspondence.to')} names={namesOf(to) || '—'} />
        </Row>
      </FCard>
      <FCard style={styles.card}>
        <AppText style={styles.line}>
          {ownWords(fromOrganizationId?.name || orgsLabel(fromUserId)) || '—'}
        </AppText>
        {cc.length > 0 ? (
          <AppText style={styles.line}>
            {`${t('correspondence.cc')}: ${ownWords(namesOf(cc))}`}
          </AppText>
        ) : null}
      </FCard>
    </>
  );
}

function Party({ label, names }: { label: string; names: string }) {
  return (
    <View accessible style={styles.party}>
      <AppText style={styles.small}>{label}</AppText>
      <AppText numberOfLines={2} style={styles.names}>
        {ownWords(names)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  subject: { ...typography.title3, fontWeight: '700' },
  small: { ...typography.footnote, color: colors.secondaryLabel },
  people: { alignItems: 'stretch', gap: spacing.xs },
  party: { flex: 1, padding: spacing.sm, borderRadius: 14, backgroundColor: colors.fill },
  names: { ...typography.subhead, fontWeight: '600' },
  line: typography.subhead,
});
