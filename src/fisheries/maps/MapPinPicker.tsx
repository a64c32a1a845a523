import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FieldPairs } from '../../core/FieldPairs';
import { useTranslation } from '../../core/i18n';
import { NumberField } from '../../core/NumberField';
import { readNumber } from '../../core/numberInput';
import { ownWords } from '../../core/ownWords';
import { colors, spacing, typography } from '../../core/theme';
import type { GeoPoint } from '../../gateway/endpoints/fisheryRecords';
import { WebView, type WebViewHandle } from '../../platform/webView';
import { pointOf, type Coordinate } from './coordinates';
import { mapBox } from './MapFrame';
import { buildPlainPickerHtml } from './mapPages';
import { tappedPoint } from './pageMessages';

interface MapPinPickerProps {
  lat: Coordinate;
  lng: Coordinate;
  onChange: (point: GeoPoint) => void;
  /**
   * Hears with each key what the fields say, and nothing while that is no point: for a form that may
   * be sent before they are left.
   */
  onType?: (point: GeoPoint | undefined) => void;
  height?: number;
  /** Shown while there is no place yet. */
  hint?: string;
  /** Of its points: one more brings the given place back upon the map. */
  refusals?: number;
}

/** The focus takes this long from one field to the next. */
const FOCUS_MOVE_MS = 60;

/** Lets the user choose a place on a map that needs no key, or by typing its coordinates. */
export function MapPinPicker({
  lat,
  lng,
  onChange,
  onType,
  height = 220,
  hint,
  refusals = 0,
}: MapPinPickerProps) {
  const { t, i18n } = useTranslation();
  const page = useRef<WebViewHandle>(null);
  const html = useMemo(
    () => buildPlainPickerHtml(i18n.dir() === 'rtl', ownWords(t('map.esriImageryAttribution'))),
    [i18n, t],
  );
  const [givenLat, givenLng] = pointOf(lat, lng) ?? [];
  // A tapped place that wasn't saved goes off the map again.
  const placing = givenLat === undefined ? 'place()' : `place(${givenLat}, ${givenLng}, 13)`;
  // A page that is still loading has no map yet.
  const loadedPage = useRef('');
  useEffect(() => {
    if (loadedPage.current === html) page.current?.run(placing);
  }, [html, placing, refusals]);
  return (
    <View style={styles.picker}>
      <View style={[mapBox, { height }]}>
        <WebView
          ref={page}
          html={html}
          label={t('fisheries.map.title')}
          style={styles.map}
          onLoad={() => {
            loadedPage.current = html;
            page.current?.run(placing);
          }}
          onMessage={(text) => {
            const point = tappedPoint(text);
            if (point) onChange(point);
          }}
        />
      </View>
      <CoordinateFields key={refusals} lat={lat} lng={lng} onChange={onChange} onType={onType} />
      {hint && givenLat === undefined ? <AppText style={styles.hint}>{hint}</AppText> : null}
    </View>
  );
}

const textOf = (value: Coordinate) => (pointOf(value, value) ? String(value) : '');

function typedPoint(texts: Record<keyof GeoPoint, string>): GeoPoint | undefined {
  const [lat, lng] = [readNumber(texts.lat), readNumber(texts.lng)];
  return Number.isFinite(lat) && Number.isFinite(lng) ? { lat, lng } : undefined;
}

function CoordinateFields({
  lat,
  lng,
  onChange,
  onType,
}: Pick<MapPinPickerProps, 'lat' | 'lng' | 'onChange' | 'onType'>) {
  const { t } = useTranslation();
  const [given, setGiven] = useState({ lat, lng });
  const [texts, setTexts] = useState({ lat: textOf(lat), lng: textOf(lng) });
  if (!Object.is(given.lat, lat) || !Object.is(given.lng, lng)) {
    setGiven({ lat, lng });
    setTexts({ lat: textOf(lat), lng: textOf(lng) });
  }
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = () => {
    const point = typedPoint(texts);
    const [givenLat, givenLng] = pointOf(lat, lng) ?? [];
    if (point && (point.lat !== givenLat || point.lng !== givenLng)) onChange(point);
  };
  return (
    <FieldPairs>
      {(['lat', 'lng'] as const).map((name) => (
        <NumberField
          key={name}
          decimals
          label={t(`common.${name}Label`)}
          placeholder={t(`common.${name}Label`)}
          value={texts[name]}
          onChange={(text) => {
            // People also write the point of a fraction as a comma or a slash.
            const typed = { ...texts, [name]: text.replace(/[,،/]/, '.') };
            setTexts(typed);
            onType?.(typedPoint(typed));
          }}
          // Between the fields the pair is half the old one.
          onFocus={() => clearTimeout(leaving.current)}
          onBlur={() => {
            leaving.current = setTimeout(report, FOCUS_MOVE_MS);
          }}
        />
      ))}
    </FieldPairs>
  );
}

const styles = StyleSheet.create({
  picker: { gap: spacing.sm },
  map: { flex: 1, backgroundColor: colors.card },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
});
