/*
 * Renders the home screen in a real navigator and checks what it tells after loads that succeed,
 * fail or do both. Sign-in, layout and tracking status are mocked, and the features' own home
 * lines give way to two echo lines whose text is simply what their read returned. A test sets the
 * next results with answer, then opens the screen or emits the LEAVE event so that both reads run
 * again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppEvent, emitAppEvent } from '../core/events';
import { connectFeatures, features } from '../core/feature';
import type { HomeLine, HomeRead } from '../core/homeLine';
import { i18n } from '../core/i18n';
import { beginSession } from '../gateway/currentSession';
import { HomeScreen } from './HomeScreen';

// The name has a space in front and two in the middle, and the greeting must still begin with Hi
// Sara.
jest.mock('../session/AuthProvider', () => ({
  useAuth: () => ({ user: { name: ' Sara  Mohammadi' } }),
}));
// Jest lifts jest.mock calls above the imports, so the factory has to fetch the catalogue itself.
jest.mock('./HomeLayoutProvider', () => {
  const { HOME_MODULE_GROUPS } = jest.requireActual<typeof import('./catalogue')>('./catalogue');
  return { useHomeLayout: () => ({ groupsForHome: HOME_MODULE_GROUPS }) };
});
jest.mock('./trackingStatus', () => ({
  ...jest.requireActual<object>('./trackingStatus'),
  trackingStatus: {
    load: async () => ({ state: 'inactive', reason: 'non_mission_tracking_disabled', gpsOk: true }),
  },
}));

/** A line that repeats what its read brings, on its tile and among today's tasks. */
function echo(tile: HomeLine['tile']) {
  const read = {
    load: jest.fn<Promise<string>, []>(),
    events: [AppEvent.LEAVE],
  } satisfies HomeRead;
  const text: HomeLine['text'] = (known) => known(read);
  const today = { icon: 'mail-outline', color: '#000000', text } as const;
  return { read, line: { tile, reads: [read], text, today } satisfies HomeLine };
}

const pages = echo('Page');
const food = echo('Food');
/**
 * Strips the home lines from the connected features but keeps the rest of them, so the two echoes
 * are the only lines left.
 */
const others = features().map((feature) => ({ ...feature, homeLines: undefined }));
connectFeatures(() => [...others, { homeLines: () => [pages.line, food.line] }]);

const Stack = createNativeStackNavigator();

async function openHome() {
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={HomeScreen} />
        <Stack.Screen name="Chats">{() => 'the chat list'}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the promises of the first load settle, with the state updates they cause inside act.
  await act(async () => {});
}

/** The next answers of both reads; an error is a failure. */
function answer(...answers: (string | Error)[]) {
  // The position counts: the first answer goes to pages, the second to food. Each stays in force
  // until answer is called again.
  [pages, food].forEach(({ read }, index) => {
    const next = answers[index]!;
    read.load.mockImplementation(async () => {
      if (next instanceof Error) throw next;
      return next;
    });
  });
}

const reload = () => act(async () => emitAppEvent(AppEvent.LEAVE));
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const OFFLINE = new Error('offline');

beforeEach(async () => {
  beginSession();
  await i18n.changeLanguage('en');
});

test('a failure is never told as good news, and takes nothing away', async () => {
  answer(OFFLINE, '');
  await openHome();
  expect(isShown(/^Hi Sara —/)).toBe(true);
  expect(isShown('Location tracking is off')).toBe(true);
  expect(isShown('Could not load')).toBe(true);
  expect(isShown("Could not load today's tasks")).toBe(true);

  // An empty text is a successful read with nothing to tell, so the Food tile falls back to its
  // description.
  answer('', '');
  await reload();
  expect(isShown('Nothing pending today ✓')).toBe(true);
  expect(isShown('Daily lunch orders')).toBe(true);

  // Both reads fail after having succeeded, and the earlier texts must remain. On the tiles Food
  // comes before Page because its group, requests, stands before comms.
  answer('two pages', 'lunch is open');
  await reload();
  answer(OFFLINE, OFFLINE);
  await reload();
  // Among the tasks and on the tile; what can be missed comes first.
  expect(screen.getAllByText(/two pages|lunch is open/).map((shown) => shown.textContent)).toEqual([
    'lunch is open',
    'two pages',
    'lunch is open',
    'two pages',
  ]);
});

test('a closed error banner stays away until a load has brought something', async () => {
  const loadWith = async (...answers: (string | Error)[]) => {
    answer(...answers);
    await reload();
    return [isShown(/Could not load the dashboard/), isShown(/Some data may be outdated/)];
  };
  // The pairs below are [failed, partial]. After Close a second full failure shows nothing; one
  // success gives the partial notice and ends the dismissal, so the next full failure shows the
  // banner again.
  answer(OFFLINE, OFFLINE);
  await openHome();
  press('Close');
  expect(await loadWith(OFFLINE, OFFLINE)).toEqual([false, false]);
  expect(await loadWith('', OFFLINE)).toEqual([false, true]);
  expect(await loadWith(OFFLINE, OFFLINE)).toEqual([true, false]);
  expect(await loadWith('', '')).toEqual([false, false]);
});

test('tiles open their screens, and do nothing while the app lacks them', async () => {
  const complain = jest.spyOn(console, 'error');
  answer('', '');
  await openHome();
  // The navigator above has no Fisheries screen, so this press must change nothing and, as the
  // last line checks, log no error.
  press('Fisheries. Farms, inspections, identity card');
  expect(isShown('the chat list')).toBe(false);
  press('Chats. Chat with colleagues');
  expect(isShown('the chat list')).toBe(true);
  expect(complain).not.toHaveBeenCalled();
});
