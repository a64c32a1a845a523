/*
 * Builds the controls beside the phone and connects them with the simulated device. A control
 * reads the device state through a small selector and writes back through `velmDevice` or
 * `updateDevice`; `live`, made once per drawing, is handed to the rows that must follow later
 * changes. Most of the content sits in collapsible groups whose drawing functions run at the first
 * opening, so their rows start following the device only then. Which groups are open is kept in
 * the session storage.
 */
import type { PermissionName } from '../../permissionTypes';
import { deviceState, updateDevice, type DeviceState, type PermissionSetting } from '../device';
import { velmDevice } from '../velmDevice';
import {
  actionButton,
  choiceRow,
  deviceSwitch,
  entryForm,
  followDevice,
  selectRow,
  switchRow,
  valueRow,
  type Live,
} from './controls';
import { element } from './element';
import { nativeReport } from './nativeReport';
import { PANEL_STYLES } from './panelStyles';
import { positionControls } from './positionControls';
import { shadeList } from './shadeList';
import { fetchQrCodes, fetchTags, type Door } from './standinPresets';
import { addStyles } from './styles';

/**
 * The model is the key in the "Model" row, so it must be unique here. A choice passes the whole
 * entry to updateDevice, which keeps manufacturer, brand and model changing together.
 */
const PHONES = [
  { manufacturer: 'Google', brand: 'google', model: 'Pixel 7a' },
  { manufacturer: 'samsung', brand: 'samsung', model: 'SM-A546E' },
  { manufacturer: 'Xiaomi', brand: 'Redmi', model: '23053RN02Y' },
  { manufacturer: 'HUAWEI', brand: 'HONOR', model: 'JSN-L22' },
];

/**
 * Levels are text because the select row works with text values; drawPhone turns the state into
 * text to compare and the choice back into a number, so "33" is stored as 33.
 */
const ANDROID_VERSIONS = [
  ['28', 'Android 9'],
  ['29', 'Android 10'],
  ['30', 'Android 11'],
  ['32', 'Android 12L'],
  ['33', 'Android 13'],
  ['34', 'Android 14'],
  ['35', 'Android 15'],
] as const;

/**
 * The first part of a pair is the key in the device's permissions, the second the label of its
 * row; the rows appear in this order.
 */
const PERMISSIONS: readonly (readonly [PermissionName, string])[] = [
  ['location', 'Location'],
  ['backgroundLocation', 'Location all the time'],
  ['notifications', 'Notifications'],
  ['camera', 'Camera'],
  ['microphone', 'Microphone'],
  ['nearbyWifi', 'Nearby Wi-Fi'],
];

/** As designed, a common choice, and the largest one. */
const FONT_SCALES = [
  [1, '1'],
  [1.3, '1.3'],
  [2, '2'],
] as const;

const SETTINGS: readonly (readonly [PermissionSetting, string])[] = [
  ['ask', 'Ask'],
  ['granted', 'Allow'],
  ['denied', 'Deny'],
];

/** Everything around the app that a phone has and a browser lacks, beside the phone. */
export function drawDevicePanel(panel: HTMLElement): void {
  addStyles('panel', PANEL_STYLES);
  // One follower serves the whole panel, including groups that are drawn much later, and nothing
  // here stops it. A settings page differs: it stops its follower when it closes.
  const live = followDevice();
  panel.replaceChildren(
    element(
      'header',
      { class: 'panel-head' },
      element('h1', {}, 'Device'),
      element('a', { href: '/_standin/', target: '_blank' }, 'People and codes ↗'),
    ),
    drawButtons(live),
    element('h2', {}, 'Shade'),
    shadeList(),
    choiceRow(
      live,
      'Text size',
      FONT_SCALES,
      ({ fontScale }) => fontScale,
      velmDevice.setFontScale,
    ),
    group('Tags and codes', true, drawDoors),
    group('Position and Wi-Fi', false, () => positionControls(live)),
    group('Access rights', false, () => drawPermissions(live)),
    group('Hardware', false, () => drawPhone(live)),
    group('Launch by a call', false, drawCall),
    group('Native modules', false, () => [nativeReport()]),
  );
}

/**
 * Stays as it was left over a reload. Its content is built when it is first opened, so that a search
 * of the page for the app's own texts finds nothing that waits in here.
 */
function group(title: string, open: boolean, draw: () => Node[]): HTMLElement {
  // The title is part of the storage key, so two groups with the same title would share their open
  // state, even when one is nested in the other.
  const key = `device-panel:${title}`;
  const left = sessionStorage.getItem(key);
  const content = element('div', { class: 'panel-content' });
  const fill = () => {
    // Content is built once and then kept, so closing and reopening a group neither loses what was
    // typed nor registers its rows with `live` a second time.
    if (!content.hasChildNodes()) content.append(...draw());
  };
  // The toggle event comes after the element has changed, so `open` is already the new state. It
  // doesn't bubble, so a nested group such as "Any other" doesn't trigger this for the group
  // around it.
  const follow = ({ target }: Event) => {
    const { open: isOpen } = target as HTMLDetailsElement;
    sessionStorage.setItem(key, String(isOpen));
    if (isOpen) fill();
  };
  // The stored text is compared because "false" is a truthy string. The default counts only until
  // something is stored: "Tags and codes" starts open, but once closed it stays closed after a
  // reload.
  const startsOpen = left ? left === 'true' : open;
  // Filled right here so that an open group has its content from the start, without waiting for a
  // toggle event.
  if (startsOpen) fill();
  return element(
    'details',
    { class: 'panel-group', open: startsOpen, ontoggle: follow },
    element('summary', {}, title),
    content,
  );
}

function drawButtons(live: Live): HTMLElement {
  // The state is read at the press, not when the button is drawn, so one button serves both ways:
  // from "active" to "background", and from anything else back to "active".
  const away = actionButton('', () =>
    velmDevice.setAppState(deviceState().appState === 'active' ? 'background' : 'active'),
  );
  // The label names what the next press does, and so must make the same test as the press handler
  // above.
  live.watch(() => {
    away.textContent = deviceState().appState === 'active' ? 'Minimise' : 'Return to app';
  });
  return element(
    'div',
    { class: 'panel-buttons' },
    actionButton('Back', velmDevice.back),
    away,
    actionButton('Refresh', velmDevice.pullToRefresh),
    switchRow(live, 'Online', ({ online }) => online, velmDevice.setOnline),
  );
}

/** Buttons for what hangs at the doors, and a field for anything else. */
function drawDoors(): Node[] {
  // Gives back the row at once with just its title; the buttons join it when the presets arrive.
  // The panel therefore never waits for a fetch, and the rows keep their order whichever answer
  // comes first.
  const ready = (title: string, doors: Promise<Door[]>, act: (text: string) => void) => {
    const row = element('div', { class: 'panel-chips' }, element('span', {}, title));
    void doors.then((known) =>
      row.append(...known.map(({ label, text }) => actionButton(label, () => act(text)))),
    );
    return row;
  };
  return [
    ready('NFC tag', fetchTags(), (uid) => velmDevice.holdTag(uid)),
    ready('QR', fetchQrCodes(), velmDevice.showQr),
    group('Any other', false, () => [
      entryForm([{ name: 'uid', label: 'Tag identifier' }], 'Hold tag', ({ uid }) => {
        // Sending the form with an empty field does nothing; the same holds for the code below.
        if (uid) velmDevice.holdTag(uid);
      }),
      entryForm([{ name: 'text', label: 'Text of the code' }], 'Show code', ({ text }) => {
        if (text) velmDevice.showQr(text);
      }),
    ]),
  ];
}

function drawPermissions(live: Live): Node[] {
  // These rows offer all three settings, including "ask", which the switches on the phone's own
  // settings page can't bring back: they write "granted" or "denied".
  return [
    ...PERMISSIONS.map(([name, label]) =>
      choiceRow(
        live,
        label,
        SETTINGS,
        ({ permissions }) => permissions[name],
        (setting) => velmDevice.setPermission(name, setting),
      ),
    ),
    deviceSwitch(live, 'Unrestricted battery use', 'batteryExempt'),
    deviceSwitch(live, 'Auto-start', 'autoStart'),
    deviceSwitch(live, 'Full-screen notifications', 'fullScreenAlerts'),
    deviceSwitch(live, 'Install updates', 'canInstallPackages'),
    actionButton('Allow everything', velmDevice.grantAll),
  ];
}

function drawPhone(live: Live): Node[] {
  // The choice is judged by the top inset alone. Choosing "bars" sets a top of 24, which reads
  // back as "bars"; a top of 0 reads as "none".
  const insetTop = ({ insets }: DeviceState) => (insets.top > 0 ? 'bars' : 'none');
  return [
    selectRow(
      live,
      'Model',
      PHONES.map(({ model, manufacturer }) => [model, `${manufacturer} ${model}`] as const),
      ({ model }) => model,
      (model) => updateDevice(PHONES.find((phone) => phone.model === model) ?? {}),
    ),
    selectRow(
      live,
      'System',
      ANDROID_VERSIONS,
      ({ apiLevel }) => String(apiLevel),
      (apiLevel) => updateDevice({ apiLevel: Number(apiLevel) }),
    ),
    choiceRow(
      live,
      'Battery',
      [
        [80, '80%'],
        [35, '35%'],
        [5, '5%'],
      ],
      ({ batteryLevel }) => batteryLevel,
      (batteryLevel) => updateDevice({ batteryLevel }),
    ),
    choiceRow(
      live,
      'System bars over the app',
      [
        ['none', 'None'],
        ['bars', 'Top and bottom'],
      ],
      insetTop,
      (choice) => velmDevice.setInsets(choice === 'bars' ? BARS : { top: 0, bottom: 0 }),
    ),
    choiceRow(
      live,
      'Camera',
      [
        ['present', 'On'],
        ['missing', 'None'],
        ['restricted', 'Restricted'],
      ],
      ({ camera }) => camera,
      (camera) => updateDevice({ camera }),
    ),
    deviceSwitch(live, 'Has NFC', 'nfcPresent'),
    deviceSwitch(live, 'NFC turned on', 'nfcEnabled'),
    deviceSwitch(live, 'Sharing fails', 'sharingFails'),
    deviceSwitch(live, 'Downloads refused', 'downloadsRefused'),
    valueRow(
      live,
      'App version',
      () => `${deviceState().versionName} (${deviceState().versionCode})`,
    ),
  ];
}

/**
 * Stands below its use without harm, since drawPhone reads it in a handler that runs when a choice
 * is made, long after the module has loaded.
 */
const BARS = { top: 24, bottom: 20 };

function drawCall(): Node[] {
  return [
    element('p', {}, 'The call that opens the app the next time it starts or returns.'),
    entryForm(
      [
        { name: 'callId', label: 'Call id' },
        { name: 'fromName', label: 'Caller' },
      ],
      'Set',
      ({ callId, fromName }) => {
        // Without a call id nothing is set; the caller's name may stay empty.
        if (callId) velmDevice.setLaunchCall({ callId, fromName, fromUserId: '' });
      },
    ),
  ];
}
