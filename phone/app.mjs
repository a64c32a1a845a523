// What every journey on the phone starts from: a stand-in gateway, and hands and eyes for the screen.
import { after, before, beforeEach } from 'node:test';
import { createClient } from '../standin/client.mjs';
import { createStandin } from '../standin/server.mjs';
import { startPhone } from './phone.mjs';
import { textOf } from './views.mjs';

export const SARA = '09120000011';
export const AMIR = '09120000012';
export const HOSSEIN = '09120000014';
export const NIMA = '09120000024';
const PATIENCE_MS = 40_000;
/** What the app asks for before anything else. */
const SET_UP = [
  'ACCESS_FINE_LOCATION',
  'ACCESS_BACKGROUND_LOCATION',
  'POST_NOTIFICATIONS',
  'CAMERA',
  'RECORD_AUDIO',
];
const LANGUAGE = { '@velm_language': 'en' };

/** @type {{ standin?: Awaited<ReturnType<typeof createStandin>>, phones: { end: () => void }[] }} */
const running = { phones: [] };
const { control, openSession } = createClient(() => running.standin.url);
export { control };

const endPhones = () => running.phones.splice(0).forEach((phone) => phone.end());
before(async () => {
  running.standin = await createStandin({ port: 0, print: () => {} });
});
beforeEach(async () => {
  endPhones();
  await control('POST', 'reset');
});
after(async () => {
  endPhones();
  await running.standin.close();
});

/**
 * Waits until the test holds.
 *
 * @template T
 * @param {() => T | Promise<T>} test
 * @param {string} what
 * @param {() => string} [describe] what the failure adds
 */
async function until(test, what, describe = () => '') {
  const end = performance.now() + PATIENCE_MS;
  for (;;) {
    const result = await test();
    if (result) return result;
    if (performance.now() > end) throw new Error(`Waited in vain for ${what}${describe()}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

/** The app on a new phone, in English. @param {import('./phone.mjs').PhoneOptions} [options] */
export function openPhone({ store, ...options } = {}) {
  const phone = startPhone(running.standin.url, { ...options, store: { ...LANGUAGE, ...store } });
  running.phones.push(phone);
  const { views } = phone;

  /** The uppermost one, by its whole name or by a pattern. */
  const find = (matches, name) =>
    views.all().findLast((node) => matches(node) && isCalled(nameOf(node), name));
  const isButton = ({ props }) =>
    /^(button|tab|radio|checkbox|menuitem)$/.test(props.accessibilityRole) &&
    !props.accessibilityState?.disabled;
  const isText = ({ view }) => view === 'RCTText';
  const fields = () => views.all().filter(({ view }) => view === 'AndroidTextInput');

  const describe = () =>
    [
      `\nThe screen shows: ${views.all().filter(isText).map(textOf).join(' | ')}`,
      ...phone.faults,
    ].join('\n');
  const waitUntil = (test, what) => until(test, what, describe);

  return Object.assign(phone, {
    /** As above, and tells what the screen showed in vain. */
    until: waitUntil,
    sees: (name) => find(isText, name) !== undefined,
    /** The addresses of all pictures on the screen. */
    shownPictures: () =>
      views
        .all()
        .flatMap(({ view, props }) => (view === 'RCTImageView' ? props.source : []))
        .map(({ uri }) => uri),
    waitFor: (name) => waitUntil(() => find(isText, name), `the text ${name}`),
    /** A button of the system's dialog, or of the screen. */
    async press(name) {
      const press = await waitUntil(() => {
        const above = phone.dialog?.buttons.find(({ text }) => isCalled(text, name));
        const button = !above && find(isButton, name);
        return above?.press ?? (button && (() => views.press(button)));
      }, `the button ${name}`);
      await press();
    },
    async type(index, text) {
      const field = await waitUntil(() => fields()[index], `the field ${index}`);
      views.send(field, 'topFocus');
      views.send(field, 'topChange', { text, eventCount: 1 });
    },
    /** Until the screen stands still and nothing more is on its way. */
    async settle() {
      await waitUntil(
        () => !phone.isBusy() && performance.now() - views.drawnAt() > 60,
        'a quiet screen',
      );
    },
    /** The way to the other screens, as the app itself goes. */
    navigation: () => {
      for (const { handle } of views.all()) {
        for (let fiber = handle; fiber; fiber = fiber.return) {
          const { navigation } = fiber.memoizedProps ?? {};
          if (navigation?.navigate) return navigation;
        }
      }
      throw new Error('No screen of the signed-in app is open');
    },
  });
}

const isCalled = (text, name) => (typeof name === 'string' ? text === name : name.test(text));
const nameOf = (node) => node.props.accessibilityLabel ?? textOf(node);

/** Opens the app on the home screen of an employee who has signed in and shown the face before. */
export async function openSignedIn(person = SARA, options = {}) {
  const { secrets, store } = await openSession(person);
  const phone = openPhone({
    permissions: SET_UP.map((name) => `android.permission.${name}`),
    ...options,
    secrets,
    store: { ...store, 'velm.onboarding.autostartAck.v1': '1' },
  });
  await phone.waitFor('My tasks today');
  await phone.settle();
  return phone;
}
