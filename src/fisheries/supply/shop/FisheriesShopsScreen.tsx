/*
 * Lists the shipments of the farms for those whose capabilities include the shop hub. The outer
 * screen waits for the profile and then picks between the list and a refusal. The list loads the
 * shipments once, keeps the filter in its own state and derives the visible rows from both on each
 * render.
 */
import { useState } from 'react';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import type { ScreenLeadProps } from '../../../core/ScreenLead';
import { useLoad } from '../../../core/useLoad';
import { useFisheriesAccess } from '../../domain/access';
import { Refused } from '../../kit/Refused';
import { ShipmentCard } from './ShipmentCard';
import { keyOf, NO_FILTER, provincesOf, readShipments, shownShipments } from './shipments';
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
  // Without this wait, someone who has the capability could be refused while the profile is still
  // loading. The child renders nothing, as this branch has no data to show.
  if (!profile.data) {
    return (
      <LoadedScreen lead={lead} loaded={profile}>
        {() => null}
      </LoadedScreen>
    );
  }
  // The list is mounted only with the capability, so its load does not start for someone who is
  // refused.
  return caps.shop_hub ? <ShipmentList lead={lead} /> : <Refused />;
}

function ShipmentList({ lead }: { lead: ScreenLeadProps }) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const [filter, setFilter] = useState(NO_FILTER);
  const all = useLoad(readShipments);
  const { data } = all;
  // Undefined until the data is there. With 4 shipments loaded and 2 left by the filter, the
  // subtitle counts 2 of 4. The cards still get the unfiltered load, because a decision is written
  // into the whole list.
  const shown = data && shownShipments(data, filter);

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
      row={(shipment) => (
        <ShipmentCard
          shipment={shipment}
          shipments={all}
          onOpen={() =>
            navigation.navigate('FisheriesShopDetail', {
              farmId: shipment.farmId,
              shipmentId: shipment.id,
              item: shipment,
            })
          }
        />
      )}
      empty={{ label: t('fisheries.shops.empty') }}
      top={
        data?.length ? (
          <ShopFilters provinces={provincesOf(data)} filter={filter} onChange={setFilter} />
        ) : null
      }
    />
  );
}
