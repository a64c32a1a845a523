import { useCallback } from 'react';
import { useTranslation } from '../../core/i18n';
import { isIranCoord } from './coordinates';
import { MapFrame, MapSpinner } from './MapFrame';
import { buildFarmsMapHtml, type FarmMarker } from './mapPages';
import { tappedFarm } from './pageMessages';
import { useNeshanKey } from './useNeshanKey';

interface NeshanFarmMapProps {
  markers: readonly FarmMarker[];
  onMarkerPress?: (farmId: string) => void;
  height?: number;
}

/** Farms on a map; without a key, or without a farm to show, there is none. */
export function NeshanFarmMap({ markers, onMarkerPress, height = 240 }: NeshanFarmMapProps) {
  const { t, i18n } = useTranslation();
  const key = useNeshanKey();
  const kept = markers.filter(({ lat, lng }) => isIranCoord(lat, lng));
  // A new list of the same farms makes the same page, which then stays as it is.
  const content = JSON.stringify(kept);
  const isRtl = i18n.dir() === 'rtl';
  const pageFor = useCallback(
    (safeTop: number) =>
      buildFarmsMapHtml({ key: key ?? '', markers: JSON.parse(content), isRtl, safeTop }),
    [key, content, isRtl],
  );
  if (key === null) return <MapSpinner height={height} />;
  if (!key || !kept.length) return null;
  return (
    <MapFrame
      height={height}
      pageFor={pageFor}
      caption={`${kept.length} ${t('fisheries.dash.farms')}`}
      onMessage={(text, close) => {
        const farmId = tappedFarm(text);
        if (!farmId || !onMarkerPress) return;
        close();
        onMarkerPress(farmId);
      }}
    />
  );
}
