import { memo, useCallback, useMemo } from 'react';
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
import { buildHomeDashboard, type HomeDashboard } from './homeDashboard';
import { HomeHero } from './HomeHero';
import { useHomeLayout } from './HomeLayoutProvider';
import { LoadErrorBanner, PartialDataNotice, TrackingBanner } from './HomeNotices';
import { HomeSkeleton } from './HomeSkeleton';
import { navigateAppScreen, type AppScreenName } from '../core/navigation/navigateAppScreen';
import { TodayCard } from './TodayCard';
import { trackingNotice } from './trackingStatus';
import { useHomeData } from './useHomeData';
import { WorkflowRow } from './WorkflowRow';

type Open = (target: { screen: AppScreenName }) => void;

export function HomeScreen() {
  const { t } = useTranslation();
  const { user } = useAuth();
  const { groupsForHome } = useHomeLayout();
  const direction = useNavigationDirection();
  const navigation = useMainNavigation();
  const contentPadding = useContentPadding();
  const data = useHomeData();

  const { snapshot, now, tracking } = data;
  const texts = useMemo(
    () => JSON.stringify(buildHomeDashboard(snapshot, user, t, now)),
    [snapshot, user, t, now],
  );
  // A load that brings nothing new gives the same object, and no card is drawn again.
  const dashboard = useMemo(() => JSON.parse(texts) as HomeDashboard | null, [texts]);
  const notice = useMemo(() => trackingNotice(tracking), [tracking]);
  const open = useCallback<Open>(
    ({ screen }) => navigateAppScreen(navigation, screen),
    [navigation],
  );
  const openSettings = useCallback(() => open({ screen: 'Settings' }), [open]);

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, contentPadding]}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl
          refreshing={data.refreshing}
          onRefresh={data.refresh}
          tintColor={colors.systemGreen}
        />
      }
    >
      {data.outcome === 'failed' && !data.errorDismissed && (
        <LoadErrorBanner onRetry={data.refresh} onClose={data.dismissError} />
      )}
      {data.outcome === 'partial' && <PartialDataNotice />}
      {data.waiting ? (
        <HomeSkeleton rowDirection={direction.rowDirection} />
      ) : (
        <>
          <HomeHero
            line={dashboard?.heroLine ?? t('home.heroSubtitle')}
            onOpenSettings={openSettings}
          />
          {notice && <TrackingBanner notice={notice} />}
          {dashboard && <TodayCard items={dashboard.todayItems} onPress={open} />}
          <ActionCard
            item={ATTENDANCE_CARD}
            title={t(ATTENDANCE_CARD.titleKey)}
            desc={t(ATTENDANCE_CARD.descKey)}
            detail={dashboard?.attendanceDetail}
            detailColor={dashboard?.attendanceAccent}
            onPress={open}
            direction={direction}
          />
          {groupsForHome.map((group) => (
            <ModuleSection key={group.key} group={group} dashboard={dashboard} onOpen={open} />
          ))}
        </>
      )}
    </ScrollView>
  );
}

interface ModuleSectionProps {
  group: HomeModuleGroup;
  dashboard: HomeDashboard | null;
  onOpen: Open;
}

const ModuleSection = memo(function ModuleSection({
  group,
  dashboard,
  onOpen,
}: ModuleSectionProps) {
  const { t } = useTranslation();
  const direction = useNavigationDirection();
  return (
    <View>
      <FSection title={t(group.titleKey)} compact style={styles.sectionTitle} />
      <RowCard>
        {group.items.map((item, index) => {
          const channel = channelLabelKey(item.channel);
          return (
            <View key={item.screen} style={index > 0 && styles.divided}>
              <WorkflowRow
                item={item}
                label={t(item.titleKey)}
                hint={(item.live && dashboard?.[item.live]) || t(item.descKey)}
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
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { gap: 14, paddingTop: 10 },
  sectionTitle: { marginTop: 10, marginBottom: 10 },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
});
