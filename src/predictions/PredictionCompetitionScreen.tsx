/*
 * Shows one prediction competition in three tabs and sends the user's score predictions. Fixtures
 * and leaderboard are read together, the side bets by their own hook, and `useAllLoaded` joins
 * both into the one state that the screen shows and reloads. A press on a `FixtureCard` opens the
 * sheet; what it submits goes through `write`, which gets the request, a proof of success and the
 * data to show. The sheet lies outside `LoadedScreen`, so it doesn't depend on what that renders.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FEmpty } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { LoadedScreen } from '../core/LoadedScreen';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { ownWords } from '../core/ownWords';
import { changed } from '../core/proofs';
import { SegmentTabs } from '../core/SegmentTabs';
import { colors, spacing, typography } from '../core/theme';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLoad } from '../core/useLoad';
import { useMinute } from '../core/useMinute';
import { useWrite } from '../core/useWrite';
import { isSameId } from '../core/idOf';
import { api } from '../gateway/api';
import type {
  PredictionFixtureRecord,
  PredictionStanding,
  ScorePrediction,
} from '../gateway/endpoints/predictions';
import { FixtureCard } from './FixtureCard';
import { sortFixturesByKickoff } from './fixtures';
import { LeaderboardTab } from './LeaderboardTab';
import { predictionOf, type PredictionDraft } from './prediction';
import { PredictionSheet } from './PredictionSheet';
import { SideBetsTab } from './SideBetsTab';
import { useSideBets } from './useSideBets';

const ACCENT = colors.systemBlue;

/**
 * Both requests run at once, and if one fails the whole read fails, so the screen never gets
 * fixtures without a leaderboard. The user's own standing comes with the leaderboard's answer.
 */
async function readCompetition(competitionId: string) {
  const [fixtures, leaderboard] = await Promise.all([
    api.getPredictionFixtures(competitionId),
    api.getPredictionLeaderboard(competitionId),
  ]);
  return {
    fixtures: sortFixturesByKickoff(listOf(fixtures.data)),
    leaderboard: listOf(leaderboard.data),
    standing: leaderboard.myRank,
  };
}

export function PredictionCompetitionScreen({ route }: ScreenProps<'PredictionCompetition'>) {
  const { competitionId, title } = route.params;
  // The key makes another competition start afresh; without it the chosen tab and an open sheet
  // would carry over to the new id.
  return <Competition key={competitionId} competitionId={competitionId} title={title} />;
}

function Competition({ competitionId, title }: { competitionId: string; title?: string }) {
  const { t } = useTranslation();
  const now = useMinute();
  const [tab, setTab] = useState<'matches' | 'sideBets' | 'leaderboard'>('matches');
  // Closing only turns `open` off and leaves `fixture` in place, so the sheet still has its
  // content while it goes away.
  const [sheet, setSheet] = useState<{ open: boolean; fixture?: PredictionFixtureRecord }>({
    open: false,
  });
  const competition = useLoad(() => readCompetition(competitionId), { once: true });
  // `all` is declared on the next line, which works because the callback reads it only when
  // called. It must not be called while this hook is still running.
  const sideBets = useSideBets(competitionId, async () => all.reload());
  const all = useAllLoaded([competition], [sideBets.loaded]);
  // Writes work on the competition's data alone, but their reload is the joint one and so brings
  // in the side bets too.
  const { write, busy } = useWrite('prediction', { ...competition, reload: all.reload });

  // Sends what was typed and closes the sheet if it still shows just that. Say 2-1 is sent and the
  // user types 3-1 meanwhile: `hasChanged` gives true and the sheet stays. If the sheet was closed
  // or opened for another match, `sheet` is no longer the same object, and that newer state is
  // left alone.
  const submitPrediction = async (
    fixture: PredictionFixtureRecord,
    draft: PredictionDraft,
    hasChanged: () => boolean,
  ) => {
    // Built once, so the request, the proof and the data shown all speak of the same prediction.
    const prediction = predictionOf(fixture, draft);
    const isThisOne = ({ _id }: PredictionFixtureRecord) => isSameId(_id, fixture._id);
    // The proof finds this fixture in the competition's data and compares its saved prediction
    // with the one sent. `show` replaces `myPrediction` in this one fixture and keeps the others
    // as they are.
    const isSaved = await write({
      key: fixture._id,
      request: () => api.submitPrediction(fixture._id, prediction),
      proof: changed(
        ({ fixtures: now }) => now.find(isThisOne),
        ({ myPrediction }) => isSame(myPrediction, prediction),
      ),
      show: (now) => ({
        ...now,
        fixtures: now.fixtures.map((one) =>
          isThisOne(one) ? { ...one, myPrediction: prediction } : one,
        ),
      }),
    });
    // After a failure the sheet stays open with the typed scores, ready to be sent again.
    if (!isSaved) return;
    // The user may have typed on or opened another one meanwhile.
    if (!hasChanged()) setSheet((shown) => (shown === sheet ? { ...shown, open: false } : shown));
  };

  // The defaults only stand in until the first data arrives; the content is rendered when
  // `competition.data` exists.
  const { fixtures = [], leaderboard = [], standing } = competition.data ?? {};
  return (
    <>
      <LoadedScreen
        lead={{
          title: ownWords(title) || t('predictions.title'),
          subtitle: t('predictions.competitionSubtitle'),
          icon: 'trophy-outline',
          accent: ACCENT,
        }}
        loaded={{ ...all, data: competition.data && all.data }}
        failed={t('predictions.loadError')}
      >
        {() => (
          <View style={styles.content}>
            <SegmentTabs
              tabs={[
                { id: 'matches', label: t('predictions.tabMatches') },
                { id: 'sideBets', label: t('predictions.tabSideBets') },
                { id: 'leaderboard', label: t('predictions.tabLeaderboard') },
              ]}
              active={tab}
              onChange={setTab}
              accent={ACCENT}
            />
            {standing ? <StandingCard standing={standing} /> : null}
            {tab === 'matches' ? (
              <>
                <AppText style={styles.note}>{t('predictions.regulationTimeNote')}</AppText>
                {fixtures.length === 0 ? (
                  <FCard>
                    <FEmpty
                      icon="football-outline"
                      accent={ACCENT}
                      label={t('predictions.noMatches')}
                    />
                  </FCard>
                ) : null}
                {fixtures.map((fixture) => (
                  <FixtureCard
                    key={fixture._id}
                    fixture={fixture}
                    now={now}
                    onPredict={() => setSheet({ open: true, fixture })}
                  />
                ))}
              </>
            ) : null}
            {tab === 'sideBets' ? <SideBetsTab bets={sideBets} /> : null}
            {tab === 'leaderboard' ? <LeaderboardTab entries={leaderboard} /> : null}
          </View>
        )}
      </LoadedScreen>
      {sheet.fixture ? (
        <PredictionSheet
          visible={sheet.open}
          fixture={sheet.fixture}
          busy={busy}
          onSubmit={(...typed) => void submitPrediction(sheet.fixture!, ...typed)}
          onClose={() => setSheet({ ...sheet, open: false })}
        />
      ) : null}
    </>
  );
}

/**
 * With no saved prediction the first comparison already fails, so `saved` is there for the next
 * two. A winner saved as null counts as none: a saved 2-1 with null equals a sent 2-1 without a
 * winner.
 */
const isSame = (
  saved: PredictionFixtureRecord['myPrediction'],
  { homeScore, awayScore, predictedWinner }: ScorePrediction,
) =>
  saved?.homeScore === homeScore &&
  saved.awayScore === awayScore &&
  (saved.predictedWinner || undefined) === predictedWinner;

/**
 * A player without a rank gets a dash and 0 points; side points have a line only above 0.
 */
function StandingCard({ standing }: { standing: PredictionStanding }) {
  const { t } = useTranslation();
  const { rank, totalPoints, sidePoints } = standing;
  return (
    <FCard style={styles.standing}>
      <AppText style={styles.rank}>
        {t('predictions.myRank', { rank: rank ?? '—', points: totalPoints ?? 0 })}
      </AppText>
      {(sidePoints ?? 0) > 0 ? (
        <AppText style={styles.note}>
          {t('predictions.mySidePoints', { points: sidePoints })}
        </AppText>
      ) : null}
    </FCard>
  );
}

/**
 * The border adds two hex digits of opacity to the accent, which therefore has to be a six-digit
 * hex colour.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  standing: { borderColor: `${ACCENT}55` },
  rank: { ...typography.headline, fontWeight: '700' },
});
