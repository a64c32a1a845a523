import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import { listOf } from '../../../core/listOf';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { toldWith } from '../../../core/refreshWith';
import { SearchField } from '../../../core/SearchField';
import { ProblemText } from '../../../core/readOut';
import { colors, typography } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import { isFarmCreator, useFisheriesAccess } from '../../domain/access';
import { NeshanFarmMap } from '../../maps/NeshanFarmMap';
import { FarmCard } from './FarmCard';
import { PlaceChips } from './PlaceChips';
import { useDeleteFarm } from './useDeleteFarm';
import { useFarmSearch } from './useFarmSearch';

/** Every farm, found by name or place. */
export function FisheriesFarmsScreen({ navigation }: ScreenProps<'FisheriesFarms'>) {
  const { t } = useTranslation();
  const access = useFisheriesAccess();
  const { query, setQuery, place, choosePlace, list, found, hasMore, remove } = useFarmSearch();
  const provinces = useLoad(async () => listOf((await api.getFisheriesFarmFacets()).data));
  const { busyId, askToDelete } = useDeleteFarm((farmId) => {
    remove(farmId);
    void provinces.reload();
  });
  const openFarm = useCallback(
    (farmId: string) => navigation.navigate('FisheriesFarm', { farmId }),
    [navigation],
  );
  const addFarm = () => navigation.navigate('FisheriesFarmNew');
  const markers = useMemo(
    () =>
      (found?.farms ?? []).flatMap(({ _id, name, location }) =>
        location?.lat === undefined || location.lat === null
          ? []
          : { id: _id, lat: location.lat, lng: location.lng, title: name },
      ),
    [found],
  );
  const total = found?.total ?? 0;

  return (
    <ListScreen
      lead={{
        title: t('fisheries.hub.farms'),
        subtitle: total ? `${total} ${t('fisheries.dash.farms')}` : t('fisheries.hub.farmsSub'),
        icon: 'fish-outline',
        accent: F_ACCENT,
        actionIcon: 'add',
        actionAccessibilityLabel: t('fisheries.addFarm'),
        onActionPress: addFarm,
      }}
      // The next page comes when it is asked for, by the button below.
      list={{
        ...toldWith(list, provinces, access.profile),
        nextPage: undefined,
        loadMore: async () => {},
      }}
      keyOf={({ _id }) => _id}
      row={(farm) => (
        <FarmCard
          farm={farm}
          onOpen={openFarm}
          onDelete={isFarmCreator(farm, access) ? askToDelete : undefined}
          goingId={busyId}
        />
      )}
      failed={t('fisheries.loadError')}
      empty={{
        label: t('fisheries.noMeta'),
        actionLabel: t('fisheries.addFarm'),
        onAction: addFarm,
      }}
      fixed={<SearchField value={query} onChange={setQuery} placeholder={t('fisheries.search')} />}
      top={
        <>
          <PlaceChips provinces={provinces.data} place={place} onChoose={choosePlace} />
          {/* It asks for its key once, which has to be after a line that was cut. */}
          {found ? <NeshanFarmMap markers={markers} onMarkerPress={openFarm} /> : null}
        </>
      }
      bottom={
        hasMore ? (
          <>
            <ProblemText style={styles.failed}>
              {list.nextPage === 'failed' && t('fisheries.loadError')}
            </ProblemText>
            <Button
              kind="tinted"
              accent={F_ACCENT}
              label={`${t('fisheries.ui.loadMore')} (${found?.farms.length}/${total})`}
              busy={list.nextPage === 'loading'}
              onPress={() => void list.loadMore()}
            />
          </>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  failed: { ...typography.footnote, color: colors.systemRed, textAlign: 'center' },
});
