/*
 * Draws the tournament list, with the player's own next match and a create button for managers
 * above it. Two loads, the list and the own match, are merged into one `tournaments` object, and
 * that object goes to the list screen, to each card and to the create sheet, so a reload asked for
 * from there refreshes both. Cards send joins and starts through `useWrite`, together with a test
 * that recognises the change in the tournament list. Who may manage and who has joined is decided
 * in `./tournament`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard, FPill } from '../../../core/cards';
import { useTranslation, type Translate } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ListScreen } from '../../../core/ListScreen';
import { ownWords } from '../../../core/ownWords';
import { decided } from '../../../core/proofs';
import { refreshWith } from '../../../core/refreshWith';
import { Row } from '../../../core/Row';
import { colors, spacing, tinted, typography } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import { useLoad, type Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import type {
  TableSoccerBracketMatch,
  TableSoccerTournament,
} from '../../../gateway/endpoints/games';
import { useAuth } from '../../../session/AuthProvider';
import { CreateTournamentSheet } from './CreateTournamentSheet';
import { hasJoined, isTournamentManager, problemsOf, type TournamentDraft } from './tournament';

/**
 * Navigation stays with the parent: opening hands over just the tournament's id, while playing
 * hands over the whole bracket match.
 */
interface TableSoccerTournamentsProps {
  onBack: () => void;
  onOpenTournament: (tournamentId: string) => void;
  /** Without it the player's next match is only told. */
  onPlayTournamentMatch?: (match: TableSoccerBracketMatch) => void;
}

const readTournaments = async () => listOf((await api.getTableSoccerTournaments()).data);

/** Null for none, which may also come as a record without anything in it. */
async function readOwnMatch(): Promise<TableSoccerBracketMatch | null> {
  const { data } = await api.getMyTableSoccerTournamentMatch();
  // An empty object is truthy, so without the key count `{}` would pass as a match and draw a card
  // with "…" for the opponent. Null keeps the card away, and the whole top area too for a player
  // who is no manager.
  return data && Object.keys(data).length > 0 ? data : null;
}

/**
 * The numbers are strings because the fields hold typed text. 4 and 16 are also what
 * `./tournament` takes for a field left blank and what `countLine` assumes for a missing limit, so
 * a change here belongs in those places as well.
 */
const EMPTY_DRAFT: TournamentDraft = { title: '', minPlayers: '4', maxPlayers: '16' };

export function TableSoccerTournaments({
  onBack,
  onOpenTournament,
  onPlayTournamentMatch,
}: TableSoccerTournamentsProps) {
  const { t } = useTranslation();
  const isManager = isTournamentManager(useAuth().user);
  const [creating, setCreating] = useState(false);
  // The draft lives in this component and not in the sheet. Closing the sheet changes `creating`
  // alone, so nothing here clears what was typed.
  const form = useDraft(EMPTY_DRAFT, problemsOf);
  const list = useLoad(readTournaments, { once: true });
  const ownMatch = useLoad(readOwnMatch, { once: true, forgetOnFailure: true });
  // The order matters: `error` and `reload` come after the spread and so replace whatever
  // `refreshWith` gives under those names. The list's error goes first, and the own match's error
  // shows when the list has none.
  const tournaments = {
    ...refreshWith(list, ownMatch),
    error: list.error ?? ownMatch.error,
    // Both requests run side by side, and the promise settles as failed as soon as one of them
    // rejects. `void` drops the pair of results, so callers get a promise of nothing.
    reload: async () => void (await Promise.all([list.reload(), ownMatch.reload()])),
  };
  return (
    <>
      <ListScreen
        lead={{
          title: t('tableSoccer.tournaments'),
          icon: 'trophy',
          accent: colors.systemOrange,
          onBackPress: onBack,
        }}
        top={
          isManager || ownMatch.data ? (
            <>
              {isManager ? (
                <Button
                  icon="add"
                  accent={colors.systemOrange}
                  label={t('tableSoccer.createTournament')}
                  onPress={() => setCreating(true)}
                />
              ) : null}
              {ownMatch.data ? (
                <OwnMatchCard match={ownMatch.data} onPlay={onPlayTournamentMatch} />
              ) : null}
            </>
          ) : null
        }
        list={tournaments}
        keyOf={({ _id }) => _id}
        row={(tournament) => (
          <TournamentCard
            tournament={tournament}
            onOpen={onOpenTournament}
            tournaments={tournaments}
          />
        )}
        empty={{ label: t('tableSoccer.tournamentsEmpty') }}
      />
      <CreateTournamentSheet
        visible={creating}
        onClose={() => setCreating(false)}
        form={form}
        tournaments={tournaments}
      />
    </>
  );
}

interface OwnMatchCardProps {
  match: TableSoccerBracketMatch;
  onPlay?: (match: TableSoccerBracketMatch) => void;
}

function OwnMatchCard({ match, onPlay }: OwnMatchCardProps) {
  const { t } = useTranslation();
  // The dots stand in while the opponent's name is null or undefined, as it can be in a bracket
  // whose other side is not known yet.
  const opponent = t('tableSoccer.vs', { name: match.opponentName ?? '…' });
  return (
    <FCard style={[styles.card, tinted(colors.systemGreen)]}>
      <View>
        <AppText style={styles.title}>{t('tableSoccer.yourBracketMatch')}</AppText>
        <AppText style={styles.detail}>
          {joinFacts(ownWords(match.tournamentTitle), opponent)}
        </AppText>
      </View>
      {onPlay ? (
        <Button label={t('tableSoccer.playBracketMatch')} onPress={() => onPlay(match)} />
      ) : null}
    </FCard>
  );
}

interface TournamentCardProps {
  tournament: TableSoccerTournament;
  onOpen: (tournamentId: string) => void;
  /**
   * The merged object of the screen, not the bare list, so that a write from a card also concerns
   * the own match above.
   */
  tournaments: Loaded<readonly TableSoccerTournament[]>;
}

function TournamentCard({ tournament, onOpen, tournaments }: TournamentCardProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const { _id, title, status = '' } = tournament;
  // The name holds the tournament's id, which keeps the writes of one card apart from those of
  // another. `busyKey` is compared with 'join' and 'start' below: the button with that key shows
  // as busy, while both are disabled as long as any key is set.
  const { write, busyKey } = useWrite(`tournament ${_id}`, tournaments);
  // A status that is missing or has no entry in `STATES` is drawn as over. The buttons look at the
  // raw status instead, so such a tournament offers neither joining nor starting.
  const state = STATES[isState(status) ? status : 'over'];
  const count = countLine(t, tournament);
  const isOpen = status === 'open';

  // Shared by both buttons. The proof finds this tournament by id in a list and puts `isDone` to
  // it: for a join, whether the user is among the participants; for a start, whether the status is
  // 'active'. It therefore rests on the list's data and not on what the request answers.
  const change = (
    key: string,
    request: () => Promise<object>,
    isDone: (now: TableSoccerTournament) => boolean,
  ) =>
    void write({
      key,
      request,
      proof: decided((now) => now.find((one) => isSameId(one._id, _id)), isDone),
    });

  // The heading and count form one pressable with a single spoken label, made of title, state and
  // count. The buttons are its siblings, not its children, so pressing one does not also open the
  // tournament.
  return (
    <FCard style={styles.card}>
      <Pressable
        {...buttonA11y([title, t(state.label), count].join('. '))}
        onPress={() => onOpen(_id)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Row style={styles.heading}>
          <AppText style={[styles.title, styles.grow]}>{ownWords(title)}</AppText>
          <View style={styles.badge}>
            <FPill label={t(state.label)} color={state.color} />
          </View>
        </Row>
        <AppText style={styles.detail}>{count}</AppText>
      </Pressable>
      {isOpen && !hasJoined(tournament, user) ? (
        <Button
          kind="tinted"
          accent={colors.systemBlue}
          label={t('tableSoccer.joinTournament')}
          busy={busyKey === 'join'}
          disabled={busyKey !== undefined}
          onPress={() =>
            change(
              'join',
              () => api.joinTableSoccerTournament(_id),
              (now) => hasJoined(now, user),
            )
          }
        />
      ) : null}
      {isOpen && isTournamentManager(user) ? (
        <Button
          kind="tinted"
          label={t('tableSoccer.startTournament')}
          busy={busyKey === 'start'}
          disabled={busyKey !== undefined}
          onPress={() =>
            change(
              'start',
              () => api.startTableSoccerTournament(_id),
              (now) => now.status === 'active',
            )
          }
        />
      ) : null}
    </FCard>
  );
}

/**
 * The keys are the statuses the service sends, except that `over` also serves for every unknown
 * one and must stay. Cards read this table while rendering, after the module has loaded, so it may
 * stand below them.
 */
const STATES = {
  open: { label: 'tableSoccer.tournamentOpen', color: colors.systemGreen },
  active: { label: 'tableSoccer.tournamentActive', color: colors.systemBlue },
  cancelled: { label: 'tableSoccer.tournamentCancelled', color: colors.systemRed },
  over: { label: 'tableSoccer.tournamentDone', color: colors.tertiaryLabel },
} as const;

/**
 * `Object.hasOwn` leaves out inherited names: with `in`, a status such as 'toString' would count
 * as known and yield a function without label or colour.
 */
const isState = (status: string): status is keyof typeof STATES => Object.hasOwn(STATES, status);

/**
 * The defaults fill in for undefined alone; a null would come through as it is.
 */
function countLine(
  t: Translate,
  {
    status,
    participantCount: count = 0,
    minPlayers: min = 4,
    maxPlayers: max = 16,
  }: TableSoccerTournament,
): string {
  if (status !== 'open') return t('tableSoccer.participants', { count, max });
  // With a minimum of 4 and a maximum of 16, 3 players give the line with 3 and 4, what is still
  // needed to start; from the 4th on, it gives 4 and 16.
  return count < min
    ? t('tableSoccer.participantsToStart', { count, min })
    : t('tableSoccer.participantsReady', { count, max });
}

/**
 * The title grows into the room beside the badge, and the badge may take at most half of the row,
 * so a long state label cannot push the title out.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  heading: { alignItems: 'flex-start', gap: spacing.xs },
  grow: { flex: 1 },
  badge: { maxWidth: '50%' },
  pressed: { opacity: 0.8 },
  title: { ...typography.headline, fontWeight: '700' },
  detail: { ...typography.subhead, color: colors.secondaryLabel },
});
