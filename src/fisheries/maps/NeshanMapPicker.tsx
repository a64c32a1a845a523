/*
 * Shows a place on a Neshan map and passes on each tap that holds a point, or hands over to
 * `MapPinPicker` when there is no key. The props are copied into `shown`, which a tap changes at
 * once; new coordinates or another `refusals` count set it back to what the parent gives. From
 * `shown` come the page, its key and the caption, so these agree with each other. A place outside
 * Iran is treated as no place.
 */
import { useCallback, useState, type ComponentProps } from 'react';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { colors, typography } from '../../core/theme';
import { fromLeft } from '../../core/twoScripts';
import { isIranCoord, pointOf, type Coordinate } from './coordinates';
import { MapFrame, MapSpinner } from './MapFrame';
import { MapPinPicker } from './MapPinPicker';
import { buildPickerHtml } from './mapPages';
import { tappedPoint } from './pageMessages';
import { useNeshanKey } from './useNeshanKey';

interface NeshanMapPickerProps {
  lat: Coordinate;
  lng: Coordinate;
  /** Hears every tap, also one outside Iran. */
  onChange?: (lat: number, lng: number) => void;
  /** As of `MapPinPicker`, which stands here while there is no key. */
  onType?: ComponentProps<typeof MapPinPicker>['onType'];
  height?: number;
  /** Of its points: one more brings the given place back upon the map. */
  refusals?: number;
}

/** Lets the user choose a place on a map. */
export function NeshanMapPicker({
  lat,
  lng,
  onChange,
  onType,
  height = 260,
  refusals = 0,
}: NeshanMapPickerProps) {
  const { t, i18n } = useTranslation();
  const key = useNeshanKey();
  const [given, setGiven] = useState({ lat, lng, refusals });
  const [shown, setShown] = useState({ lat, lng });
  // Resets while rendering, so the old place isn't painted first. `Object.is` takes NaN as equal
  // to itself; with `!==` a NaN coordinate would set state again on every render. Comparing
  // `refusals` brings the given place back even when the parent's coordinates never changed.
  if (!Object.is(given.lat, lat) || !Object.is(given.lng, lng) || given.refusals !== refusals) {
    setGiven({ lat, lng, refusals });
    setShown({ lat, lng });
  }
  // 35.7, 51.4 gives these two numbers, while 24.4, 50 leaves both undefined: the page is then
  // built without a point and the caption falls back to the hint.
  const [north, east] = (isIranCoord(shown.lat, shown.lng) && pointOf(shown.lat, shown.lng)) || [];
  const isRtl = i18n.dir() === 'rtl';
  const pageFor = useCallback(
    (safeTop: number) => buildPickerHtml({ key: key ?? '', lat: north, lng: east, isRtl, safeTop }),
    [key, north, east, isRtl],
  );

  // Null shows the spinner, any other empty key the plain picker. Both returns stand below the
  // hooks, which must run in the same order on each render.
  if (key === null) return <MapSpinner height={height} />;
  if (!key) {
    return (
      <MapPinPicker
        lat={lat}
        lng={lng}
        height={height}
        refusals={refusals}
        hint={t(key === '' ? 'fisheries.map.notConfigured' : 'fisheries.map.tapHint')}
        onChange={(point) => onChange?.(point.lat, point.lng)}
        onType={onType}
      />
    );
  }
  const place =
    north === undefined || east === undefined
      ? t('fisheries.map.tapHint')
      : fromLeft(`${north.toFixed(5)}  ·  ${east.toFixed(5)}`);
  return (
    <MapFrame
      height={height}
      pageFor={pageFor}
      // Takes the marker of a tap off the map that was refused, or lies outside Iran.
      pageKey={`${refusals} ${north === undefined ? `${shown.lat} ${shown.lng}` : ''}`}
      caption={place}
      onMessage={(text) => {
        const point = tappedPoint(text);
        if (!point) return;
        // Moves the caption without waiting for the parent, which may keep its old coordinates.
        setShown(point);
        onChange?.(point.lat, point.lng);
      }}
      footer={(close) => (
        <>
          <AppText style={{ ...typography.headline }}>{t('fisheries.map.title')}</AppText>
          <AppText style={{ ...typography.footnote, color: colors.secondaryLabel }}>
            {place}
          </AppText>
          <Button label={t('fisheries.map.done')} accent={colors.systemBlue} onPress={close} />
        </>
      )}
    />
  );
}
