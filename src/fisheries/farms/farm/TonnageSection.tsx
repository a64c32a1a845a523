/*
 * Renders the tonnage section of a farm: a card with the sum of its estimates, a card with the
 * firm tonnage of its ponds in total and by species, and then a card for each estimated product,
 * or a notice when there is none. Several products can belong to one estimate and share its id. A
 * product card opens its own line, but editing and deleting reach the whole estimate. A deletion
 * asks first and then goes through the `work` of the section.
 */
import { FCard, FEmpty, FSection } from '../../../core/cards';
import { confirmRemoval } from '../../../core/confirm';
import { Fact } from '../../../core/Fact';
import { useTranslation } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { joinFacts } from '../../../core/joinFacts';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { api } from '../../../gateway/api';
import { mayEditEstimate } from '../../domain/access';
import {
  tonnageEstimatesTotalTons,
  tonnageProductsFromEstimates,
  type TonnageProduct,
} from '../../domain/tonnage';
import { RecordCard } from '../../kit/RecordCard';
import { speciesLabel } from '../../kit/speciesLabel';
import { inTons } from '../../kit/units';
import { productFacts } from './farmFacts';
import { removalFrom, type SectionProps } from './sectionProps';

/** What the farm promised by phone, beside what its ponds hold. */
export function TonnageSection({ farm, access, work }: SectionProps) {
  const { t } = useTranslation();
  const { tonnageEstimates, pondTonnage } = farm;
  const products = tonnageProductsFromEstimates(tonnageEstimates);
  // A total of 0 is treated like an unknown one: `0 || undefined` hands `inTons` undefined, and an
  // empty text from it becomes the dash. The rows by species pass their tons on as they are.
  const total = (tons: number | undefined) => inTons(tons || undefined) || '—';
  return (
    <>
      <FCard>
        <FSection
          compact
          icon="calculator-outline"
          title={t('fisheries.tonnage.registeredSum')}
          hint={t('fisheries.tonnage.registeredSumHint')}
        />
        <Fact
          label={t('fisheries.tonnage.totalRegistered')}
          value={total(tonnageEstimatesTotalTons(tonnageEstimates))}
        />
      </FCard>
      <FCard>
        <FSection
          compact
          icon="scale-outline"
          title={t('fisheries.tonnage.pondFirm')}
          hint={t('fisheries.tonnage.pondFirmHint')}
        />
        <Fact label={t('fisheries.tonnage.totalFirm')} value={total(pondTonnage?.totalTons)} />
        {Object.entries(pondTonnage?.bySpecies ?? {}).map(([species, tons]) => (
          <Fact key={species} label={speciesLabel(species)} value={inTons(tons)} />
        ))}
      </FCard>
      {products.map((product) => (
        <ProductCard key={product.key} product={product} farm={farm} access={access} work={work} />
      ))}
      {products.length ? null : (
        <FCard>
          <FEmpty icon="call-outline" label={t('fisheries.tonnage.empty')} />
        </FCard>
      )}
    </>
  );
}

/**
 * The cards take `work` from the section instead of making their own, so while one write is busy
 * the delete action of every card is disabled.
 */
interface ProductCardProps extends Omit<SectionProps, 'loaded'> {
  product: TonnageProduct;
}

function ProductCard({ product, farm, access, work }: ProductCardProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const farmId = farm._id;
  const estimateId = idOf(product.estimateId);
  // Each product has a card of its own, but they go together.
  const together = tonnageProductsFromEstimates(farm.tonnageEstimates).filter((one) =>
    isSameId(one.estimateId, estimateId),
  );
  // With two or more products in the estimate, the species are listed below the question, because
  // one deletion takes them all. A lone product gets the bare question.
  const question = t('fisheries.deleteTonnageConfirm');
  // The write sits in the callback for the dialog, so calling `remove` sends nothing by itself.
  const remove = () =>
    confirmRemoval(
      together.length > 1
        ? `${question}\n${joinFacts(...together.map(({ species }) => speciesLabel(species)))}`
        : question,
      () =>
        work.write(
          removalFrom('tonnageEstimates', estimateId, () =>
            api.deleteFisheriesTonnageEstimate(farmId, estimateId),
          ),
        ),
    );
  return (
    <RecordCard
      title={speciesLabel(product.species)}
      facts={[...productFacts(product), product.notes]}
      onOpen={() =>
        navigation.navigate('FisheriesRecordDetail', {
          farmId,
          kind: 'tonnage',
          recordId: estimateId,
          lineIndex: product.lineIndex,
        })
      }
      actions={
        mayEditEstimate(farm, product, access)
          ? [
              {
                icon: 'create-outline',
                label: t('fisheries.plan.edit'),
                // The form gets no `lineIndex`, unlike the detail page: it is opened for the
                // estimate and not for one of its products.
                onPress: () => navigation.navigate('FisheriesTonnageForm', { farmId, estimateId }),
              },
              {
                icon: 'trash-outline',
                label: t('common.delete'),
                danger: true,
                disabled: work.busy,
                onPress: remove,
              },
            ]
          : []
      }
    />
  );
}
