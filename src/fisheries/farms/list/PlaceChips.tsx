import { ChipRow } from '../../../core/Chip';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { ownText } from '../../../core/ownText';
import { ownWords } from '../../../core/ownWords';
import type { FarmFacet } from '../../../gateway/endpoints/fisheryRecords';
import { NO_PLACE, type FarmPlace } from './useFarmSearch';

interface PlaceChipsProps {
  provinces: readonly FarmFacet[] | undefined;
  place: FarmPlace;
  onChoose: (place: FarmPlace) => void;
}

/** The provinces that have farms, and the cities of the chosen one. */
export function PlaceChips({ provinces = [], place, onChoose }: PlaceChipsProps) {
  const { t } = useTranslation();
  if (provinces.length === 0) return null;
  const chosen = provinces.find(({ province }) => (province || NO_PLACE) === place.province);
  const cities = listOf(chosen?.cities);
  const choice = (name: string | undefined, count: number) => ({
    id: name || NO_PLACE,
    label: `${ownWords(name) || ownText(['نامشخص', 'Unknown'])} (${count ?? '—'})`,
  });
  return (
    <>
      <ChipRow
        choices={[
          { id: '', label: t('fisheries.ui.allProvinces') },
          ...provinces.map(({ province, count }) => choice(province, count)),
        ]}
        chosen={place.province}
        onChoose={(province) => onChoose({ province, city: '' })}
      />
      {cities.length > 0 ? (
        <ChipRow
          key={place.province}
          choices={[
            { id: '', label: t('fisheries.ui.allCities') },
            ...cities.map(({ city, count }) => choice(city, count)),
          ]}
          chosen={place.city}
          onChoose={(city) => onChoose({ ...place, city })}
        />
      ) : null}
    </>
  );
}
