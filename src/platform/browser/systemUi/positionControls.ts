/*
 * Lets the user place the phone, choose the networks around it and connect to one. Preset buttons
 * arrive after a fetch, while the other rows are there at once and follow the device state through
 * `live`. Moving to a preset sets position and networks together; moving by typed coordinates
 * changes the position alone.
 */
import { deviceState, updateDevice } from '../device';
import { velmDevice } from '../velmDevice';
import {
  actionButton,
  deviceSwitch,
  entryForm,
  selectRow,
  switchRow,
  valueRow,
  type Live,
} from './controls';
import { element } from './element';
import { fetchWorkplaces, networksAt } from './standinPresets';

const ON_THE_ROAD = { latitude: 35.7219, longitude: 51.3347 };
const ACCURACY = 12;

/** Where the phone is, what its radio sees there, and what it reports of both. */
export function positionControls(live: Live): Node[] {
  const places = element('div', { class: 'panel-chips' }, element('span', {}, 'Go to'));
  // Writes a complete fix, so a move also gives a position after "No signal" and turns "Fake
  // position" off again.
  const moveTo = (latitude: number, longitude: number) =>
    velmDevice.setFix({ latitude, longitude, accuracy: ACCURACY, altitude: 1400, isMock: false });

  // Drops the connection along with the networks, so the phone doesn't stay connected to one from
  // the place it left.
  const leaveNetworks = () => updateDevice({ visibleNetworks: [], wifi: null });
  void fetchWorkplaces().then((known) => {
    places.append(
      ...known.map((place) =>
        actionButton(place.name, () => {
          moveTo(place.lat, place.lng);
          leaveNetworks();
          // Must come after leaveNetworks, which would otherwise empty the new list again.
          velmDevice.setVisibleNetworks(networksAt(place));
        }),
      ),
      actionButton('On the road', () => {
        moveTo(ON_THE_ROAD.latitude, ON_THE_ROAD.longitude);
        leaveNetworks();
      }),
      actionButton('No signal', () => velmDevice.setFix(null)),
    );
  });

  return [
    places,
    valueRow(live, 'Position', describeFix),
    entryForm(
      [
        { name: 'latitude', label: 'Latitude' },
        { name: 'longitude', label: 'Longitude' },
      ],
      'Move',
      ({ latitude, longitude }) => {
        // The values are still text here, so a coordinate of "0" passes, while an empty field
        // stops the move.
        if (latitude && longitude) moveTo(Number(latitude), Number(longitude));
      },
    ),
    switchRow(
      live,
      'Fake position',
      ({ fix }) => fix?.isMock === true,
      (isMock) => {
        const { fix } = deviceState();
        // Copies the current fix and changes the one flag. Without a fix there is nothing to mark,
        // so the switch has no effect.
        if (fix) velmDevice.setFix({ ...fix, isMock });
      },
    ),
    deviceSwitch(live, 'Location service', 'locationServices'),
    deviceSwitch(live, 'Wi-Fi', 'wifiEnabled'),
    selectRow(
      live,
      'Connected to',
      ({ visibleNetworks }) => [
        ['', visibleNetworks.length > 0 ? 'No network' : 'No network in range'],
        ...visibleNetworks.map(({ ssid, bssid }) => [bssid, ssid] as const),
      ],
      ({ wifi }) => wifi?.bssid ?? '',
      (bssid) => {
        // The row hands over only the bssid, so the name is looked up again among the visible
        // networks. A choice that matches none of them disconnects.
        const target = deviceState().visibleNetworks.find((entry) => entry.bssid === bssid);
        velmDevice.setWifi(target ? { ssid: target.ssid, bssid } : null);
      },
    ),
    actionButton('Take a position sample now', velmDevice.takeSample),
  ];
}

/**
 * A fix at 35.7219, 51.3347 with an accuracy of 12 reads "35.7219, 51.3347 ± 12 m"; a missing
 * accuracy shows as "?".
 */
function describeFix(): string {
  const { fix } = deviceState();
  if (!fix) return 'none';
  return `${fix.latitude.toFixed(4)}, ${fix.longitude.toFixed(4)} ± ${fix.accuracy ?? '?'} m`;
}
