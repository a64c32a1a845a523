// Puts a marker on the map for each farm, with its title as a popup, and posts the farm's id on a
// tap. Two or more farms also set the view, with 15% around them.
window.drawFarms = (map, farms) => {
  const { L, addMarker, tell } = window;
  for (const { id, point, title } of farms) {
    const marker = addMarker(map, point, { alt: title });
    if (title) {
      const name = document.createElement('bdi');
      name.textContent = title;
      marker.bindPopup(name, { closeButton: false });
    }
    marker.on('click', () => tell({ farmId: id }));
  }
  if (farms.length < 2) return;
  try {
    const area = L.latLngBounds(farms.map(({ point }) => point)).pad(0.15);
    // A marker stands above its point.
    map.fitBounds(area, { paddingTopLeft: [0, 41] });
  } catch {
    // The whole country will do.
  }
};
