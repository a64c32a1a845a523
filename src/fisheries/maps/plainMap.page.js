/** A map for which no key is needed: imagery, and streets where that doesn't answer. */
window.openPlainMap = ({ services, attribution, zoomIn, zoomOut }) => {
  const { L, whenDead } = window;
  const map = L.map('map', { center: [32.4, 53.7], zoom: 5, maxZoom: 19, zoomControl: false });
  map.attributionControl.setPrefix('Leaflet');
  L.control.zoom({ zoomInTitle: zoomIn, zoomOutTitle: zoomOut }).addTo(map);
  const showStreets = () =>
    L.tileLayer(services.streets, { maxZoom: 19, attribution: '© OpenStreetMap' }).addTo(map);
  const address = services.imagery.at(-1);
  if (!address) {
    showStreets();
    return map;
  }
  const imagery = L.tileLayer(address, { maxZoom: 19, attribution });
  whenDead(imagery, () => {
    imagery.remove();
    showStreets();
  });
  imagery.addTo(map);
  return map;
};
