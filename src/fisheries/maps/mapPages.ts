import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { leafletMarkup, mapServices } from '../../platform/maps';
import { pointOf, type Coordinate } from './coordinates';
import farmMapScript from './farmMap.page.js';
import farmsScript from './farms.page.js';
import mapStyle from './map.page.css';
import pickerScript from './picker.page.js';
import plainMapScript from './plainMap.page.js';
import tilesScript from './tiles.page.js';

export interface FarmMarker {
  id: string | number;
  lat: Coordinate;
  lng: Coordinate;
  title?: string | null;
}

interface PageFrame {
  /** The Neshan web key. */
  key: string;
  isRtl?: boolean;
  /** Keeps the layer button clear of the status bar. */
  safeTop?: number;
}

interface Shell extends PageFrame {
  lat: number;
  lng: number;
  zoom: number;
  /** Runs with the map as `map`. */
  script: string;
}

const COUNTRY = { lat: 32.4, lng: 53.7, zoom: 5 };

const LAYERS = [
  ['satellite', ['ماهواره', 'تصویر واقعی زمین'], ['Satellite', 'Real imagery']],
  ['neshan', ['نقشه', 'خیابان و نام‌ها'], ['Map', 'Streets & labels']],
  ['standard-night', ['شب', 'نمایش تیره'], ['Night', 'Dark basemap']],
] as const;

const LAYERS_ICON =
  '<svg viewBox="0 0 24 24" width="22" height="22" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linejoin="round" aria-hidden="true"><path d="m12 3 9 5-9 5-9-5zM3 12.5l9 5 9-5M3 17l9 5 9-5"/></svg>';

/** A value for a page's script: whatever it holds, it can't end the script. */
const literal = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** Marks the pages' own scripts, and those that they load: no other one runs. */
const NONCE = bytesToHex(randomBytes(16));
/** What the map service's script does inside is its own affair. */
const POLICY = `script-src 'nonce-${NONCE}' 'strict-dynamic' 'unsafe-eval'; object-src 'none'; frame-src 'none'`;

/** Each script keeps its names to itself. */
const scriptOf = (...codes: string[]) =>
  codes.map((code) => `<script nonce="${NONCE}">(() => {\n${code}\n})();</script>`).join('');

function page({ isRtl, head = '', body }: { isRtl: boolean; head?: string; body: string }): string {
  return `<!DOCTYPE html><html lang="${isRtl ? 'fa' : 'en'}"><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${POLICY}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
${leafletMarkup(NONCE)}${head}<style>${mapStyle}</style></head>
<body><div id="map"></div>${body}</body></html>`;
}

export function shellHtml({ key, lat, lng, zoom, isRtl = true, safeTop, script }: Shell): string {
  const services = mapServices();
  const layers = isRtl ? 'لایه‌ها' : 'Layers';
  const choices = LAYERS.map(([id, persian, english]) => {
    const [title, detail] = isRtl ? persian : english;
    return { id, title, detail };
  });
  const top = Math.max(0, Number(safeTop) || 0);
  const settings = { key, center: [lat, lng], zoom, services, choices };
  return page({
    isRtl,
    head: services.sdkStyle ? `<link rel="stylesheet" href="${services.sdkStyle}">` : '',
    body: `<div id="cover" hidden><div id="sheet" role="menu" aria-label="${layers}" dir="${isRtl ? 'rtl' : 'ltr'}" style="top: ${top + 64}px"><h1>${layers}</h1></div></div>
<button id="layers" aria-label="${layers}" title="${layers}" style="top: ${top + 12}px">${LAYERS_ICON}</button>
${scriptOf(tilesScript, farmMapScript, `window.openFarmMap(${literal(settings)}, (map) => {\n${script}\n});`)}`,
  });
}

interface FarmsMap extends PageFrame {
  markers: readonly FarmMarker[];
}

/** Farms as markers; a tap on one posts its id. */
export function buildFarmsMapHtml({ markers, ...frame }: FarmsMap): string {
  const farms = markers.flatMap(({ id, lat, lng, title }) => {
    const point = pointOf(lat, lng);
    return point ? [{ id: String(id), point, title: String(title ?? '') }] : [];
  });
  const [lat, lng] = farms[0]?.point ?? [];
  const only = farms.length === 1 && lat !== undefined && lng !== undefined;
  return shellHtml({
    ...frame,
    ...(only ? { lat, lng, zoom: 15 } : COUNTRY),
    script: `${farmsScript}\nwindow.drawFarms(map, ${literal(farms)});`,
  });
}

interface PickerMap extends PageFrame {
  lat?: Coordinate;
  lng?: Coordinate;
}

/** The chosen point; a tap posts another one. */
export function buildPickerHtml({ lat, lng, ...frame }: PickerMap): string {
  const point = pointOf(lat, lng);
  return shellHtml({
    ...frame,
    ...(point ? { lat: point[0], lng: point[1], zoom: 16 } : COUNTRY),
    script: `${pickerScript}\nwindow.pickPoint(map, ${literal({ point, leastZoom: 16 })});`,
  });
}

/** A picker without a key; the app moves its marker with `place(lat, lng, zoom)`, and takes it away with `place()`. */
export function buildPlainPickerHtml(isRtl: boolean, attribution: string): string {
  const settings = {
    services: mapServices(),
    attribution,
    zoomIn: isRtl ? 'بزرگ‌نمایی' : 'Zoom in',
    zoomOut: isRtl ? 'کوچک‌نمایی' : 'Zoom out',
  };
  return page({
    isRtl,
    body: scriptOf(
      tilesScript,
      plainMapScript,
      pickerScript,
      `window.place = window.pickPoint(window.openPlainMap(${literal(settings)}), { leastZoom: 12 });`,
    ),
  });
}
