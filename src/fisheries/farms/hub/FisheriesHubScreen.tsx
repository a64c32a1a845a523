/*
 * Draws the start screen of the fisheries part: a card with the figures of the dashboard, then
 * cards that lead to the farms, laboratory files, processing, exports, reports and shops. It
 * depends on two loads, the dashboard for the figures and the access profile for what the user may
 * see. The cards can be used while the dashboard is still loading, with a dash in place of each
 * count. Pulling the screen reads the dashboard again, and the profile too if it is missing.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { LoadedPart, NotRefreshed, pullToRefresh } from '../../../core/LoadedPart';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { CardPair, PathCard } from '../../../core/PathCard';
import { Row } from '../../../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import type { FisheriesDashboard } from '../../../gateway/endpoints/fisheryRecords';
import { useFisheriesAccess } from '../../domain/access';
import { ALL_FIGURES, useDashboard } from './dashboard';

/** Where all fisheries work begins. */
export function FisheriesHubScreen({ navigation }: ScreenProps<'Fisheries'>) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  // `caps` decides whether the shops card is drawn; `profile` is needed beside it to tell a
  // missing right from a profile that did not load.
  const { caps, profile } = useFisheriesAccess();
  // People plan by these figures: none is better than those of before.
  const dashboard = useDashboard({ forgetOnFailure: true });
  // Because of `??`, a count of 0 is shown as 0. The dash stands for a dashboard that is not there
  // or has no such figure.
  const countOf = (name: Exclude<keyof FisheriesDashboard, 'upcomingPlans'>) =>
    dashboard.data?.[name] ?? '—';
  // The two run side by side. With a loaded profile the second entry is undefined, which
  // `Promise.all` takes as already done.
  const refresh = async () => {
    // The shops stay hidden for want of the profile, and nothing else would read it again.
    await Promise.all([dashboard.refresh(), profile.data ? undefined : profile.refresh()]);
  };

  // In `pullToRefresh` the `refresh` from above must come after the spread, or the dashboard's own
  // would win and the profile would not be read again. The notice about the profile waits for the
  // dashboard's data: both failures use the same words, and they would otherwise stand on the
  // screen twice.
  return (
    <ScreenScrollLayout
      lead={{
        title: t('fisheries.title'),
        subtitle: t('fisheries.subtitle'),
        icon: 'fish-outline',
        accent: F_ACCENT,
        actionIcon: 'add',
        actionAccessibilityLabel: t('fisheries.addFarm'),
        onActionPress: () => navigation.navigate('FisheriesFarmNew'),
      }}
      contentContainerStyle={[contentPadding, styles.content]}
      refreshControl={pullToRefresh({ ...dashboard, refresh }, F_ACCENT)}
    >
      <FCard style={styles.standing}>
        <FSection compact icon="stats-chart-outline" title={t('fisheries.dash.title')} />
        <LoadedPart loaded={dashboard} accent={F_ACCENT} failed={t('fisheries.loadError')}>
          {(data) => <Standing dashboard={data} />}
        </LoadedPart>
      </FCard>
      <PathCard
        primary
        icon="fish-outline"
        color={F_ACCENT}
        value={countOf('farms')}
        title={t('fisheries.hub.farms')}
        hint={t('fisheries.hub.farmsSub')}
        onPress={() => navigation.navigate('FisheriesFarms')}
      />
      <PathCard
        icon="flask-outline"
        color={colors.systemTeal}
        value={t('fisheries.hub.labFilesCount')}
        title={t('fisheries.hub.labFiles')}
        hint={t('fisheries.hub.labFilesSub')}
        onPress={() => navigation.navigate('FisheriesLabFiles')}
      />
      <PathCard
        icon="cube-outline"
        color={colors.systemOrange}
        title={t('processing.title')}
        hint={t('processing.hubSub')}
        onPress={() => navigation.navigate('ProcessingHub')}
      />
      <CardPair>
        <PathCard
          half
          icon="boat-outline"
          color={colors.systemIndigo}
          value={countOf('activeExports')}
          title={t('fisheries.hub.exports')}
          hint={t('fisheries.hub.exportsSub')}
          onPress={() => navigation.navigate('FisheriesExports')}
        />
        <PathCard
          half
          icon="bar-chart-outline"
          color={colors.systemGreen}
          value={countOf('qcApproved')}
          title={t('fisheries.hub.reports')}
          hint={t('fisheries.hub.reportsSub')}
          onPress={() => navigation.navigate('FisheriesReports')}
        />
      </CardPair>
      {dashboard.data ? (
        <NotRefreshed
          loaded={{ ...profile, data: {}, isOld: false }}
          failed={t('fisheries.loadError')}
        />
      ) : null}
      {caps.shop_hub ? (
        <PathCard
          icon="storefront-outline"
          color={colors.systemRed}
          value={countOf('shopShipments')}
          title={t('fisheries.hub.shops')}
          hint={t('fisheries.hub.shopsSub')}
          onPress={() => navigation.navigate('FisheriesShops')}
        />
      ) : null}
    </ScreenScrollLayout>
  );
}

/**
 * Called by `LoadedPart` with loaded data, so there is no case for a missing dashboard. The rows
 * follow the order of `ALL_FIGURES`. Their labels serve as React keys, so two figures must not
 * share a label.
 */
function Standing({ dashboard }: { dashboard: FisheriesDashboard }) {
  const { t } = useTranslation();
  return ALL_FIGURES.map(({ label, value, urgent }) => {
    // A figure that the dashboard lacks counts as 0 here, while `countOf` gives a dash for it.
    const count = value(dashboard) ?? 0;
    // Red takes both the `urgent` mark and a count above 0: with 3 due cutoffs the number is red,
    // with 0 it looks like the others.
    return (
      <Row key={label} style={styles.figure}>
        <AppText style={styles.label}>{t(label)}</AppText>
        <AppText style={[styles.count, urgent && Number(count) > 0 && styles.urgent]}>
          {count}
        </AppText>
      </Row>
    );
  });
}

/**
 * `flex: 1` on the label takes up the free width and so pushes the count to the far end of its
 * row.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  standing: { marginTop: spacing.sm },
  figure: { gap: spacing.sm, minHeight: 34 },
  label: { ...typography.subhead, flex: 1, color: colors.secondaryLabel },
  count: { ...typography.headline, fontWeight: '800' },
  urgent: { color: colors.systemRed },
});
