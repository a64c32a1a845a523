/*
 * Draws the phone's settings pages, which an app opens to have a right or a system switch changed.
 * `openSettingsPage` looks the page up in a table, draws it with a follower of its own and hands
 * the result to showCover, so the app is in the background while the page is up. Switches write to
 * the same device state that the device panel shows. Closing the page also ends its follower.
 */
import type { PermissionName } from '../../permissionTypes';
import { deviceState, updateDevice } from '../device';
import { setPermission } from '../permissionRequests';
import { choiceRow, deviceSwitch, followDevice, switchRow, type Live } from './controls';
import { showCover } from './cover';
import { element } from './element';

type SettingsPage = 'app' | 'location' | 'autoStart' | 'fullScreen' | 'wifi' | 'installPackages';

/**
 * Typed as a full record, so a new page name doesn't compile until it has an entry here. The arrow
 * functions may use `card` and `note`, which are defined further down, because they run when a
 * page is opened and not while the module loads.
 */
const PAGES: Record<SettingsPage, { title: string; draw: (live: Live) => (Node | string)[] }> = {
  app: { title: 'Velm', draw: drawAppPage },
  location: {
    title: 'Location',
    draw: (live) => [card(deviceSwitch(live, 'Use location', 'locationServices'))],
  },
  autoStart: {
    title: 'Auto-start',
    draw: (live) => [
      card(
        deviceSwitch(live, 'Velm', 'autoStart'),
        note('Apps that are on may start by themselves and keep running in the background.'),
      ),
    ],
  },
  fullScreen: {
    title: 'Full-screen notifications',
    draw: (live) => [
      card(
        deviceSwitch(live, 'Velm', 'fullScreenAlerts'),
        note('Allow this app to show full-screen notifications while the phone is locked.'),
      ),
    ],
  },
  wifi: { title: 'Wi-Fi', draw: drawWifiPage },
  installPackages: {
    title: 'Install unknown apps',
    draw: (live) => [
      card(
        deviceSwitch(live, 'Allow from this source', 'canInstallPackages'),
        note('Velm may then install its own updates.'),
      ),
    ],
  },
};

/** Opens a page of the phone's settings over the app. */
export function openSettingsPage(name: SettingsPage): void {
  const { title, draw } = PAGES[name];
  const live = followDevice();
  const back = element(
    'button',
    { type: 'button', class: 'phone-page-back', 'aria-label': 'Back to the app' },
    '←',
  );
  const surface = element(
    'div',
    { class: 'phone-cover', role: 'dialog', 'aria-label': `Settings: ${title}`, tabindex: '-1' },
    element('div', { class: 'phone-page-head' }, back, element('h2', {}, title)),
    element('div', { class: 'phone-page-body' }, ...draw(live)),
  );
  // `live.stop` is passed as the closing callback and not tied to the arrow button, because the
  // cover can also be closed by the phone's back button.
  const close = showCover(surface, live.stop);
  // Added afterwards because the arrow is part of the surface, and the function that closes the
  // surface exists only once it is shown.
  back.addEventListener('click', close);
}

const card = (...children: (Node | string)[]) =>
  element('div', { class: 'phone-card' }, ...children);

const note = (text: string) => element('p', {}, text);

/**
 * Two positions stand for three settings: "ask" looks the same as "denied", off. Switching off
 * writes "denied".
 */
function permissionSwitch(live: Live, label: string, name: PermissionName): HTMLElement {
  return switchRow(
    live,
    label,
    ({ permissions }) => permissions[name] === 'granted',
    (on) => setPermission(name, on ? 'granted' : 'denied'),
  );
}

function drawAppPage(live: Live): Node[] {
  const location = choiceRow(
    live,
    'Location',
    [
      ['always', 'All the time'],
      ['inUse', 'While in use'],
      ['never', 'Don’t allow'],
    ],
    ({ permissions }) => {
      // Location is tested first, because the background right means nothing without it: with
      // location denied the row shows "never", even if the background right is still granted.
      if (permissions.location !== 'granted') return 'never';
      return permissions.backgroundLocation === 'granted' ? 'always' : 'inUse';
    },
    (choice) => {
      // One choice sets both rights, so they can't contradict each other afterwards: "always"
      // grants both, "inUse" grants the first and denies the second, "never" denies both.
      setPermission('location', choice === 'never' ? 'denied' : 'granted');
      setPermission('backgroundLocation', choice === 'always' ? 'granted' : 'denied');
    },
  );
  // The class stacks the label above the choices, which gives the three long texts the full width
  // of the card.
  location.classList.add('phone-upright');
  return [
    card(
      element('h3', {}, 'Permissions'),
      location,
      permissionSwitch(live, 'Notifications', 'notifications'),
      permissionSwitch(live, 'Camera', 'camera'),
      permissionSwitch(live, 'Microphone', 'microphone'),
      permissionSwitch(live, 'Nearby devices', 'nearbyWifi'),
    ),
    card(
      element('h3', {}, 'In the background'),
      deviceSwitch(live, 'Unrestricted battery use', 'batteryExempt'),
      deviceSwitch(live, 'Auto-start', 'autoStart'),
      deviceSwitch(live, 'Full-screen notifications', 'fullScreenAlerts'),
    ),
  ];
}

function drawWifiPage(live: Live): Node[] {
  // The list is taken once, when the page is drawn, while the switches in it go on following the
  // device. Switching one on replaces the current connection, so the others turn off by
  // themselves; switching it off leaves the phone without one.
  const networks = deviceState().visibleNetworks.map(({ ssid, bssid }) =>
    switchRow(
      live,
      ssid,
      ({ wifi }) => wifi?.ssid === ssid,
      (on) => updateDevice({ wifi: on ? { ssid, bssid } : null }),
    ),
  );
  return [
    card(deviceSwitch(live, 'Use Wi-Fi', 'wifiEnabled')),
    card(...(networks.length > 0 ? networks : [note('No networks in range.')])),
  ];
}
