/*
 * Offers the sort order, fish type and province by which the shipment list is narrowed. It keeps
 * no state: the fields show the filter passed in, and a change hands a complete new filter to the
 * parent. The button that clears them appears only while the filter differs from the default.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FieldPairs } from '../../../core/FieldPairs';
import { useTranslation } from '../../../core/i18n';
import { spacing } from '../../../core/theme';
import { inventoryFishTypeOptions } from '../../domain/inventory';
import { ALL, NO_FILTER, SORTS, type ShopFilter } from './shipments';

interface ShopFiltersProps {
  /**
   * Plain names as the shipments carry them, used both as id and as label. The choice for all
   * provinces is added here and should not be among them.
   */
  provinces: readonly string[];
  filter: ShopFilter;
  /**
   * Receives the whole filter, not just the changed part, so it can go straight into a state
   * setter.
   */
  onChange: (filter: ShopFilter) => void;
}

export function ShopFilters({ provinces, filter, onChange }: ShopFiltersProps) {
  const { t } = useTranslation();
  // Compared by content, since picking a province and then all provinces again gives a new object
  // equal to the default. This relies on the key order, which spreading the old filter preserves.
  const isFiltered = JSON.stringify(filter) !== JSON.stringify(NO_FILTER);
  return (
    <FCard style={styles.card}>
      <FieldPairs>
        <ChoiceField
          label={t('fisheries.shops.filterSort')}
          choices={SORTS.map(({ id, labelKey }) => ({ id, label: t(labelKey) }))}
          value={filter.sort}
          onChange={(sort) => onChange({ ...filter, sort: sort || NO_FILTER.sort })}
        />
        <ChoiceField<string>
          label={t('fisheries.shops.filterFishType')}
          choices={[
            { id: ALL, label: t('fisheries.shops.filterAll') },
            ...inventoryFishTypeOptions(),
          ]}
          value={filter.fishType}
          onChange={(fishType) => onChange({ ...filter, fishType })}
        />
      </FieldPairs>
      <ChoiceField
        label={t('fisheries.shops.filterProvince')}
        choices={[
          { id: ALL, label: t('fisheries.ui.allProvinces') },
          ...provinces.map((province) => ({ id: province, label: province })),
        ]}
        text={t('fisheries.ui.allProvinces')}
        value={filter.province}
        onChange={(province) => onChange({ ...filter, province })}
      />
      {isFiltered ? (
        <Button
          kind="plain"
          accent={F_ACCENT}
          label={t('fisheries.shops.clearFilters')}
          onPress={() => onChange(NO_FILTER)}
        />
      ) : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
});
