import script from 'leaflet/dist/leaflet.js';
import style from 'leaflet/dist/leaflet.css';
import { MAP_SERVICES } from '../gateway/config';

/** Where map pages find what the app doesn't carry. */
export const mapServices = (): typeof MAP_SERVICES => MAP_SERVICES;

/** Brings Leaflet into a page that runs only scripts with this nonce. */
export const leafletMarkup = (nonce: string): string =>
  `<style>${style}</style><script nonce="${nonce}">${script}</script>`;
