/** A single tile may be missing; by the fourth the source is taken for dead. */
const ERRORS_OF_A_DEAD_SOURCE = 4;

window.whenDead = (tiles, act) => {
  let errors = 0;
  tiles.on('tileerror', () => {
    errors += 1;
    if (errors === ERRORS_OF_A_DEAD_SOURCE) act();
  });
};

/** Leaflet's own marker is a file beside its style sheet, which not every page has. */
const MARKER = `<svg xmlns="http://www.w3.org/2000/svg" width="25" height="41" viewBox="0 0 25 41">
  <path fill="#2a81cb" stroke="#1d5c94" d="M12.5.5a12 12 0 0 0-12 12c0 8.5 12 28 12 28s12-19.5 12-28a12 12 0 0 0-12-12z"/>
  <circle cx="12.5" cy="12.5" r="4.5" fill="#fff"/>
</svg>`;

window.addMarker = (map, point, options) =>
  window.L.marker(point, {
    ...options,
    icon: window.L.icon({
      iconUrl: `data:image/svg+xml,${encodeURIComponent(MARKER)}`,
      iconSize: [25, 41],
      iconAnchor: [12, 41],
      popupAnchor: [1, -34],
    }),
  }).addTo(map);

window.tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
