/** Lets the user put one marker on the map; `leastZoom` is how near a tap brings it. */
window.pickPoint = (map, { point, leastZoom }) => {
  const { addMarker, tell } = window;
  let marker;
  const place = (lat, lng, zoom = Math.max(map.getZoom(), leastZoom)) => {
    if (marker) marker.setLatLng([lat, lng]);
    else marker = addMarker(map, [lat, lng]);
    map.setView([lat, lng], zoom);
  };
  if (point) marker = addMarker(map, point);
  map.on('click', ({ latlng: { lat, lng } }) => {
    place(lat, lng);
    tell({ lat, lng });
  });
  return place;
};
