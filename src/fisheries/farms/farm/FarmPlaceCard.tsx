import { useRef, useState } from 'react';
import { FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { api } from '../../../gateway/api';
import type { FarmRecord, GeoPoint } from '../../../gateway/endpoints/fisheryRecords';
import { useFarmWrite } from '../../kit/useFarmWrite';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';

interface FarmPlaceCardProps {
  farm: FarmRecord;
  reload: () => Promise<void>;
}

/** Where the farm is; each point that somebody picks is saved at once. */
export function FarmPlaceCard({ farm, reload }: FarmPlaceCardProps) {
  const { t } = useTranslation();
  // Its own, since the map stays open while something else is saved.
  const { write } = useFarmWrite();
  const picked = useRef<GeoPoint>(undefined);
  const [refused, setRefused] = useState(0);

  /** A point picked while the last one is on its way follows it. */
  const savePicked = async () => {
    while (picked.current) {
      const location = picked.current;
      picked.current = undefined;
      try {
        await api.updateFisheriesFarm(farm._id, { location });
      } catch (failure) {
        if (!picked.current) {
          // The map must not show a place that the farm hasn't got.
          setRefused((times) => times + 1);
          throw failure;
        }
      }
      if (!picked.current) await reload();
    }
  };

  return (
    <FCard>
      <FSection compact icon="location-outline" title={t('fisheries.fields.gps')} />
      <NeshanMapPicker
        key={refused}
        lat={farm.location?.lat}
        lng={farm.location?.lng}
        onChange={(lat, lng) => {
          picked.current = { lat, lng };
          void write(savePicked);
        }}
      />
    </FCard>
  );
}
