/*
 * Puts the home dashboard together from loaded data, the user's layout and the lines that features
 * contribute. useHomeData supplies the readings, the load problem and the refresh; the lines turn
 * readings into tile hints and today's tasks; the layout says which groups of tiles to draw. While
 * data.waiting holds, a skeleton takes the place of the content, but the load notices are chosen
 * apart from that and stand above either. Presses on tiles, tasks and settings end in one open
 * callback that navigates by screen name.
 */
import { useCallback, useDeferredValue, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FSection } from '../core/cards';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { channelLabelKey } from '../core/moduleChannels';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { RowCard } from '../core/RowCard';
import { useContentPadding } from '../core/ScreenScrollLayout';
import { colors } from '../core/theme';
import { RefreshControl } from '../platform/RefreshControl';
import { useAuth } from '../session/AuthProvider';
import { ActionCard } from './ActionCard';
import { ATTENDANCE_CARD, type HomeModuleGroup } from './catalogue';
import { homeLines } from './homeDay';
import { greeting, tasksOf, tileHint, type TileHint } from './homeDashboard';
import { HomeHero } from './HomeHero';
import { useHomeLayout } from './HomeLayoutProvider';
import { LoadErrorBanner, PartialDataNotice, TrackingBanner } from './HomeNotices';
import { HomeSkeleton } from './HomeSkeleton';
import { navigateAppScreen, type AppScreenName } from '../core/navigation/navigateAppScreen';
import { TodayCard } from './TodayCard';
import { trackingNotice, trackingStatus } from './trackingStatus';
import { useHomeData } from './useHomeData';
import { WorkflowRow } from './WorkflowRow';

/**
 * Asks for no more than a screen name, so catalogue items and today's tasks can be passed as they
 * are.
 */
type Open = (target: { screen: AppScreenName }) => void;

export function HomeScreen() {
  const { t, i18n } = useTranslation();
  const { user } = useAuth();
  const { groupsForHome } = useHomeLayout();
  // What lies below the display comes right after the first frame.
  const groups = useDeferredValue(groupsForHome, groupsForHome.slice(0, 1));
  const direction = useNavigationDirection();
  const navigation = useMainNavigation();
  const contentPadding = useContentPadding();
  const data = useHomeData();
  const { home, refresh } = data;

  const lines = homeLines();
  // Bundles what the text helpers need; now comes from data, so the texts of one render speak of
  // the same time.
  const moment = { t, language: i18n.language, now: data.now };
  // Finds the line whose tile is this screen and asks for its hint; a tile that no line names gets
  // undefined.
  const hintOf = (screen: AppScreenName): TileHint | undefined => {
    const line = lines.find(({ tile }) => tile === screen);
    return line && tileHint(line, home, moment);
  };
  const attendance = hintOf(ATTENDANCE_CARD.screen);
  const tracking = home.known(trackingStatus);
  // TrackingBanner is memoised and compares by identity, so the notice is rebuilt only when the
  // reading changes. A falsy notice leaves the banner out.
  const notice = useMemo(() => trackingNotice(tracking), [tracking]);
  // Stays the same function until navigation changes; a new one on each render would defeat the
  // memo of the WorkflowRow tiles.
  const open = useCallback<Open>(
    ({ screen }) => navigateAppScreen(navigation, screen),
    [navigation],
  );
  const openSettings = useCallback(() => open({ screen: 'Settings' }), [open]);

  // The pull gesture and the retry buttons of both load notices call the same refresh.
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, contentPadding]}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl
          refreshing={data.refreshing}
          onRefresh={refresh}
          tintColor={colors.systemGreen}
        />
      }
    >
      {data.problem === 'failed' && (
        <LoadErrorBanner onRetry={refresh} onClose={data.dismissError} />
      )}
      {data.problem === 'partial' && <PartialDataNotice onRetry={refresh} />}
      {data.waiting ? (
        <HomeSkeleton rowDirection={direction.rowDirection} />
      ) : (
        <>
          <HomeHero line={greeting(user, moment)} onOpenSettings={openSettings} />
          {notice && <TrackingBanner notice={notice} />}
          <TodayCard tasks={tasksOf(lines, home, moment)} onPress={open} />
          <ActionCard
            item={ATTENDANCE_CARD}
            title={t(ATTENDANCE_CARD.titleKey)}
            desc={t(ATTENDANCE_CARD.descKey)}
            detail={attendance?.text}
            detailColor={attendance?.color}
            onPress={open}
            direction={direction}
          />
          {groups.map((group) => (
            <ModuleSection key={group.key} group={group} hintOf={hintOf} onOpen={open} />
          ))}
        </>
      )}
    </ScrollView>
  );
}

interface ModuleSectionProps {
  group: HomeModuleGroup;
  hintOf: (tile: AppScreenName) => TileHint | undefined;
  onOpen: Open;
}

/**
 * Draws one group as a titled card with a row for each item. A row's second line is the live hint,
 * or the item's description when the hint is missing or empty, which is why || is used and not ??:
 * a hint text of '' must also give way to the description.
 */
function ModuleSection({ group, hintOf, onOpen }: ModuleSectionProps) {
  const { t } = useTranslation();
  const direction = useNavigationDirection();
  return (
    <View>
      <FSection title={t(group.titleKey)} compact style={styles.sectionTitle} />
      <RowCard>
        {group.items.map((item, index) => {
          // When this is empty nothing is translated, and the empty value itself goes to the row,
          // which then draws no chip.
          const channel = channelLabelKey(item.channel);
          return (
            <View key={item.screen} style={index > 0 && styles.divided}>
              <WorkflowRow
                item={item}
                label={t(item.titleKey)}
                hint={hintOf(item.screen)?.text || t(item.descKey)}
                channelLabel={channel && t(channel)}
                onPress={onOpen}
                direction={direction}
              />
            </View>
          );
        })}
      </RowCard>
    </View>
  );
}

/**
 * The divider belongs to the lower of two rows, from index 1 on, so a card has none above its
 * first row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { gap: 14, paddingTop: 10 },
  sectionTitle: { marginTop: 10, marginBottom: 10 },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
});
