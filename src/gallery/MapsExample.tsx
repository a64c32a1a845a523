/*
 * Puts the three map components on one page. The farm map reports the marker pressed, and the two
 * pickers share one place, so a point chosen in either is handed to both.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../core/AppText';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { spacing } from '../core/theme';
import { MapPinPicker } from '../fisheries/maps/MapPinPicker';
import { NeshanFarmMap } from '../fisheries/maps/NeshanFarmMap';
import { NeshanMapPicker } from '../fisheries/maps/NeshanMapPicker';

/**
 * One farm has numbers for its coordinates and the other has text, and the second title carries
 * markup characters, so the map gets each kind.
 */
const FARMS = [
  { id: 'a', lat: 35.7, lng: 51.4, title: 'مزرعهٔ آبی‌پرور' },
  { id: 'b', lat: '37.28', lng: '49.58', title: 'Gilan Trout </script>' },
];

/** Both Neshan maps need a key, which the gateway gives to who has signed in. */
export function MapsExample() {
  const contentPadding = useContentPadding();
  const [farm, setFarm] = useState('');
  // Undefined until a point is picked; JSON.stringify then gives undefined too, hence the fallback
  // to '' in the heading. One picker reports two numbers, the other a single object that setPlace
  // takes as it is.
  const [place, setPlace] = useState<{ lat: number; lng: number }>();
  return (
    <ScreenScrollLayout
      lead={{ title: 'Maps', icon: 'map-outline' }}
      contentContainerStyle={contentPadding}
    >
      <View style={{ gap: spacing.md, paddingTop: spacing.md }}>
        <AppText>{`NeshanFarmMap ${farm}`}</AppText>
        <NeshanFarmMap markers={FARMS} onMarkerPress={setFarm} />
        <AppText>{`NeshanMapPicker ${JSON.stringify(place) ?? ''}`}</AppText>
        <NeshanMapPicker
          lat={place?.lat}
          lng={place?.lng}
          onChange={(lat, lng) => setPlace({ lat, lng })}
        />
        <AppText>MapPinPicker</AppText>
        <MapPinPicker lat={place?.lat} lng={place?.lng} onChange={setPlace} />
      </View>
    </ScreenScrollLayout>
  );
}
