/**
 * Builds the map page's map and its choice of base layers. `openFarmMap` waits until the SDK has
 * loaded, failed or run out of time, then has `openMap` make the map and hands it to `draw`.
 * Inside, each choice starts a new attempt: Neshan tiles give way to streets when they are
 * missing, and imagery goes from source to source, ending on the Neshan map. `layerSheet` draws
 * the menu that calls `show`, and `choose` stores the choice and marks it there.
 */
const CHOICE_KEY = 'velm_fisheries_map_style_v3';
const SDK_PATIENCE_MS = 8000;
const IMAGE_PATIENCE_MS = 2500;
const NO_IMAGE = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/**
 * Opens the Neshan map, or Leaflet alone where the SDK doesn't come, with the choice of its base
 * layer; `draw` then puts on it what the page is about.
 */
window.openFarmMap = ({ key, center, zoom, services, choices }, draw) => {
  const start = () => draw(openMap({ key, center, zoom, services, choices }));
  if (!services.sdkScript) return start();
  const sdk = document.createElement('script');
  if (services.sdkIntegrity) {
    sdk.integrity = services.sdkIntegrity;
    sdk.crossOrigin = 'anonymous';
  }
  let started = false;
  // Load, error and the timer can all arrive; the first one opens the map and the others do
  // nothing. An SDK that comes after 8 seconds therefore doesn't open a second map in the same
  // element.
  const startOnce = () => {
    if (!started) start();
    started = true;
  };
  sdk.onload = startOnce;
  sdk.onerror = startOnce;
  setTimeout(startOnce, SDK_PATIENCE_MS);
  sdk.src = services.sdkScript;
  document.head.append(sdk);
};

function openMap({ key, center, zoom, services, choices }) {
  const { L, whenDead } = window;
  const map = new L.Map('map', {
    key,
    maptype: 'neshan',
    poi: false,
    traffic: false,
    center,
    zoom,
    minZoom: 5,
    maxZoom: 19,
    maxBounds: [
      [24, 43],
      [40, 64],
    ],
    maxBoundsViscosity: 1,
    zoomControl: false,
    attributionControl: false,
  });

  let chosen = 'neshan';
  /** Imagery or streets from elsewhere, in place of the Neshan map or below it. */
  let extra = null;
  /** What an earlier attempt still waits for is nobody's business. */
  let attempt = 0;
  // Starts a new attempt and takes the last one's extra layer off. The returned wrapper makes
  // callbacks that do nothing once a later attempt has begun, so timers and tile errors needn't be
  // cancelled.
  const begin = () => {
    attempt += 1;
    extra?.remove();
    extra = null;
    const current = attempt;
    return (act) => () => {
      if (current === attempt) act();
    };
  };

  // Finds the base tiles by type, leaving out `extra`. The list is read afresh at each call,
  // because layers may come and go when the type is switched.
  const neshanTiles = () => {
    const found = [];
    map.eachLayer((layer) => {
      if (layer instanceof L.GridLayer && layer !== extra) found.push(layer);
    });
    return found;
  };
  const showNeshanTiles = (shown) => {
    for (const tiles of neshanTiles()) {
      tiles.setOpacity(shown ? 1 : 0);
      const container = tiles.getContainer();
      // A transparent layer would still catch touches.
      if (container) container.style.pointerEvents = shown ? '' : 'none';
    }
  };

  // Calls `sheet.mark`, so it must not run before `sheet` is set further down.
  const choose = (id) => {
    chosen = id;
    try {
      localStorage.setItem(CHOICE_KEY, id);
    } catch {
      // The choice then lasts as long as the page.
    }
    sheet.mark(id);
  };

  const showNeshan = (type) => {
    const ifCurrent = begin();
    const switchType = () => {
      if (typeof map.setMapType !== 'function') return;
      // The SDK ignores the type that it believes to show.
      map.setMapType(type === 'neshan' ? 'standard-night' : 'neshan');
      map.setMapType(type);
    };
    // Can be called by several dead tile layers and by the timer; the check of `extra` keeps it to
    // one streets layer.
    const addStreets = ifCurrent(() => {
      if (extra || !services.streets) return;
      extra = L.tileLayer(services.streets, { maxZoom: 19, zIndex: 0 }).addTo(map);
      extra.bringToBack();
    });
    switchType();
    showNeshanTiles(true);
    choose(type);
    for (const tiles of neshanTiles()) whenDead(tiles, addStreets);
    // Tiles may be added late, so after 350 ms they are made visible again. If there are none, the
    // type is switched once more, and 400 ms later, 750 ms in all, the streets go on.
    const check = ifCurrent(() => {
      showNeshanTiles(true);
      if (neshanTiles().length) return;
      switchType();
      setTimeout(() => neshanTiles().length || addStreets(), 400);
    });
    setTimeout(check, 350);
  };

  // With three sources, 0, 1 and 2 are tried in turn and 3 falls back to the Neshan map, which
  // also replaces the stored choice. A blank entry is passed over at once.
  const showImagery = (source) => {
    const ifCurrent = begin();
    showNeshanTiles(false);
    if (source >= services.imagery.length) return showNeshan('neshan');
    const showNext = ifCurrent(() => showImagery(source + 1));
    if (!services.imagery[source]) return showNext();
    const imagery = L.tileLayer(services.imagery[source], {
      maxZoom: 19,
      opacity: 1,
      zIndex: 10,
      errorTileUrl: NO_IMAGE,
    });
    extra = imagery;
    whenDead(imagery, showNext);
    imagery.addTo(map);
    // Catches a source that gives no tile errors but no pictures either. One image with a width is
    // enough to keep it. If `whenDead` has already moved on, `showNext` does nothing.
    setTimeout(() => {
      const images = [...(imagery.getContainer()?.querySelectorAll('img') ?? [])];
      if (images.length && images.every((image) => !image.naturalWidth)) showNext();
    }, IMAGE_PATIENCE_MS);
  };

  const show = (id) => {
    // A missing or unknown stored id ends as `neshan`.
    if (id !== 'satellite') return showNeshan(id === 'standard-night' ? id : 'neshan');
    choose(id);
    showImagery(0);
  };
  const sheet = layerSheet(choices, { show, chosen: () => chosen });
  show(storedChoice());
  return map;
}

function storedChoice() {
  try {
    return localStorage.getItem(CHOICE_KEY);
  } catch {
    return null;
  }
}

function layerSheet(choices, { show, chosen }) {
  const cover = document.getElementById('cover');
  const options = choices.map(({ id, title, detail }) => {
    const option = document.createElement('button');
    option.setAttribute('role', 'menuitemradio');
    option.className = `option ${id}`;
    const texts = document.createElement('span');
    texts.append(title, Object.assign(document.createElement('small'), { textContent: detail }));
    option.append(document.createElement('i'), texts);
    option.addEventListener('click', () => {
      show(id);
      cover.hidden = true;
    });
    return option;
  });
  const mark = (current) =>
    options.forEach((option, index) =>
      option.setAttribute('aria-checked', String(choices[index].id === current)),
    );
  const sheet = document.getElementById('sheet');
  sheet.append(...options);
  // The sheet lies inside the cover, whose click handler would otherwise close it on a tap between
  // the options.
  sheet.addEventListener('click', (event) => event.stopPropagation());
  cover.addEventListener('click', () => (cover.hidden = true));
  document.getElementById('layers').addEventListener('click', () => {
    mark(chosen());
    cover.hidden = !cover.hidden;
  });
  return { mark };
}
