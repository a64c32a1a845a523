import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { formatDate } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { decided } from '../../core/proofs';
import { Row } from '../../core/Row';
import { colors, spacing, tint, typography } from '../../core/theme';
import { fromLeft } from '../../core/twoScripts';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { SportSession } from '../../gateway/endpoints/sport';
import { showAlert } from '../../platform/alert';
import { Icon } from '../../platform/Icon';
import { sessionAction } from './sessionAction';

const TYPES = { volleyball: 'sport.typeVolleyball', futsal: 'sport.typeFutsal' } as const;
const isKnown = (type: string): type is keyof typeof TYPES => Object.hasOwn(TYPES, type);

interface SessionCardProps {
  session: SportSession;
  sessions: Loaded<readonly SportSession[]>;
}

export function SessionCard({ session, sessions }: SessionCardProps) {
  const { t, i18n } = useTranslation();
  const { _id, sportType = '', note, filled, capacity } = session;
  const { write, busy } = useWrite(`sport session ${_id}`, sessions);

  const isThisOne = (one: SportSession) => isSameId(one._id, _id);
  /** What the gateway will say of the session once the user is on its list, or off it. */
  const change = (iAmRegistered: boolean) => ({
    proof: decided(
      (now: readonly SportSession[]) => now.find(isThisOne),
      (now) => Boolean(now.iAmRegistered) === iAmRegistered,
    ),
    show: (now: readonly SportSession[]) =>
      now.map((one) =>
        isThisOne(one)
          ? { ...one, iAmRegistered, canCancel: iAmRegistered && !one.pastCancelDeadline }
          : one,
      ),
  });
  const signUp = () =>
    void write({
      ...change(true),
      request: () => api.registerSportSession(_id),
      done: t('sport.registerSuccess'),
      failed: t('sport.registerError'),
    });
  const withdraw = () =>
    void write({
      ...change(false),
      request: () => api.cancelSportRegistration(_id),
      done: t('sport.cancelSuccess'),
      failed: t('sport.cancelError'),
    });

  const askToSignUp = () => {
    if (!session.pastCancelDeadline) {
      signUp();
      return;
    }
    showAlert(t('sport.afterNoonTitle'), t('sport.afterNoonWarn'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('sport.registerAnyway'), onPress: signUp },
    ]);
  };
  const askToWithdraw = () =>
    showAlert(t('sport.cancelTitle'), t('sport.cancelConfirm'), [
      { text: t('common.back'), style: 'cancel' },
      { text: t('sport.cancelMine'), style: 'destructive', onPress: withdraw },
    ]);

  const { label, does, disabled } = sessionAction(session);
  return (
    <FCard style={styles.card}>
      <Row style={styles.heading}>
        <View style={styles.titles}>
          <AppText style={styles.title}>
            {isKnown(sportType) ? t(TYPES[sportType]) : ownWords(sportType) || '—'}
          </AppText>
          <AppText style={styles.day}>
            {formatDate(session.dateKey || session.date, i18n.language) || '—'}
          </AppText>
        </View>
        <Row style={styles.places}>
          <Icon name="people-outline" size={16} color={colors.systemGreen} />
          <AppText style={styles.placesText}>{fromLeft(`${filled ?? 0}/${capacity ?? 0}`)}</AppText>
        </Row>
      </Row>
      {note ? <AppText style={styles.note}>{ownWords(note)}</AppText> : null}
      <Registrants people={listOf(session.registrants)} />
      {does ? (
        <Button
          kind={does === 'signUp' ? 'filled' : 'tinted'}
          accent={does === 'signUp' ? undefined : colors.systemRed}
          label={t(label)}
          busy={busy}
          disabled={disabled}
          onPress={does === 'signUp' ? askToSignUp : askToWithdraw}
        />
      ) : (
        <AppText style={styles.closed}>{t(label)}</AppText>
      )}
      {disabled ? <AppText style={styles.hint}>{t('sport.cancelClosedHint')}</AppText> : null}
    </FCard>
  );
}

function Registrants({ people }: { people: readonly { name?: string }[] }) {
  const { t } = useTranslation();
  return (
    <View style={styles.registrants}>
      <AppText style={styles.registrantsTitle}>{t('sport.registrantsTitle')}</AppText>
      {people.length === 0 ? (
        <AppText style={styles.registrant}>{t('sport.noRegistrants')}</AppText>
      ) : (
        people.map(({ name }, index) => (
          <AppText key={index} style={styles.registrant}>
            {`${index + 1}. ${ownWords(name)}`}
          </AppText>
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  heading: { alignItems: 'flex-start', gap: spacing.sm },
  titles: { flex: 1 },
  title: { ...typography.headline, fontWeight: '700' },
  day: { ...typography.subhead, color: colors.secondaryLabel },
  places: {
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: tint(colors.systemGreen),
  },
  placesText: { ...typography.footnote, fontWeight: '700', color: colors.systemGreen },
  note: { ...typography.subhead, color: colors.secondaryLabel },
  registrants: { gap: 2, padding: spacing.sm, borderRadius: 14, backgroundColor: colors.fill },
  registrantsTitle: { ...typography.footnote, fontWeight: '600' },
  registrant: { ...typography.footnote, color: colors.secondaryLabel },
  hint: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
  closed: {
    ...typography.callout,
    padding: spacing.sm,
    borderRadius: 16,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.tertiaryLabel,
    backgroundColor: colors.fill,
  },
});
