/*
 * Shows the two side bets of a competition, on the champion and on the semi-finalists, with the
 * teams as chips to choose from. Choices, sending and loading all live in the `bets` form that is
 * passed in; a press calls it, and the new picks come back as props. `SideBetsTab` first settles
 * whether there is anything to bet on, then fills two `BetCard`s, which decide by `isOpen` whether
 * the chips and button appear.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard, FEmpty } from '../core/cards';
import { Chip } from '../core/Chip';
import { formatDateTimeJalali } from '../core/dates';
import { useTranslation } from '../core/i18n';
import { joinFacts } from '../core/joinFacts';
import { listOf } from '../core/listOf';
import { NotLoaded, NotRefreshed } from '../core/LoadedPart';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { colors, spacing, typography } from '../core/theme';
import { SEMI_FINALISTS, type SideBetsForm } from './useSideBets';

const ACCENT = colors.systemBlue;

export function SideBetsTab({ bets }: { bets: SideBetsForm }) {
  const { t } = useTranslation();
  const { loaded, offer, picks, points, busy } = bets;
  const failed = t('predictions.loadError');
  const teams = listOf(offer?.knockoutTeams);
  // Asked before the check for an empty offer, or a load that is running or has failed would read
  // as "unavailable". Once an offer is there, a later failure no longer hides the cards;
  // `NotRefreshed` gets it instead.
  if (!offer && (loaded.loading || loaded.error !== undefined)) {
    return <NotLoaded loaded={loaded} accent={ACCENT} failed={failed} />;
  }
  // An offer without teams counts as none, since there would be no chips to choose from.
  if (!offer || teams.length === 0) {
    return (
      <FCard>
        <FEmpty
          icon="trophy-outline"
          accent={ACCENT}
          label={t('predictions.sideBetsUnavailable')}
        />
      </FCard>
    );
  }
  // Either part may be missing from the offer. Its card then shows as closed, without a deadline,
  // and its hint falls back to 20 points for the champion or 3 for each semi-finalist, as it also
  // does for 0.
  const { champion, semiFinal } = offer;
  // Adds the points won to the pick: 20 won gives the pick and a text with 20, while 0 or no value
  // leaves the pick alone.
  const withPoints = (pick: string, won = 0) =>
    joinFacts(pick, won > 0 && t('predictions.yourPoints', { n: won }));
  // The semi-final button needs exactly `SEMI_FINALISTS` picks, no fewer and no more, and the line
  // above it counts towards that number. Both buttons wait while `busy` is set.
  return (
    <>
      <NotRefreshed loaded={loaded} failed={failed} />
      <BetCard
        title={t('predictions.championBetTitle')}
        hint={t('predictions.championBetHint', { points: champion?.points || 20 })}
        closesAt={champion?.closesAt}
        isOpen={champion?.open}
        pick={
          picks.champion &&
          withPoints(t('predictions.yourChampionPick', { team: picks.champion }), points?.champion)
        }
      >
        <TeamChips teams={teams} chosen={[picks.champion]} onPress={bets.chooseChampion} />
        <Button
          label={t('predictions.submitChampionPick')}
          disabled={busy}
          onPress={bets.submitChampion}
        />
      </BetCard>
      <BetCard
        title={t('predictions.semiFinalBetTitle')}
        hint={t('predictions.semiFinalBetHint', { points: semiFinal?.pointsPerTeam || 3 })}
        closesAt={semiFinal?.closesAt}
        isOpen={semiFinal?.open}
        state={t('predictions.semiFinalSelected', {
          count: picks.semiFinal.length,
          total: SEMI_FINALISTS,
        })}
        pick={
          picks.semiFinal.length > 0 &&
          withPoints(joinFacts(...picks.semiFinal.map(ownWords)), points?.semiFinal)
        }
      >
        <TeamChips teams={teams} chosen={picks.semiFinal} onPress={bets.toggleSemiFinalist} />
        <Button
          label={t('predictions.submitSemiFinalPick')}
          disabled={busy || picks.semiFinal.length !== SEMI_FINALISTS}
          onPress={bets.submitSemiFinal}
        />
      </BetCard>
    </>
  );
}

interface BetCardProps {
  title: string;
  hint: string;
  /**
   * Only shown; a deadline that has passed doesn't close the card by itself.
   */
  closesAt?: string;
  /**
   * Missing counts as closed.
   */
  isOpen?: boolean;
  /**
   * How far the choice has got; it shows on a closed card too.
   */
  state?: string;
  /** What the user has chosen. */
  pick: string | false;
  /** Chooses and sends, while the bet is open. */
  children: ReactNode;
}

/**
 * A closed card puts a notice in place of `children`, so chips and button go together. The pick
 * stands outside that choice and stays readable after the bet has closed.
 */
function BetCard({ title, hint, closesAt, isOpen, state, pick, children }: BetCardProps) {
  const { t } = useTranslation();
  return (
    <FCard style={styles.card}>
      <View>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.hint}>{hint}</AppText>
        {closesAt ? (
          <AppText style={styles.hint}>
            {`${t('predictions.deadline')}: ${formatDateTimeJalali(closesAt)}`}
          </AppText>
        ) : null}
      </View>
      {state ? <AppText style={styles.state}>{state}</AppText> : null}
      {isOpen ? (
        children
      ) : (
        <AppText style={styles.closed}>{t('predictions.sideBetClosed')}</AppText>
      )}
      {pick ? <AppText style={styles.pick}>{pick}</AppText> : null}
    </FCard>
  );
}

interface TeamChipsProps {
  teams: readonly string[];
  /**
   * Matched with `teams` by the exact text, so a name spelt differently leaves its chip unmarked.
   * A single choice comes as a list of one.
   */
  chosen: readonly string[];
  onPress: (team: string) => void;
}

/**
 * The name is also the key, so `teams` must not hold the same one twice.
 */
function TeamChips({ teams, chosen, onPress }: TeamChipsProps) {
  return (
    <Row style={styles.chips}>
      {teams.map((team) => (
        <View key={team} style={styles.chip}>
          <Chip
            label={team}
            active={chosen.includes(team)}
            accent={ACCENT}
            onPress={() => onPress(team)}
          />
        </View>
      ))}
    </Row>
  );
}

/**
 * Three chips at 30% take 90% of the line and leave a tenth for the two gaps; a fourth would need
 * 120% and wraps.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  title: { ...typography.headline, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  state: { ...typography.subhead, fontWeight: '600', color: ACCENT },
  closed: { ...typography.subhead, fontWeight: '600', color: colors.systemOrange },
  pick: { ...typography.subhead, fontWeight: '600' },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  // Three to a line, which they fill; fewer where names are long.
  chip: { flexGrow: 1, minWidth: '30%', maxWidth: '100%' },
});
