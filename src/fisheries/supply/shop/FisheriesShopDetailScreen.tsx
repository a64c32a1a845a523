/*
 * Shows one shop shipment with its facts and the decisions still open for it. The screen takes the
 * ids and an item from the route, checks access and hands them to `Shipment`, which loads the list
 * and looks for the same shipment by key. Until it is found there, the route's item fills the
 * page, so there is something to read from the first render. The loaded list also goes to the
 * decision buttons.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FPill, FSection } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { useTranslation } from '../../../core/i18n';
import { NotRefreshed } from '../../../core/LoadedPart';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { Row } from '../../../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import type { ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { useFisheriesAccess } from '../../domain/access';
import { inventoryFishTypeLabel } from '../../domain/inventory';
import { FisheriesKvGrid } from '../../kit/FisheriesKvGrid';
import { Refused } from '../../kit/Refused';
import { inGrams, inTomanPerKg, inTons } from '../../kit/units';
import { keyOf, lookOf, openDecisions, readShipments } from './shipments';
import { ShopDecisionButtons } from './ShopDecisionButtons';

/**
 * The hooks all run before the refusal below, because React needs the same hooks in the same order
 * on every render. With the refusal above one of them, the count would change once the profile
 * arrives.
 */
export function FisheriesShopDetailScreen({ route }: ScreenProps<'FisheriesShopDetail'>) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const contentPadding = useContentPadding();
  const { caps, profile } = useFisheriesAccess();
  // The route's ids are laid over the item and win over any it carries. They also make the key of
  // `Shipment`, so another shipment opened on this screen starts with fresh state.
  const { farmId, shipmentId, item } = route.params;
  // Refuses only once the profile is there, so a user who has access doesn't see a refusal flash
  // by while it loads.
  if (profile.data && !caps.shop_hub) return <Refused />;
  return (
    <ScreenScrollLayout
      lead={{
        title: item.farmName || t('fisheries.hub.shops'),
        subtitle: t('fisheries.shops.detailSub'),
        icon: 'storefront-outline',
        accent: F_ACCENT,
      }}
      contentContainerStyle={contentPadding}
    >
      <View style={styles.content}>
        <Shipment key={`${farmId} ${shipmentId}`} item={{ ...item, farmId, id: shipmentId }} />
        <Button kind="plain" label={t('common.back')} onPress={goBack} />
      </View>
    </ScreenScrollLayout>
  );
}

/**
 * Everything below is read from the loaded entry once the keys match, so a new price or decision
 * replaces what the route brought along. If the list has no such entry, `find` gives undefined and
 * the item stays on show.
 */
function Shipment({ item }: { item: ShopHubShipment }) {
  const { t } = useTranslation();
  const shipments = useLoad(readShipments);
  // Shown at once as the list has it.
  const shipment = shipments.data?.find((one) => keyOf(one) === keyOf(item)) ?? item;
  const { label, color } = lookOf(shipment);
  // On hold, the card speaks of final actions and adds a hint; with any other decision, or none,
  // it keeps the general title. The buttons themselves come from `openDecisions` in both cases.
  const isOnHold = shipment.decision === 'hold';
  // `NotRefreshed` gets the load with its data replaced by the shipment on show, so it has data
  // even when the list itself never arrived.
  return (
    <>
      <NotRefreshed loaded={{ ...shipments, data: shipment }} failed={t('fisheries.loadError')} />
      <FCard style={styles.card}>
        <Row style={styles.status}>
          <AppText style={styles.statusLabel}>{t('fisheries.shops.status')}</AppText>
          <FPill label={t(label)} color={color} />
        </Row>
        <FisheriesKvGrid
          items={[
            { label: t('fisheries.fields.ownerName'), value: shipment.ownerName },
            {
              label: t('fisheries.inventory.fishWeightGrams'),
              value: inGrams(shipment.fishWeightGrams),
            },
            { label: t('fisheries.inventory.amountTons'), value: inTons(shipment.amountTons) },
            {
              label: t('fisheries.inventory.fishType'),
              value: inventoryFishTypeLabel(shipment.fishType),
            },
            { label: t('fisheries.inventory.price'), value: inTomanPerKg(shipment.price) },
            { label: t('fisheries.fishColorScale'), value: shipment.colorScale },
            { label: t('fisheries.shops.sentAt'), value: formatDateTimeJalali(shipment.sentAt) },
            { label: t('fisheries.shops.sentBy'), value: shipment.sentByName },
          ]}
        />
      </FCard>
      <FCard style={styles.card}>
        <FSection
          compact
          title={t(isOnHold ? 'fisheries.shops.finalActions' : 'fisheries.shops.actions')}
          hint={isOnHold ? t('fisheries.shops.holdHint') : undefined}
          style={styles.heading}
        />
        <ShopDecisionButtons
          shipment={shipment}
          decisions={openDecisions(shipment)}
          shipments={shipments}
        />
      </FCard>
    </>
  );
}

/**
 * The card spaces its children by `gap`, so the heading gives up its bottom margin, which would
 * add to that. The status label takes the free width and pushes the pill to the end of the row.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  card: { gap: spacing.md },
  heading: { marginBottom: 0 },
  status: { gap: spacing.sm },
  statusLabel: { ...typography.subhead, flex: 1, color: colors.secondaryLabel },
});
