import { useCallback, useState } from 'react';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import type { ScreenLeadProps } from '../../../core/ScreenLead';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { useFisheriesAccess } from '../../domain/access';
import { Refused } from '../../kit/Refused';
import { ShipmentCard } from './ShipmentCard';
import { NO_FILTER, provincesOf, shownShipments } from './shipments';
import { ShopFilters } from './ShopFilters';

/** What the farms have sent to the shop. */
export function FisheriesShopsScreen() {
  const { t } = useTranslation();
  const { caps, profile } = useFisheriesAccess();
  const lead = {
    title: t('fisheries.hub.shops'),
    subtitle: t('fisheries.hub.shopsSub'),
    icon: 'storefront-outline',
    accent: F_ACCENT,
  } as const;
  if (!profile.data) {
    return (
      <LoadedScreen lead={lead} loaded={profile}>
        {() => null}
      </LoadedScreen>
    );
  }
  return caps.shop_hub ? <ShipmentList lead={lead} /> : <Refused />;
}

const keyOf = ({ farmId, id }: Pick<ShopHubShipment, 'farmId' | 'id'>) => `${farmId} ${id}`;

function ShipmentList({ lead }: { lead: ScreenLeadProps }) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const [filter, setFilter] = useState(NO_FILTER);
  const all = useLoad(async () => listOf((await api.listFisheriesShopShipments()).data));
  const { data, setData, reload } = all;
  const shown = data && shownShipments(data, filter);

  const open = useCallback(
    (item: ShopHubShipment) =>
      navigation.navigate('FisheriesShopDetail', {
        farmId: item.farmId,
        shipmentId: item.id,
        item,
      }),
    [navigation],
  );
  const update = useCallback(
    (decided: ShopHubShipment, changes: Partial<ShopHubShipment>) => {
      setData((shipments) =>
        shipments.map((one) => (keyOf(one) === keyOf(decided) ? { ...one, ...changes } : one)),
      );
      // An answer that is on its way may be older than the decision.
      void reload();
    },
    [setData, reload],
  );

  return (
    <ListScreen
      lead={{
        ...lead,
        subtitle: data?.length
          ? t('fisheries.shops.resultsCount', { shown: shown!.length, total: data.length })
          : lead.subtitle,
      }}
      list={{ ...all, data: shown }}
      failed={t('fisheries.loadError')}
      keyOf={keyOf}
      row={(shipment) => <ShipmentCard shipment={shipment} onOpen={open} onDecided={update} />}
      empty={{ label: t('fisheries.shops.empty') }}
      top={
        data?.length ? (
          <ShopFilters provinces={provincesOf(data)} filter={filter} onChange={setFilter} />
        ) : null
      }
    />
  );
}
