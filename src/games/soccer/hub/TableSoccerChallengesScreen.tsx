/*
 * Lets the player find colleagues to challenge and lists the challenges there are, each with what
 * can be done about it. The list is loaded once for the whole screen and passed to the rows and
 * the cards, which give it to useWrite; their proofs look in it for the effect of what was sent.
 * Accepting a challenge, or joining one already accepted, leads out through onJoinChallenge.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { IconRow } from '../../../core/IconRow';
import { listOf } from '../../../core/listOf';
import { LoadedPart } from '../../../core/LoadedPart';
import { ownWords } from '../../../core/ownWords';
import { added, decided } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad, type Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { TableSoccerChallenge, TableSoccerColleague } from '../../../gateway/endpoints/games';
import { fullAnswer } from '../../../gateway/failures';
import { ColleagueSearch } from './ColleagueSearch';
import { useColleagueSearch } from './useColleagueSearch';
import { useIsShown } from './useIsShown';

interface TableSoccerChallengesScreenProps {
  onBack: () => void;
  /** Plays an accepted challenge. */
  onJoinChallenge?: (challengeId: string) => void;
}

/**
 * Stands outside the component, so useLoad gets the same function at each render.
 */
const readChallenges = async () => listOf((await api.getTableSoccerChallenges()).data);

export function TableSoccerChallengesScreen({
  onBack,
  onJoinChallenge,
}: TableSoccerChallengesScreenProps) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  // Kept at this level because the rows of colleagues, drawn here, need its clear once a challenge
  // is sent.
  const colleagues = useColleagueSearch();
  const challenges = useLoad(readChallenges, { once: true });
  return (
    <ScreenScrollLayout
      lead={{
        title: t('tableSoccer.challenges'),
        icon: 'flash',
        accent: colors.systemOrange,
        onBackPress: onBack,
      }}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, contentPadding]}
    >
      <ColleagueSearch
        colleagues={colleagues}
        row={(colleague) => (
          <ColleagueRow
            key={colleague.userId}
            colleague={colleague}
            onSent={colleagues.clear}
            challenges={challenges}
          />
        )}
      />
      <LoadedPart loaded={challenges}>
        {(list) =>
          list.map((challenge) => (
            <ChallengeCard
              key={challenge.id}
              challenge={challenge}
              onJoin={onJoinChallenge}
              challenges={challenges}
            />
          ))
        }
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

interface ColleagueRowProps {
  colleague: TableSoccerColleague;
  onSent: () => void;
  challenges: Loaded<readonly TableSoccerChallenge[]>;
}

function ColleagueRow({ colleague, onSent, challenges }: ColleagueRowProps) {
  const { t } = useTranslation();
  const { userId, name } = colleague;
  const { write, busy } = useWrite('soccer challenge', challenges);
  const challenge = async () => {
    // The proof counts a challenge going out to this name, and only while it is pending: with
    // isIncoming false and the right toName, 'pending' matches and 'accepted' doesn't.
    const sent = await write({
      request: () => api.sendTableSoccerChallenge(userId),
      proof: added(
        (now) => now,
        colleague,
        // Once answered, the next one is another.
        ({ isIncoming, toName, status }) => !isIncoming && toName === name && status === 'pending',
      ),
    });
    // Runs only when the write gave something back, so after a failed one the search stays and the
    // colleague can be pressed again.
    if (sent) onSent();
  };
  return (
    <IconRow
      icon="person-outline"
      color={colors.systemGreen}
      label={[name, t('tableSoccer.challengeSend')]}
      busy={busy}
      onPress={() => void challenge()}
      style={styles.colleague}
    >
      <AppText style={styles.name}>{ownWords(name)}</AppText>
      <AppText style={styles.challenge}>{t('tableSoccer.challengeSend')}</AppText>
    </IconRow>
  );
}

interface ChallengeCardProps {
  challenge: TableSoccerChallenge;
  onJoin?: (challengeId: string) => void;
  challenges: Loaded<readonly TableSoccerChallenge[]>;
}

/**
 * The status decides what the card offers. 'pending' brings the two answers, but only on an
 * incoming challenge; 'accepted' brings the join button, whoever sent it, as long as onJoin was
 * given; any other status leaves just the text. Both answers share one busy flag, so neither can
 * be pressed while the other is under way.
 */
function ChallengeCard({ challenge, onJoin, challenges }: ChallengeCardProps) {
  const { t } = useTranslation();
  const isShown = useIsShown();
  const { id, isIncoming, fromName, toName, status } = challenge;
  // The id makes the name differ from card to card, whereas the rows of colleagues share one name.
  const { write, busy } = useWrite(`soccer challenge ${id}`, challenges);

  const respond = async (accept: boolean) => {
    // The proof wants the challenge out of 'pending' and its status in line with the answer. After
    // accepting, 'accepted' gives true === true; after declining, 'declined' gives false ===
    // false. Without the test for 'pending', an unanswered challenge would pass as declined, since
    // it isn't 'accepted' either.
    const responded = await write({
      request: () => {
        const response = api.respondTableSoccerChallenge(id, accept);
        // Who accepts goes on to the match.
        return accept ? fullAnswer(response) : response;
      },
      proof: decided(
        (now) => now.find((one) => one.id === id),
        (now) => now.status !== 'pending' && (now.status === 'accepted') === accept,
      ),
    });
    // A failed write stops here, and so does a decline, which has no match to go on to.
    if (!responded || !accept) return;
    // The write may succeed without an answer to read; the challenge's own id is then used. An
    // answer that is there but has no id isn't replaced, and then nothing is joined.
    const { answer = { data: { id } } } = responded;
    const matchId = answer.data?.id;
    // Asked after the wait, because the player may have left meanwhile and must not be pulled into
    // a match. The test against null lets an id of 0 through, and String makes a numeric id fit
    // onJoin.
    if (matchId != null && isShown()) onJoin?.(String(matchId));
  };

  return (
    <FCard style={styles.card}>
      <View>
        <AppText style={styles.title}>
          {isIncoming
            ? t('tableSoccer.challengeFrom', { name: fromName ?? '—' })
            : t('tableSoccer.challengeTo', { name: toName ?? '—' })}
        </AppText>
        <AppText style={styles.status}>{ownWords(status)}</AppText>
      </View>
      {status === 'pending' && isIncoming ? (
        <Row style={styles.buttons}>
          <View style={styles.half}>
            <Button
              label={t('tableSoccer.accept')}
              disabled={busy}
              onPress={() => void respond(true)}
            />
          </View>
          <View style={styles.half}>
            <Button
              kind="tinted"
              accent={colors.systemRed}
              label={t('tableSoccer.decline')}
              disabled={busy}
              onPress={() => void respond(false)}
            />
          </View>
        </Row>
      ) : null}
      {status === 'accepted' && onJoin ? (
        <Button label={t('tableSoccer.joinChallenge')} onPress={() => onJoin(id)} />
      ) : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  colleague: { borderRadius: 16, backgroundColor: colors.card },
  name: { ...typography.subhead, flex: 1, fontWeight: '600' },
  challenge: { ...typography.subhead, fontWeight: '700', color: colors.systemGreen },
  card: { gap: spacing.sm },
  title: { ...typography.headline, fontWeight: '700' },
  status: { ...typography.footnote, color: colors.secondaryLabel },
  buttons: { gap: spacing.xs },
  half: { flex: 1 },
});
