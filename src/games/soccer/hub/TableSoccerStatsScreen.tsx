/*
 * Shows the player's own figures: the season, the daily challenge, the career and the past
 * matches, with a choice of looks among them. The figures and the unlocked looks come from one
 * load and reach Cards when it is done. The looks chosen are a record apart, which Looks reads
 * after mounting and saves whole at each pick.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard } from '../../../core/cards';
import { Chip } from '../../../core/Chip';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { unawaited } from '../../../core/unawaited';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type {
  TableSoccerDaily,
  TableSoccerMyStats,
  TableSoccerPastMatch,
} from '../../../gateway/endpoints/games';
import { recordOf } from '../../../gateway/failures';
import { COSMETICS } from './cosmetics';
import {
  CLASSIC_LOOKS,
  loadCosmetics,
  saveCosmetics,
  type TableSoccerCosmeticChoice,
} from './keptRecords';

export function TableSoccerStatsScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation();
  const stats = useLoad(() => recordOf(api.getTableSoccerMyStats()), { once: true });
  return (
    <LoadedScreen
      lead={{
        title: t('tableSoccer.statsDashboard'),
        subtitle: ownWords(stats.data?.profile?.name),
        icon: 'stats-chart',
        accent: colors.systemBlue,
        onBackPress: onBack,
      }}
      loaded={stats}
    >
      {(shown) => <Cards {...shown} />}
    </LoadedScreen>
  );
}

/**
 * The answer may come with parts missing, and the defaults keep the cards standing: without daily,
 * DailyCard gets no props and shows 0 of 3; without stats, the career shows zeros and a dash for
 * the rank.
 */
function Cards({
  season,
  daily = {},
  stats = {},
  unlockedCosmetics,
  matchHistory,
}: TableSoccerMyStats) {
  const { t } = useTranslation();
  const { wins = 0, losses = 0, points = 0, rank = '—' } = stats;
  return (
    <View style={styles.cards}>
      <Card title={t('tableSoccer.season')}>
        {season?.label ? <AppText style={styles.line}>{ownWords(season.label)}</AppText> : null}
        <AppText style={styles.line}>
          {t('tableSoccer.seasonPoints', { pts: season?.points ?? 0, wins: season?.wins ?? 0 })}
        </AppText>
      </Card>
      <DailyCard {...daily} />
      <Card title={t('tableSoccer.careerStats')}>
        <AppText style={styles.line}>
          {t('tableSoccer.statsLine', { wins, losses, points })}
        </AppText>
        <AppText style={styles.line}>{t('tableSoccer.rankLine', { rank })}</AppText>
      </Card>
      <Looks unlocked={listOf(unlockedCosmetics)} />
      <Card title={t('tableSoccer.matchHistory')}>
        {listOf(matchHistory).map((match) => (
          <AppText key={match.id} style={styles.line}>
            {fromLeft(resultLine(match))}
          </AppText>
        ))}
      </Card>
    </View>
  );
}

/**
 * Only these two results have a letter of their own; resultLine gives 'D' to the rest.
 */
const RESULT_LETTERS: Readonly<Record<string, string>> = { win: 'W', loss: 'L' };

function resultLine({
  result = '',
  myScore = 0,
  oppScore = 0,
  opponentName = '—',
}: TableSoccerPastMatch) {
  // The test for an own key keeps a result such as 'constructor' from finding an inherited member.
  // 'win' gives 'W'; 'draw' or an empty result gives false, which becomes 'D'. A win by 3 to 1
  // over an opponent without a name reads 'W · 3-1 · —'.
  const letter = (Object.hasOwn(RESULT_LETTERS, result) && RESULT_LETTERS[result]) || 'D';
  return `${letter} · ${myScore}-${oppScore} · ${opponentName}`;
}

/**
 * completed is shown as it was received and isn't worked out from progress and target.
 */
function DailyCard({ progress = 0, target = 3, completed }: TableSoccerDaily) {
  const { t } = useTranslation();
  return (
    <Card title={t('tableSoccer.dailyChallenge')}>
      <AppText style={styles.line}>
        {t('tableSoccer.dailyProgress', { done: progress, target })}
      </AppText>
      {completed ? <AppText style={styles.done}>{t('tableSoccer.dailyDone')}</AppText> : null}
    </Card>
  );
}

function Looks({ unlocked }: { unlocked: readonly string[] }) {
  const { t } = useTranslation();
  // Undefined until the kept looks have been read; meanwhile no chip is active and picking does
  // nothing.
  const [choice, setChoice] = useState<TableSoccerCosmeticChoice>();
  useEffect(() => unawaited(async () => setChoice(await loadCosmetics())), []);

  // A locked look is only dimmed and its chip still takes a press, so it is turned away here. The
  // classic look of its kind passes even if the unlocked ones don't list it.
  const pickCosmetic = (kind: keyof TableSoccerCosmeticChoice, id: string) => {
    // One kept look must not overwrite the other before it has been read.
    if (!choice || !(unlocked.includes(id) || CLASSIC_LOOKS[kind] === id)) return;
    // Both looks are saved as one record, so the other one is copied along: picking 'disc_gold'
    // over a 'disc_classic' with 'field_night' keeps 'field_night'. A new object also lets React
    // see the change.
    const next = { ...choice, [kind]: id };
    // The chip changes at once, without waiting for the save that follows.
    setChoice(next);
    unawaited(() => saveCosmetics(next));
  };
  // Called as a function while Looks renders, not used as a component. As a component defined in
  // here it would be a new type at each render, and its chips would be mounted again each time.
  const chips = (kind: keyof TableSoccerCosmeticChoice) => (
    <Row style={styles.chips}>
      {COSMETICS[kind === 'discId' ? 'discs' : 'fields'].map(({ id, label }) => (
        <View key={id} style={unlocked.includes(id) ? null : styles.locked}>
          <Chip
            label={t(label)}
            active={choice?.[kind] === id}
            onPress={() => pickCosmetic(kind, id)}
          />
        </View>
      ))}
    </Row>
  );

  return (
    <Card title={t('tableSoccer.cosmetics')}>
      <AppText style={styles.label}>{t('tableSoccer.discSkins')}</AppText>
      {chips('discId')}
      <AppText style={styles.label}>{t('tableSoccer.fieldThemes')}</AppText>
      {chips('fieldId')}
    </Card>
  );
}

/**
 * The title has the role of a header, so that a screen reader can announce it as one.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <FCard style={styles.card}>
    <AppText accessibilityRole="header" style={styles.title}>
      {title}
    </AppText>
    {children}
  </FCard>
);

const styles = StyleSheet.create({
  cards: { gap: spacing.sm, paddingTop: spacing.md },
  card: { gap: spacing.xs },
  title: { ...typography.headline, fontWeight: '700' },
  line: { ...typography.subhead, color: colors.secondaryLabel },
  done: { ...typography.subhead, fontWeight: '700', color: colors.systemGreen },
  label: { ...typography.footnote, color: colors.tertiaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  locked: { opacity: 0.45 },
});
