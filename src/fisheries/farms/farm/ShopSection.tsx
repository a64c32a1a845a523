/*
 * Shows the shipments on the farm record as read-only cards, with weight and amount in the title
 * and the kind, price, colour and sender in the text. A single empty card takes their place when
 * there are none.
 */
import { FCard, FEmpty, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { inventoryFishTypeLabel } from '../../domain/inventory';
import { inGrams, inTomanPerKg, inTons } from '../../kit/units';
import { FactCard } from './FactCard';
import { colorScaleFact } from './farmFacts';
import type { SectionProps } from './sectionProps';

/** What went from the farm to the shop, newest first. */
export function ShopSection({ farm }: SectionProps) {
  const { t } = useTranslation();
  // `toReversed` returns a new array, where `reverse` would turn round the farm record's own list
  // on each render. Newest first holds as long as the record keeps its shipments oldest first.
  const shipments = listOf(farm.shopShipments).toReversed();
  // A shipment with neither weight nor amount is titled with the section's name, so no card is
  // left without a heading.
  return (
    <>
      <FSection
        compact
        icon="storefront-outline"
        title={t('fisheries.tabShop')}
        hint={t('fisheries.inventory.shopHint')}
      />
      {shipments.map((shipment, at) => (
        <FactCard
          key={shipment._id ?? at}
          title={
            joinFacts(inGrams(shipment.fishWeightGrams), inTons(shipment.amountTons)) ||
            t('fisheries.tabShop')
          }
          text={joinFacts(
            ownWords(inventoryFishTypeLabel(shipment.fishType)),
            inTomanPerKg(shipment.price),
            colorScaleFact(shipment.colorScale),
            ownWords(shipment.sentByName),
          )}
        />
      ))}
      {shipments.length ? null : (
        <FCard>
          <FEmpty icon="storefront-outline" label={t('fisheries.inventory.shopEmpty')} />
        </FCard>
      )}
    </>
  );
}
