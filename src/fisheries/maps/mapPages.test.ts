/*
 * Runs the built pages in the test's own document, with real Leaflet in place of the SDK, and
 * checks their layers, markers and messages. `open` loads a page and fails its SDK script so that
 * the map starts at once; the `Map` wrapper set up before each test catches that map in `map`,
 * which the helpers read. Messages to the app land in `posted`. Fake timers drive the waits
 * between layer sources, and storage and head are emptied so that no test sees another's choice or
 * script.
 */
import L, { type Map, type MapOptions, type TileLayer } from 'leaflet';
import { buildFarmsMapHtml, buildPickerHtml } from './mapPages';

const CHOICE = 'velm_fisheries_map_style_v3';
/** Leaflet asks for tiles only in a box with a size. */
const BOX = { clientWidth: 360, clientHeight: 260 };

let map: Map;
const posted: unknown[] = [];

/** Runs a page's scripts as a web view would, with Leaflet in place of the SDK. */
function open(html: string) {
  const page = new DOMParser().parseFromString(html, 'text/html');
  // Only inline scripts are taken; those with a `src` would have to be fetched.
  const scripts = [...page.scripts].filter(({ src }) => !src).map(({ text }) => text);
  document.body.innerHTML = page.body.innerHTML;
  const box = document.getElementById('map')!;
  for (const [name, value] of Object.entries(BOX)) Object.defineProperty(box, name, { value });
  // Scripts set through `innerHTML` don't run, so each is run here in page order, as later ones
  // use what earlier ones put on `window`.
  for (const script of scripts) new Function(script)();
  // The head was emptied before the test, so its first script is the SDK's, and the error opens
  // the map without the 8 second wait.
  document.head.querySelector('script')!.dispatchEvent(new Event('error'));
}

const layers = () => {
  const found: TileLayer[] = [];
  map.eachLayer((layer) => layer instanceof L.TileLayer && found.push(layer));
  return found;
};
const sources = () =>
  layers().map((layer) => /maps\/([\w-]+)/.exec(String(Reflect.get(layer, '_url')))?.[1]);
const failTiles = (count: number) => {
  // The layer is picked once, before the loop, so errors don't spill over to the source that
  // replaces it.
  const [layer] = layers();
  for (let tile = 0; tile < count; tile += 1) layer!.fire('tileerror');
};
const choose = (name: string) =>
  [...document.querySelectorAll<HTMLElement>('.option')]
    .find(({ textContent }) => textContent?.includes(name))!
    .click();

beforeEach(() => {
  jest.useFakeTimers();
  localStorage.clear();
  posted.length = 0;
  document.head.innerHTML = '';
  // Called with `new`, a function that returns an object yields that object, so the page gets the
  // very map kept here.
  const seenMap = jest.fn((element: HTMLElement, options: MapOptions) => {
    map = new L.Map(element, options);
    return map;
  });
  Object.assign(window, {
    L: { ...L, Map: seenMap },
    ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
  });
});
afterEach(() => jest.useRealTimers());

test('imagery goes from source to source, and ends on the street map', () => {
  localStorage.setItem(CHOICE, 'made-up');
  open(buildPickerHtml({ key: 'key', isRtl: false }));
  // The made-up id falls back to the street map, and the fallback is stored.
  expect(localStorage.getItem(CHOICE)).toBe('neshan');

  choose('Satellite');
  expect(sources()).toEqual(['imagery-1']);
  failTiles(3);
  expect(sources()).toEqual(['imagery-1']);
  // Three failed tiles leave the source in place; the fourth gives it up.
  failTiles(1);
  expect(sources()).toEqual(['imagery-2']);
  // No picture ever loads here, which tells a dead source as well.
  jest.advanceTimersByTime(2500);
  expect(sources()).toEqual(['imagery-3']);
  expect(localStorage.getItem(CHOICE)).toBe('satellite');
  failTiles(4);
  expect(localStorage.getItem(CHOICE)).toBe('neshan');
  // The SDK's own tiles are missing too.
  jest.advanceTimersByTime(750);
  // The check at 350 ms finds no Neshan tiles, and the second look 400 ms later adds the streets.
  expect(sources()).toEqual(['streets']);
});

test('a new choice stops the search for imagery', () => {
  open(buildPickerHtml({ key: 'key', isRtl: false }));
  choose('Satellite');
  choose('Night');
  // Goes past the 2500 ms after which the abandoned imagery would have moved on to its next
  // source.
  jest.advanceTimersByTime(5000);
  expect(sources()).toEqual(['streets']);
  expect(localStorage.getItem(CHOICE)).toBe('standard-night');
});

test('farms stand where they are, whatever their names hold', () => {
  // Would end the page's script if written there as it is, and load an image if the popup took it
  // as HTML.
  const title = '</script><img src=x onerror=alert(1)>';
  open(
    buildFarmsMapHtml({
      key: 'key',
      markers: [
        { id: 7, lat: '35.7', lng: 51.4, title },
        { id: 'lost', lat: null, lng: 51 },
        { id: 'odd', lat: 'north', lng: 51 },
      ],
    }),
  );
  // Two of the three markers have no usable point, so the one left counts as a single farm:
  // centred, at zoom 15.
  expect([map.getCenter(), map.getZoom()]).toEqual([L.latLng(35.7, 51.4), 15]);
  const markers = document.querySelectorAll<HTMLElement>('.leaflet-marker-icon');
  expect(markers).toHaveLength(1);
  markers[0]!.click();
  expect(document.querySelector('.leaflet-popup-content')!.textContent).toBe(title);
  // The number 7 comes back as text, since ids are made strings when the page is built.
  expect(posted).toEqual([{ farmId: '7' }]);
});

test('a tap places the marker, and never takes the user further away', () => {
  open(buildPickerHtml({ key: 'key', lat: '', lng: 51.4 }));
  // An empty latitude makes no point, even beside a good longitude, so the page opens on the whole
  // country without a marker.
  expect([map.getZoom(), document.querySelector('.leaflet-marker-icon')]).toEqual([5, null]);
  const tap = (lat: number) => map.fire('click', { latlng: L.latLng(lat, 51.4) });
  tap(35.7);
  expect(map.getZoom()).toBe(16);
  // Already closer than the least zoom of 16, so the next tap must leave 18 alone and move the one
  // marker.
  map.setZoom(18);
  tap(35.8);
  expect([map.getZoom(), document.querySelectorAll('.leaflet-marker-icon')]).toEqual([
    18,
    expect.objectContaining({ length: 1 }),
  ]);
  expect(posted).toEqual([
    { lat: 35.7, lng: 51.4 },
    { lat: 35.8, lng: 51.4 },
  ]);
});
