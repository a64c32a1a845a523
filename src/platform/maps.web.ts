import type { MAP_SERVICES } from '../gateway/config';

const at = (path: string) => `${window.location.origin}/${path}`;

/** The page's own server draws all maps of the simulated phone. */
export const mapServices = (): typeof MAP_SERVICES => ({
  sdkScript: at('maps/sdk.js'),
  sdkIntegrity: '',
  sdkStyle: '',
  imagery: [1, 2, 3].map((source) => at(`maps/imagery-${source}/{z}/{x}/{y}`)),
  streets: at('maps/streets/{z}/{x}/{y}'),
});

/** Beside the app, since few people ever open a map. */
export const leafletMarkup = (nonce: string): string =>
  `<link rel="stylesheet" href="${at('leaflet/leaflet.css')}">` +
  `<script nonce="${nonce}" src="${at('leaflet/leaflet.js')}"></script>`;
