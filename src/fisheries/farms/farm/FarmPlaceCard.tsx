import { useRef, useState } from 'react';
import { FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { changed } from '../../../core/proofs';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { GeoPoint } from '../../../gateway/endpoints/fisheryRecords';
import { savedTexts } from '../../kit/savedTexts';
import { NeshanMapPicker } from '../../maps/NeshanMapPicker';
import type { SectionProps } from './sectionProps';

/** Where the farm is; each point that somebody picks is saved at once. */
export function FarmPlaceCard({ farm, loaded }: Pick<SectionProps, 'farm' | 'loaded'>) {
  const { t } = useTranslation();
  // Its own, since the map stays open while something else is saved.
  const { write } = useWrite(`place of farm ${farm._id}`, loaded);
  const picked = useRef<GeoPoint>(undefined);
  // Stays on the map until the farm has it, whatever older answers say meanwhile.
  const [unsaved, setUnsaved] = useState<GeoPoint>();
  const [refusals, setRefusals] = useState(0);
  const place = unsaved ?? farm.location;

  const save = (location: GeoPoint) =>
    write({
      request: () => api.updateFisheriesFarm(farm._id, { location }),
      proof: changed(
        (now) => now,
        (now) => now.location?.lat === location.lat && now.location.lng === location.lng,
      ),
      show: (now) => ({ ...now, location }),
      ...savedTexts(),
    });
  const pick = async (point: GeoPoint) => {
    const isSaving = picked.current !== undefined;
    picked.current = point;
    setUnsaved(point);
    // The one on its way is followed by the newest.
    if (isSaving) return;
    let last;
    let isSaved;
    do {
      last = picked.current;
      isSaved = await save(last);
    } while (last !== picked.current);
    picked.current = undefined;
    setUnsaved(undefined);
    if (!isSaved) setRefusals((count) => count + 1);
  };

  return (
    <FCard>
      <FSection compact icon="location-outline" title={t('fisheries.fields.gps')} />
      <NeshanMapPicker
        lat={place?.lat}
        lng={place?.lng}
        refusals={refusals}
        onChange={(lat, lng) => void pick({ lat, lng })}
      />
    </FCard>
  );
}
