import { useRef, useState } from 'react';
import { FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import type { GeoPoint } from '../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../domain/farms';
import { holds, sendOnce } from '../../kit/sendOnce';
import { useFarmWrite } from '../../kit/useFarmWrite';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';
import type { SectionProps } from './useFarmWork';

/** Where the farm is; each point that somebody picks is saved at once. */
export function FarmPlaceCard({ farm, work }: Pick<SectionProps, 'farm' | 'work'>) {
  const { t } = useTranslation();
  // Its own, since the map stays open while something else is saved.
  const { write } = useFarmWrite();
  const picked = useRef<GeoPoint>(undefined);
  // Stays on the map until the farm has it, whatever older answers say meanwhile.
  const [unsaved, setUnsaved] = useState<GeoPoint>();
  const place = unsaved ?? farm.location;

  /** A point picked while the last one is on its way follows it. */
  const savePicked = async () => {
    const session = currentSession();
    while (picked.current) {
      const location = picked.current;
      picked.current = undefined;
      try {
        session.assertMine();
        await sendOnce(
          () => api.updateFisheriesFarm(farm._id, { location }),
          async () => holds(await readFarm(farm._id), { location }),
        );
        work.show({ location });
      } catch (failure) {
        if (!picked.current) {
          setUnsaved(undefined);
          throw failure;
        }
      }
      if (!picked.current) await work.reload();
    }
    setUnsaved(undefined);
  };

  return (
    <FCard>
      <FSection compact icon="location-outline" title={t('fisheries.fields.gps')} />
      <NeshanMapPicker
        lat={place?.lat}
        lng={place?.lng}
        onChange={(lat, lng) => {
          picked.current = { lat, lng };
          setUnsaved(picked.current);
          void write(savePicked);
        }}
      />
    </FCard>
  );
}
