// What the journeys of calls share: who talks, and what their phones hear.
import { device, until } from './app.mjs';

export const KAVEH = '09120000016';
export const HOSSEIN = '09120000014';
export const SMALL = { width: 360, height: 640 };

/** Lets the test see what the page does with sound; before its first call. */
export const listenIn = (page) =>
  page.evaluate(() => {
    window.connections = [];
    window.microphones = [];
    window.RTCPeerConnection = class extends window.RTCPeerConnection {
      constructor(configuration) {
        super(configuration);
        window.connections.push(this);
      }
    };
    const media = window.navigator.mediaDevices;
    const open = media.getUserMedia.bind(media);
    media.getUserMedia = async (kinds) => {
      const stream = await open(kinds);
      window.microphones.push(...stream.getTracks());
      return stream;
    };
  });

export const openMicrophones = (page) =>
  page.evaluate(() => window.microphones.filter((one) => one.readyState === 'live').length);

/** What has come out of the loudspeaker so far, for each of the others on the line. */
const heard = (page) =>
  page.evaluate(async () => {
    const open = window.connections.filter((one) => one.connectionState === 'connected');
    const reports = await Promise.all(open.map((one) => one.getStats()));
    return reports.map((report) => {
      const incoming = [...report.values()].find(({ type }) => type === 'inbound-rtp');
      // A muted phone may still send the faintest noise.
      return (incoming?.totalAudioEnergy ?? 0).toFixed(3);
    });
  });

/** Waits until the phone hears so many others speak. */
export async function hears(page, others = 1) {
  let before = [];
  await until(async () => {
    const now = await heard(page);
    const louder = now.filter((energy, index) => Number(energy) > Number(before[index]));
    before = now;
    return louder.length === others;
  }, `${others} voices`);
}

/** Waits until it has been silent for longer than the pauses of a simulated microphone. */
export async function hearsNobody(page) {
  let before;
  let since;
  await until(async () => {
    const now = String(await heard(page));
    if (now !== before) since = Date.now();
    before = now;
    return Date.now() - since > 2500;
  }, 'silence');
}

/** What the shade says of the call that goes on. */
export const ongoing = async (page) =>
  (await device(page, 'notifications')).filter((one) => one.ongoing).map(({ body }) => body);

/** A phone looks for calls whenever the user comes back to it. */
export async function lookAt(page) {
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
}
