/** Lets the user put one marker on the map; `leastZoom` is how near a tap brings it. */
window.pickPoint = (map, { point, leastZoom }) => {
  const { addMarker, tell } = window;
  let marker;
  // A tap on it is one on the map.
  const add = (at) => addMarker(map, at, { interactive: false });
  const place = (lat, lng, zoom = Math.max(map.getZoom(), leastZoom)) => {
    if (lat === undefined) {
      marker?.remove();
      marker = undefined;
      return;
    }
    if (marker) marker.setLatLng([lat, lng]);
    else marker = add([lat, lng]);
    map.setView([lat, lng], zoom);
  };
  if (point) marker = add(point);
  map.on('click', ({ latlng: { lat, lng } }) => {
    place(lat, lng);
    tell({ lat, lng });
  });
  return place;
};
