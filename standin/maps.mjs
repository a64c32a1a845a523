/*
 * Stands in for a map SDK and its tile server. The script answer is Leaflet's own source followed
 * by `playSdk`, which gives `L.Map` a key check and a `setMapType` that asks for tiles under the
 * script's own address. Those requests come back to the tile route, where the map type picks
 * colours from `LOOKS` and `drawTile` draws an SVG.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { Reply, refuse } from './http.mjs';

const LEAFLET = createRequire(import.meta.url).resolve('leaflet/dist/leaflet.js');

/** The maps that a phone finds on the internet, under `/maps/`. Scripted answers make them fail. */
export const mapRoutes = {
  'GET /sdk.js': async () =>
    new Reply({
      headers: { 'content-type': 'text/javascript; charset=utf-8' },
      body: `${await readFile(LEAFLET, 'utf8')}\n(${playSdk})(document.currentScript.src);`,
    }),
  'GET /:source/:zoom/:column/:row': ({ params: { source, zoom, column, row } }) => {
    // `LOOKS` is declared further down, which works because this runs at a request, after the
    // module has loaded.
    const look = LOOKS[source] ?? refuse(404, 'No such map');
    return new Reply({
      headers: { 'content-type': 'image/svg+xml' },
      body: drawTile(source, look, { zoom, column, row }),
    });
  },
};

/** Runs in the page: Leaflet's map with the SDK's own options and its two kinds of map. */
function playSdk(address) {
  // This function reaches the browser as source text, so it can use nothing from the module around
  // it.
  const { L } = /** @type {any} */ (window);
  const PlainMap = L.Map;
  L.Map = PlainMap.extend({
    initialize(element, options) {
      if (!options.key) throw new Error('The map needs a web key');
      PlainMap.prototype.initialize.call(this, element, options);
      // The tiles are added to the map itself, so Leaflet's own `initialize` has to run first.
      this.setMapType(options.maptype);
    },
    setMapType(type) {
      this.tiles?.remove();
      // `URL` turns the braces into %7B and %7D; they are put back because Leaflet looks for {z},
      // {x} and {y}.
      const tiles = new URL(`${type}/{z}/{x}/{y}`, address).href.replace(/%7B(.)%7D/g, '{$1}');
      this.tiles = L.tileLayer(tiles, { maxZoom: 19 }).addTo(this);
    },
  });
}

const LOOKS = {
  neshan: { land: '#f2efe6', patch: '#d5e8c8', water: '#a9d3ea', road: '#ffffff', text: '#667' },
  'standard-night': {
    land: '#16212d',
    patch: '#1b2b33',
    water: '#0c1722',
    road: '#33465a',
    text: '#8fa3b5',
  },
  'imagery-1': {
    land: '#7d7a52',
    patch: '#4d6b3c',
    water: '#2b5670',
    road: '#a59c7c',
    text: '#fff',
  },
  streets: { land: '#efece4', patch: '#c6e0b4', water: '#aad3df', road: '#f6c98a', text: '#555' },
};
// Copies the first imagery look and changes only the land, so the map types can be told apart.
LOOKS['imagery-2'] = { ...LOOKS['imagery-1'], land: '#8a7d58' };
LOOKS['imagery-3'] = { ...LOOKS['imagery-1'], land: '#6f7a58' };

/** Made up, but the same at each visit. */
function drawTile(source, { land, patch, water, road, text }, { zoom, column, row }) {
  // Gives 0 to 1 from the tile's position and a number. The position arrives as strings, which the
  // multiplication turns into numbers.
  const chance = (number) => Math.abs(Math.sin(zoom * 7 + column * 12.9 + row * 78.2 + number));
  // Centres lie between 60 and 196 and the half-width is at most 60, so a spot stays within 0 to
  // 256 and isn't cut at a tile's edge.
  const spot = (color, number) =>
    `<ellipse cx="${60 + chance(number) * 136}" cy="${60 + chance(number + 1) * 136}" rx="${20 + chance(number + 2) * 40}" ry="${16 + chance(number + 3) * 30}" fill="${color}"/>`;
  // The wide roads cross at 128, the middle of each side, so they run on into the neighbouring
  // tiles.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256">
<rect width="256" height="256" fill="${land}"/>${spot(patch, 1)}${chance(9) > 0.6 ? spot(water, 5) : ''}
<path d="M0 128H256M128 0V256" stroke="${road}" stroke-width="6"/><path d="M0 40H128M128 210H256M40 128V256" stroke="${road}" stroke-width="2"/>
<text x="8" y="248" font-family="sans-serif" font-size="11" fill="${text}">${source} ${zoom}/${column}/${row}</text></svg>`;
}
