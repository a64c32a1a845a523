import type { WorkPlace } from '../gateway/endpoints/organization';
import {
  buildGeofenceOptionsFromSystemSettings,
  haversineMeters,
  pickInsideWorkplace,
} from './geofence';
import {
  buildAccessPointsFromPlace,
  shouldHoldStickyWifiPresence,
  type StickyPresenceInput,
} from './wifiPresence';

const DEGREE_METERS = haversineMeters(0, 0, 1, 0);
/** So many metres north of the workplaces' common origin. */
const north = (meters: number) => 35 + meters / DEGREE_METERS;
const place = (_id: string, meters: number, more: Partial<WorkPlace> = {}): WorkPlace => ({
  _id,
  lat: north(meters),
  lng: 51,
  ...more,
});
const mac = (bssid: string, ssid = '') => ({ wifiAccessPoints: [{ ssid, bssid }] });
const named = (ssid: string) => ({ wifiAccessPoints: [{ ssid }] });

interface Phone {
  at?: number | null;
  accuracy?: number | null;
  isMock?: boolean;
  ssid?: string;
  bssid?: string;
}

function pick(phone: Phone, places: WorkPlace[], system = {}): string | null {
  const { at = 0, accuracy = 10, isMock = false, ssid, bssid } = phone;
  const lat = at === null ? null : north(at);
  const options = buildGeofenceOptionsFromSystemSettings(system);
  const found = pickInsideWorkplace(lat, 51, accuracy, isMock, ssid, bssid, places, options);
  return found?.workPlaceId ?? null;
}

const REQUIRE_WIFI = { attendanceRequireWifiWhenSsidsConfigured: 'true' };
const AP = 'AA:BB:CC:DD:EE:FF';

it.each<[string, Phone, WorkPlace[], string | null, object?]>([
  // Sub-metre slack for the rounding of the distance.
  ['within the radius with its accuracy', { at: 150, accuracy: 49.9 }, [place('a', 0)], 'a'],
  ['maybe beyond the radius', { at: 150, accuracy: 51 }, [place('a', 0)], null],
  ['too vague a fix', { accuracy: 80 }, [place('a', 0)], null],
  [
    'a vague fix that is allowed',
    { accuracy: 80 },
    [place('a', 0)],
    'a',
    { attendanceGpsMaxAccuracyMeters: 500 },
  ],
  ['no accuracy', { accuracy: null }, [place('a', 0)], null],
  ['a mock fix', { isMock: true }, [place('a', 0)], null],
  ['a mock fix, but on the Wi-Fi', { isMock: true, bssid: AP }, [place('a', 0, mac(AP))], 'a'],
  ['a workplace without extent', {}, [place('a', 0, { radiusMeters: 0 })], null],
  ['a radius given as text', { at: 160 }, [place('a', 0, { radiusMeters: '150' })], null],
  ['a radius that makes no sense', { at: 160 }, [place('a', 0, { radiusMeters: -1 })], 'a'],
  ['a workplace without a position', { bssid: AP }, [{ _id: 'a', ...mac(AP) }], null],
  ['the nearer of two', { at: 90 }, [place('a', 0), place('b', 100)], 'b'],
  ['the lower id at the same spot', {}, [place('b', 0), place('a', 0)], 'a'],
  [
    'Wi-Fi before a nearer GPS match',
    { bssid: AP },
    [place('a', 0), place('b', 5000, mac(AP))],
    'b',
  ],
  [
    'both signals before a nearer Wi-Fi',
    { bssid: AP, at: 0, accuracy: 50 },
    [place('a', 100, { ...mac(AP), radiusMeters: 10 }), place('b', 140, mac(AP))],
    'b',
  ],
  [
    'no position at all',
    { at: null, bssid: AP },
    [place('b', 0, mac(AP)), place('a', 0, mac(AP))],
    'a',
  ],
  ['neither position nor Wi-Fi', { at: null }, [place('a', 0)], null],
  ['GPS alone where Wi-Fi is required', {}, [place('a', 0, mac(AP))], null, REQUIRE_WIFI],
  ['GPS alone where there is no Wi-Fi', {}, [place('a', 0)], 'a', REQUIRE_WIFI],
])('%s', (_case, phone, places, expected, system = {}) => {
  expect(pick(phone, places, system)).toBe(expected);
});

it.each<[string, WorkPlace, Phone, boolean]>([
  ['an address in another notation', mac(AP), { bssid: 'aa-bb-cc-dd-ee-ff' }, true],
  ['too short an address', mac('aa:bb'), { bssid: 'aa:bb' }, false],
  [
    'the name alone of a network known by address',
    mac(AP, 'Office'),
    { ssid: 'Office', bssid: '11:22:33:44:55:66' },
    false,
  ],
  ['a quoted name', named('Office'), { ssid: '"Office"' }, true],
  ['a longer name', named('Office'), { ssid: 'Office 2nd floor' }, true],
  ['two letters within a longer name', named('Of'), { ssid: 'Office' }, false],
  ['two letters with other punctuation', named('O-f'), { ssid: 'OF' }, true],
  ['one letter', named('O'), { ssid: 'O' }, false],
  ['quotes around nothing', named('Office'), { ssid: '""' }, false],
  ['punctuation', named('Office'), { ssid: '***' }, false],
  ['a Persian name with another joiner', named('شبکه‌ی ۲'), { ssid: 'شبکهی۲' }, true],
  ['another name', named('Office'), { ssid: 'Home' }, false],
])('Wi-Fi: %s', (_case, workplace, phone, matches) => {
  const found = pick({ ...phone, at: null }, [{ ...place('a', 0), ...workplace }]);
  expect(found === 'a').toBe(matches);
});

it('pairs the names and addresses of the older form', () => {
  const points = buildAccessPointsFromPlace({
    wifiSsids: ['A', ' ', 'B', 'C'],
    wifiBssids: ['x', 'y'],
  });
  expect(points.map(({ ssid, bssid }) => [ssid, bssid])).toEqual([
    ['A', 'x'],
    ['B', 'y'],
    ['C', ''],
  ]);
});

it.each<[string, StickyPresenceInput, boolean]>([
  ['on its access point now', { wifiBSSID: AP }, true],
  ['299 s after', { lastMacMatchAt: 1_000 }, true],
  ['301 s after', { lastMacMatchAt: -1_000 }, false],
  ['never seen', { lastMacMatchAt: null }, false],
  ['a span of 0 is the standard one', { lastMacMatchAt: 1_000, stickyMs: 0 }, true],
  ['after an exit', { wifiBSSID: AP, openEnter: { type: 'exit', workPlaceId: 'a' } }, false],
  ['entered elsewhere', { wifiBSSID: AP, openEnter: { type: 'enter', workPlaceId: 'z' } }, false],
])('the workplace holds its people: %s', (_case, change, expected) => {
  const input = {
    openEnter: { type: 'enter', workPlaceId: { _id: 'a' } },
    places: [place('a', 0, mac(AP))],
    now: 300_000,
    ...change,
  };
  expect(shouldHoldStickyWifiPresence(input)).toBe(expected);
});
