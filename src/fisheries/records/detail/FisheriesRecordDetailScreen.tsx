/*
 * Shows one record of a farm as a card with a title, an optional pill and a grid of labelled
 * values. The route names the farm and the record; the farm is loaded first, and recordView then
 * turns it and the user's access into everything that is specific to the kind of record. The
 * screen itself therefore knows no kinds and only lays out the view. The same view decides whether
 * the lead offers a way to the record's form.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard, FEmpty, FPill } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useGoTo } from '../../../core/navigation/useGoTo';
import { ownWords } from '../../../core/ownWords';
import { SideBySide } from '../../../core/SideBySide';
import { spacing, typography } from '../../../core/theme';
import { FisheriesKvGrid } from '../../kit/FisheriesKvGrid';
import { useFarm } from '../../kit/useFarm';
import { LEAD_TITLES, recordView } from './recordViews';

/** One record of a farm, to read. */
export function FisheriesRecordDetailScreen({ route }: ScreenProps<'FisheriesRecordDetail'>) {
  const { t } = useTranslation();
  const goTo = useGoTo();
  const { loaded, farm, access } = useFarm(route.params.farmId);
  // Undefined for as long as there is no farm, and also when the farm doesn't hold the record. The
  // second case ends in the empty card, so a record deleted meanwhile is no load failure.
  const view = farm && recordView(farm, route.params, access);
  // Without it the lead gets neither a label nor a press handler for its action, as for a contract
  // round that is fully signed.
  const edit = view?.edit;
  return (
    <LoadedScreen
      lead={{
        title: t(LEAD_TITLES[route.params.kind] ?? 'nav.fisheries'),
        subtitle: farm?.name,
        icon: view?.icon,
        accent: F_ACCENT,
        actionIcon: 'create-outline',
        actionAccessibilityLabel: edit?.label,
        onActionPress: edit && (() => goTo(edit.to)),
      }}
      loaded={loaded}
      failed={t('fisheries.loadError')}
    >
      {() => (
        <FCard style={styles.card}>
          {view ? (
            <>
              <SideBySide style={styles.head}>
                <AppText style={styles.title}>{ownWords(view.title)}</AppText>
                {view.pill ? (
                  <View>
                    <FPill {...view.pill} />
                  </View>
                ) : null}
              </SideBySide>
              <FisheriesKvGrid items={view.items} />
            </>
          ) : (
            <FEmpty icon="document-outline" label={t('fisheries.recordNotFound')} />
          )}
        </FCard>
      )}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  head: { gap: spacing.sm },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
});
