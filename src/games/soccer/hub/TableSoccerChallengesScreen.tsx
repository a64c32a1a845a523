import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { delivery } from '../../../core/delivery';
import { useTranslation } from '../../../core/i18n';
import { IconRow } from '../../../core/IconRow';
import { listOf } from '../../../core/listOf';
import { LoadedPart } from '../../../core/LoadedPart';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { TableSoccerChallenge, TableSoccerColleague } from '../../../gateway/endpoints/games';
import { answered } from '../../../gateway/failures';
import type { Id } from '../../../gateway/url';
import { ColleagueSearch } from './ColleagueSearch';
import { useColleagueSearch } from './useColleagueSearch';
import { useIsShown } from './useIsShown';

interface TableSoccerChallengesScreenProps {
  onBack: () => void;
  /** Plays an accepted challenge. */
  onJoinChallenge?: (challengeId: string) => void;
}

const readChallenges = async () => listOf((await api.getTableSoccerChallenges()).data);

export function TableSoccerChallengesScreen({
  onBack,
  onJoinChallenge,
}: TableSoccerChallengesScreenProps) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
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
            reload={challenges.reload}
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
              reload={challenges.reload}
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
  reload: () => Promise<void>;
}

function ColleagueRow({ colleague: { userId, name }, onSent, reload }: ColleagueRowProps) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const [deliver] = useState(delivery);
  const isWaiting = ({ isIncoming, toName, status }: TableSoccerChallenge) =>
    !isIncoming && toName === name && status === 'pending';
  const challenge = () =>
    void send(async () => {
      try {
        await deliver(
          () => answered(api.sendTableSoccerChallenge(userId)),
          async () => (await readChallenges()).some(isWaiting),
        );
        onSent();
      } finally {
        await reload();
      }
    });
  return (
    <IconRow
      icon="person-outline"
      color={colors.systemGreen}
      label={`${name}. ${t('tableSoccer.challengeSend')}`}
      busy={busy}
      onPress={challenge}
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
  reload: () => Promise<void>;
}

function ChallengeCard({ challenge, onJoin, reload }: ChallengeCardProps) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const [deliver] = useState(delivery);
  const isShown = useIsShown();
  const { id, isIncoming, fromName, toName, status } = challenge;

  const respond = (accept: boolean) =>
    void send(async () => {
      try {
        const isAnswered = (now: TableSoccerChallenge) =>
          now.id === id && now.status !== 'pending' && (now.status === 'accepted') === accept;
        let matchId: Id | undefined = id;
        await deliver(
          async () => {
            matchId = (await answered(api.respondTableSoccerChallenge(id, accept))).data?.id;
          },
          async () => (await readChallenges()).some(isAnswered),
        );
        if (accept && matchId != null && isShown()) onJoin?.(String(matchId));
      } finally {
        await reload();
      }
    });

  return (
    <FCard style={styles.card}>
      <View>
        <AppText style={styles.title}>
          {isIncoming
            ? t('tableSoccer.challengeFrom', { name: fromName })
            : t('tableSoccer.challengeTo', { name: toName })}
        </AppText>
        <AppText style={styles.status}>{ownWords(status)}</AppText>
      </View>
      {status === 'pending' && isIncoming ? (
        <Row style={styles.buttons}>
          <View style={styles.half}>
            <Button label={t('tableSoccer.accept')} disabled={busy} onPress={() => respond(true)} />
          </View>
          <View style={styles.half}>
            <Button
              kind="tinted"
              accent={colors.systemRed}
              label={t('tableSoccer.decline')}
              disabled={busy}
              onPress={() => respond(false)}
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
