/*
 * Draws the start menu and reports each choice to its caller, without changing views itself. What
 * needs the lineup picker goes through `onPick`, the settings included; the hub's views go through
 * `onOpen`, and watching has its own callback. The daily challenge and the count of pending
 * challenges come from `news`, which the menu has rechecked for as long as it is mounted. Only
 * sharing the last goal is dealt with here.
 */
import { StyleSheet, View } from 'react-native';
import { ActionRow } from '../../../core/ActionRow';
import { FSection } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { CountBadge } from '../../../core/CountBadge';
import { ownText } from '../../../core/ownText';
import { PathCard } from '../../../core/PathCard';
import { RowCard } from '../../../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { SoftBanner } from '../../../core/SoftBanner';
import { colors, spacing } from '../../../core/theme';
import { usePoll } from '../../../core/usePoll';
import { fromLeft } from '../../../core/twoScripts';
import { Icon } from '../../../platform/Icon';
import { shareText } from '../../../platform/share';
import type { HubViewName } from '../hub/HubView';
import type { TableSoccerLastGoal } from '../hub/keptRecords';
import type { PickerPurpose } from './useLineups';
import type { MenuNews } from './useMenuNews';

const REFRESH_MS = 60_000;

interface TableSoccerMenuProps {
  news: MenuNews;
  /**
   * Null until a goal is known; the row for sharing is left out then.
   */
  lastGoal: TableSoccerLastGoal | null;
  /** Opens the choice of lineups. */
  onPick: (purpose: PickerPurpose) => void;
  onOpen: (view: HubViewName) => void;
  onWatch: () => void;
}

export function TableSoccerMenu({ news, lastGoal, onPick, onOpen, onWatch }: TableSoccerMenuProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const padding = useContentPadding();
  const { pendingChallenges, daily, recheck } = news;
  // The poll belongs to the menu, so it runs at this pace only while the menu is on screen and not
  // during a search or a match.
  usePoll(recheck, REFRESH_MS);
  // One element serves all the rows that lead somewhere. React elements are immutable, so it can
  // be placed many times. The row for sharing goes without, since it opens no view.
  const chevron = <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />;
  const share = ({ score }: TableSoccerLastGoal) => {
    // The home side comes first: home 3 and away 2 give "3-2". A missing score or side counts as
    // 0, so a goal without a score is told as "0-0".
    const told = fromLeft(`${score?.home ?? 0}-${score?.away ?? 0}`);
    // Leaving the sheet is no failure to speak of.
    void shareText(t('tableSoccer.shareGoal', { score: told })).catch(() => {});
  };

  // Only null hides the daily card. While `data` is undefined the card is drawn with its loading
  // text, so a loose check for missing data here would make the rows below jump once the answer
  // arrives. The challenges row likewise puts the number in its title only above 0.
  return (
    <ScreenScrollLayout
      lead={{
        title: t('tableSoccer.title'),
        subtitle: t('tableSoccer.menuSubtitle'),
        icon: 'football',
      }}
      contentContainerStyle={padding}
    >
      {daily.data === null ? null : <DailyCard daily={daily} />}
      <FSection title={t('tableSoccer.playSection')} accent={colors.systemGreen} />
      <View style={styles.modes}>
        <PathCard
          icon="person"
          title={t('tableSoccer.soloPlay')}
          hint={t('tableSoccer.modeCpuSub')}
          color={colors.systemGreen}
          onPress={() => onPick('solo')}
        />
        <PathCard
          icon="globe"
          title={t('tableSoccer.findOpponent')}
          hint={t('tableSoccer.findOpponentSub')}
          color={colors.systemBlue}
          onPress={() => onPick('online')}
        />
        <PathCard
          icon="people"
          title={t('tableSoccer.localPlay')}
          hint={t('tableSoccer.modeLocalSub')}
          color={colors.systemOrange}
          onPress={() => onPick('local')}
        />
      </View>
      <FSection title={t('tableSoccer.moreSection')} accent={colors.systemGreen} />
      <RowCard>
        <ActionRow
          icon="flash-outline"
          title={
            pendingChallenges > 0
              ? t('tableSoccer.challengesBadge', { count: pendingChallenges })
              : t('tableSoccer.challenges')
          }
          color={colors.systemOrange}
          onPress={() => onOpen('challenges')}
        >
          <CountBadge count={pendingChallenges} />
          {chevron}
        </ActionRow>
        {HUB_LINKS.map(({ view, title, ...link }) => (
          <ActionRow divided key={view} {...link} title={t(title)} onPress={() => onOpen(view)}>
            {chevron}
          </ActionRow>
        ))}
        <ActionRow
          divided
          icon="link-outline"
          title={t('tableSoccer.playWithFriend')}
          color={colors.systemGreen}
          onPress={() => onPick('online_friend')}
        >
          {chevron}
        </ActionRow>
        <ActionRow
          divided
          icon="eye-outline"
          title={t('tableSoccer.watchMatch')}
          color={colors.systemBlue}
          onPress={onWatch}
        >
          {chevron}
        </ActionRow>
        <ActionRow
          divided
          icon="options-outline"
          title={t('tableSoccer.gameSettings')}
          color={colors.secondaryLabel}
          onPress={() => onPick('settings')}
        >
          {chevron}
        </ActionRow>
        {lastGoal ? (
          <ActionRow
            divided
            icon="share-social-outline"
            title={t('tableSoccer.shareLastGoal')}
            color={colors.systemTeal}
            onPress={() => share(lastGoal)}
          />
        ) : null}
      </RowCard>
    </ScreenScrollLayout>
  );
}

/** There from the start and of one height: what lies below must not move from under the finger. */
function DailyCard({ daily: { data, error, refresh } }: Pick<MenuNews, 'daily'>) {
  const { t } = useTranslation();
  // The defaults cover undefined fields and data that isn't there yet: with no data this makes 0
  // of 3, but that text is not shown, as `unknown` takes its place below.
  const { completed, progress: done = 0, target = 3 } = data ?? {};
  const progress = t(completed ? 'tableSoccer.dailyDone' : 'tableSoccer.dailyProgress', {
    done,
    target,
  });
  // Error and data are independent, which makes four cases. With neither, the card says it is
  // loading; with data alone, it tells the progress. An error without data says that it couldn't
  // be read, and an error with older data keeps the progress and adds that it may be out of date.
  // Both errors offer the retry.
  const failed = error !== undefined;
  const unknown = failed ? ownText(['خوانده نشد', 'Couldn’t be read']) : t('common.loading');
  return (
    <View style={styles.daily}>
      <SoftBanner
        icon="flame-outline"
        color={colors.systemOrange}
        title={t('tableSoccer.dailyChallenge')}
        text={joinFacts(
          data ? progress : unknown,
          failed && data ? ownText(['شاید تازه نباشد', 'may be out of date']) : '',
        )}
        action={failed ? { label: t('common.retry'), onPress: () => void refresh() } : undefined}
      />
    </View>
  );
}

/**
 * The hub's plain links in the order they are shown. `view` is also the React key, so it must be
 * unique. `as const` keeps the names as literal types, which `onOpen` and `t` can check. Standing
 * below the component does no harm, because the list is read only at render, after the module has
 * loaded.
 */
const HUB_LINKS = [
  {
    view: 'stats',
    icon: 'stats-chart-outline',
    title: 'tableSoccer.statsDashboard',
    color: colors.systemBlue,
  },
  {
    view: 'leaderboard',
    icon: 'podium-outline',
    title: 'tableSoccer.leaderboard',
    color: colors.systemGreen,
  },
  {
    view: 'tournaments',
    icon: 'trophy-outline',
    title: 'tableSoccer.tournaments',
    color: colors.systemOrange,
  },
] as const;

const styles = StyleSheet.create({
  daily: { paddingTop: spacing.md },
  modes: { gap: spacing.sm },
});
