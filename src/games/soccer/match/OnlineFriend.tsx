/*
 * Shows one of two views, decided by the room in the online state: without a room code the ways to
 * get a room, with one the card that shows the code. The buttons ask the play object, the answer
 * comes back as new state, and the view follows from it. Opening a room therefore needs no
 * navigation here, and a room that is lost brings the choices back by itself.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { IconRow } from '../../../core/IconRow';
import { ownWords } from '../../../core/ownWords';
import { ScreenLead } from '../../../core/ScreenLead';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, tinted, typography } from '../../../core/theme';
import type { TableSoccerColleague } from '../../../gateway/endpoints/games';
import { ColleagueSearch } from '../hub/ColleagueSearch';
import { useColleagueSearch } from '../hub/useColleagueSearch';
import { OnlineProblemLine, OpponentLine } from './onlineLines';
import { RoomCodeField } from './RoomCodeField';
import type { OnlineTable } from './useOnlinePlay';

/**
 * onBack serves both the header and the plain button at the bottom; onPickFormation is offered
 * only while the room's status is waiting.
 */
interface OnlineFriendProps {
  online: OnlineTable;
  onPickFormation: () => void;
  onBack: () => void;
}

/** A room for a match with somebody chosen. */
export function OnlineFriend({ online, onPickFormation, onBack }: OnlineFriendProps) {
  const { t } = useTranslation();
  const padding = useContentPadding();
  // The busy sign stands above the card or the choices and does not replace them, so the chosen
  // colleague survives a request that fails.
  return (
    <ScreenScrollLayout
      header={
        <>
          <ScreenLead
            title={t('tableSoccer.playWithFriend')}
            subtitle={t('tableSoccer.playWithFriendSub')}
            icon="link"
            onBackPress={onBack}
          />
          {/* In sight however far down the lost room was read. */}
          <OnlineProblemLine online={online} />
        </>
      }
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, padding]}
    >
      {online.state.busy ? (
        <ActivityIndicator color={colors.systemGreen} accessibilityLabel={t('common.loading')} />
      ) : null}
      {online.state.room?.code ? (
        <RoomCard online={online} onPickFormation={onPickFormation} />
      ) : (
        <RoomChoice online={online} />
      )}
      <OpponentLine online={online} />
      <Button kind="plain" label={t('common.back')} onPress={onBack} />
    </ScreenScrollLayout>
  );
}

function RoomCard({ online, onPickFormation }: Omit<OnlineFriendProps, 'onBack'>) {
  const { t } = useTranslation();
  // The parent draws the card only with a code, but by its type the room may be null, hence the
  // empty object. A room that lists no players counts as 0, which is below 2 and reads as waiting.
  const { code, status, players = [] } = online.state.room ?? {};
  return (
    <FCard style={styles.room}>
      <AppText style={styles.centred}>{t('tableSoccer.roomCode')}</AppText>
      <AppText selectable style={styles.code}>
        {code}
      </AppText>
      <AppText style={styles.centred}>{t('tableSoccer.shareCode')}</AppText>
      <AppText accessibilityLiveRegion="polite" style={styles.waiting}>
        {t(players.length < 2 ? 'tableSoccer.waitingOpponent' : 'tableSoccer.starting')}
      </AppText>
      {status === 'waiting' ? (
        <Button kind="tinted" label={t('tableSoccer.pickFormation')} onPress={onPickFormation} />
      ) : null}
    </FCard>
  );
}

/**
 * Offers an invitation, an open room and a code to join, and passes busy to each as disabled, so
 * that no second request starts before the answer. The open room is asked for in a function
 * without arguments, since anything the button handed over would be taken as the person invited.
 * joinRoom can be passed on as it is, because it is an arrow function that keeps its object.
 */
function RoomChoice({ online: { play, state } }: { online: OnlineTable }) {
  const { t } = useTranslation();
  const colleagues = useColleagueSearch();
  // Lasts only as long as the choices are on screen: once a room opens they are unmounted, and
  // nobody is chosen when they return.
  const [invited, setInvited] = useState<TableSoccerColleague>();
  const or = <AppText style={styles.centred}>{t('tableSoccer.or')}</AppText>;
  return (
    <>
      <AppText style={styles.label}>{t('tableSoccer.inviteColleague')}</AppText>
      <ColleagueSearch
        colleagues={colleagues}
        row={(colleague) => {
          // Compared by id, so the mark holds even if a new search brings the same colleague as
          // another object.
          const chosen = colleague.userId === invited?.userId;
          return (
            <IconRow
              key={colleague.userId}
              icon={chosen ? 'checkmark-circle' : 'person-outline'}
              color={colors.systemGreen}
              label={colleague.name ?? ''}
              selected={chosen}
              onPress={() => setInvited(colleague)}
              style={[styles.colleague, chosen && tinted(colors.systemGreen)]}
            >
              <AppText style={styles.name}>{ownWords(colleague.name)}</AppText>
            </IconRow>
          );
        }}
      />
      {invited ? (
        <Button
          label={t('tableSoccer.inviteAndCreate', { name: invited.name })}
          disabled={state.busy}
          onPress={() => play.createRoom(invited)}
        />
      ) : null}
      {or}
      <Button
        kind="tinted"
        label={t('tableSoccer.createOpenRoom')}
        disabled={state.busy}
        onPress={() => play.createRoom()}
      />
      {or}
      <RoomCodeField action={t('tableSoccer.join')} disabled={state.busy} onCode={play.joinRoom} />
    </>
  );
}

/**
 * In a row's style list tinted comes after colleague, so a background that it sets wins over the
 * card colour.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  room: { gap: spacing.sm, marginTop: spacing.sm },
  centred: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  code: { ...typography.largeTitle, textAlign: 'center', letterSpacing: 8 },
  waiting: { ...typography.headline, textAlign: 'center' },
  label: { ...typography.headline, paddingTop: spacing.xs },
  colleague: { borderRadius: 16, backgroundColor: colors.card },
  name: { ...typography.subhead, flex: 1, fontWeight: '600' },
});
