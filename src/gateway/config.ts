// Where the organisation's gateway is reached: set these for your own before building the app.

/** An https origin and the gateway's path prefix, without a slash at the end. */
export const GATEWAY_BASE: string = 'https://gateway.velm.example/gtw';

/** The public origin of the same server. */
export const PUBLIC_ORIGIN: string = 'https://gateway.velm.example';

/** The organisation's download site; here the same server. */
export const DOWNLOAD_SITE: string = PUBLIC_ORIGIN;

/** Helps two phones to find each other for a call, on its port 3478. */
export const STUN_HOST: string = 'stun.velm.example';

/** Shows documents from the laboratory's folders; the app hands them over itself. */
export const LAB_VIEWER_URL: string = `${DOWNLOAD_SITE}/downloads/android/ota/pdfjs/viewer.html?v=3`;

/** Where the games socket server lives, if not on the gateway's own origin. */
export const GAMES_WS_URL: string = '';

/** The path of the games socket, if not the usual one. */
export const GAMES_WS_PATH: string = '';

/** What maps are drawn from. An empty address counts as one that doesn't answer. */
export const MAP_SERVICES = {
  /** The Neshan SDK; its web key comes from the gateway. */
  sdkScript: 'https://static.neshan.org/sdk/leaflet/v1.9.4/neshan-sdk/v1.0.8/index.js',
  /** The script's hash, "sha384-…". With it, no other script is run. */
  sdkIntegrity: '',
  sdkStyle: 'https://static.neshan.org/sdk/leaflet/v1.9.4/neshan-sdk/v1.0.8/index.css',
  /** Satellite imagery, the best first: tile addresses with {x}, {y} and {z}. */
  imagery: [
    '',
    '',
    'https://server.arcgisonline.com/ArcGIS/rest/services/World_Imagery/MapServer/tile/{z}/{y}/{x}',
  ],
  /** Where Neshan has no map to show. */
  streets: 'https://tile.openstreetmap.org/{z}/{x}/{y}.png',
};

/** The origin of the map pages: an https one that is nobody's, as foreign scripts run there. */
export const MAP_PAGE_ORIGIN = 'https://maps.velm.example/';
