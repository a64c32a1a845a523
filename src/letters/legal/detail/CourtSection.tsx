import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { changed } from '../../../core/proofs';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft, unbroken } from '../../../core/twoScripts';
import { api } from '../../../gateway/api';
import type { CourtCase, CourtItem, LegalRequest } from '../../../gateway/endpoints/legal';
import { COURT_LISTS, CourtItemForm } from './CourtItemForm';
import { NoneCard, Section } from './Section';
import type { Writing } from './useRequest';

interface CourtSectionProps {
  request: LegalRequest;
  isTeam: boolean;
  writing: Writing;
}

export function CourtSection({ request, isTeam, writing }: CourtSectionProps) {
  const { t } = useTranslation();
  const { court = {}, status } = request;
  const { id, busy, busyKey, run } = writing;
  const openCase = () =>
    run({
      key: 'court',
      request: () => api.updateLegalCourt(id, { enabled: true }),
      proof: changed(
        (now) => now,
        (now) => Boolean(now.court?.enabled),
      ),
      show: (now) => ({ ...now, court: { ...now.court, enabled: true } }),
    });
  if (!court.enabled && status !== 'litigating') {
    return (
      <Section title={t('legal.court.title')}>
        {isTeam ? (
          <Button
            kind="tinted"
            accent={colors.systemOrange}
            icon="hammer-outline"
            label={t('legal.court.enable')}
            busy={busyKey === 'court'}
            disabled={busy}
            onPress={() => void openCase()}
          />
        ) : (
          <NoneCard text={t('legal.court.none')} />
        )}
      </Section>
    );
  }
  const { courtName } = court;
  return (
    <Section title={t('legal.court.title')}>
      <FCard style={styles.card}>
        <AppText style={styles.name}>
          {joinFacts(ownWords(courtName), caseNumberOf(court)) || t('legal.court.open')}
        </AppText>
        {COURT_LISTS.filter((list) => listOf(court[list]).length > 0).map((list) => (
          <View key={list}>
            <AppText style={styles.list}>{t(`legal.court.${list}`)}</AppText>
            {listOf(court[list]).map((item) => (
              <AppText key={item._id} style={styles.item}>
                {lineOf(item)}
              </AppText>
            ))}
          </View>
        ))}
        {isTeam ? <CourtItemForm {...writing} /> : null}
      </FCard>
    </Section>
  );
}

/** A Persian line would turn the parts of a bare number round, or end after one of them. */
const caseNumberOf = ({ caseNumber = '' }: CourtCase): string =>
  /^[\d\s/-]+$/.test(caseNumber) ? fromLeft(unbroken(caseNumber)) : ownWords(caseNumber);

const lineOf = ({ title, amount, note }: CourtItem): string =>
  joinFacts(ownWords(title), amount == null ? '' : String(amount), ownWords(note));

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  name: { ...typography.subhead, fontWeight: '700' },
  list: { ...typography.footnote, color: colors.tertiaryLabel },
  item: typography.subhead,
});
