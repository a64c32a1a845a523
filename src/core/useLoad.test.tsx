/*
 * Drives `useLoad` inside a real native stack, because its `useFocusEffect` needs a focused
 * screen, with loads that the test settles by hand. `mountRecord` collects each load in `requests`
 * by the order of asking, so index 0 is the one made when the screen opens and every later index
 * belongs to a step of the test. `now()` gives the hook's result as of the last render.
 * `OneScreen` gives `renderHook` the same surroundings where no route parameter is needed.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { AppEvent, emitAppEvent } from './events';
import { useLoad, type Loaded } from './useLoad';

const Stack = createNativeStackNavigator<{ Record: { id: string } }>();

interface Request {
  id: string;
  answer: (text: string) => Promise<void>;
  fail: (error: Error) => Promise<void>;
}

/** A screen whose requests the test answers in the order it likes. */
function mountRecord() {
  const requests: Request[] = [];
  // Each render overwrites `now`, so a result taken before an `act` is out of date after it; the
  // tests call `now()` again.
  const shown: { now?: Loaded<string>; open?: (id: string) => void } = {};
  const load = (id: string) =>
    new Promise<string>((resolve, reject) => {
      requests.push({
        id,
        // The async `act` lets the hook's own continuation and its state update finish before the
        // awaiting test goes on.
        answer: (text) => act(async () => resolve(text)),
        fail: (error) => act(async () => reject(error)),
      });
    });
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Record" initialParams={{ id: 'a' }}>
          {({ route, navigation }) => {
            // New parameters on the same route keep `Record` mounted, so the hook meets a changed
            // key instead of starting afresh.
            shown.open = (id) => navigation.setParams({ id });
            return <Record id={route.params.id} />;
          }}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  function Record({ id }: { id: string }) {
    shown.now = useLoad(() => load(id), { key: id, events: [AppEvent.LEAVE] });
    return null;
  }
  return { requests, now: () => shown.now!, open: (id: string) => act(() => shown.open!(id)) };
}

test('only the newest answer counts', async () => {
  const { requests, now } = mountRecord();
  expect(now().loading).toBe(true);
  act(() => emitAppEvent(AppEvent.LEAVE));
  expect(requests).toHaveLength(2);
  await requests[1]!.answer('new');
  // The first load had turn 1 and the second turn 2, so by now the late answer no longer matches
  // the newest turn and is dropped.
  await requests[0]!.answer('old');
  expect(now()).toMatchObject({ data: 'new', loading: false });
});

test('a screen in front that is asked for loads anew', async () => {
  const { requests, now } = mountRecord();
  await requests[0]!.answer('before');
  // This event isn't among those given to `useLoad`; the hook listens to it by itself while the
  // screen has the focus.
  act(() => emitAppEvent(AppEvent.ASKED_AGAIN));
  await requests[1]!.answer('after');
  expect(now().data).toBe('after');
});

test('a reload overtaken by a newer one ends once that is on the screen', async () => {
  const { requests, now } = mountRecord();
  await requests[0]!.answer('before');
  const seen: unknown[] = [];
  act(
    () =>
      void now()
        .reload()
        .then(() => seen.push(now().data)),
  );
  act(() => void now().reload());
  // An overtaken run returns the promise of the newest run instead of its own reading, so its
  // caller goes on waiting and `seen` stays empty.
  await requests[1]!.answer('overtaken');
  expect(seen).toEqual([]);
  await requests[2]!.answer('newest');
  expect(seen).toEqual(['newest']);
});

test('a failure keeps the data on the screen; a retry without data shows loading', async () => {
  const { requests, now } = mountRecord();
  const error = new Error('offline');
  await requests[0]!.fail(error);
  expect(now()).toMatchObject({ loading: false, error });
  act(() => void now().refresh());
  // `refreshing` needs loaded data, and the retry clears the error while there are none, which
  // together make `loading` true again.
  expect(now()).toMatchObject({ loading: true, refreshing: false, error: undefined });
  await requests[1]!.answer('first');
  act(() => void now().refresh());
  expect(now()).toMatchObject({ data: 'first', refreshing: true });
  await requests[2]!.fail(error);
  expect(now()).toMatchObject({ data: 'first', refreshing: false, error });
});

test('after a change that could not be read, the newest data are asked for anew', async () => {
  const { requests, now } = mountRecord();
  await requests[0]!.answer('before');
  // Nothing has changed since the last good answer, so this resolves with the data at hand and
  // sends no request.
  expect(await now().newest()).toBe('before');
  act(() => void now().reload());
  const error = new Error('offline');
  await requests[1]!.fail(error);
  expect(now()).toMatchObject({ data: 'before', error });
  let newest: Promise<string> | undefined;
  // The failed reload left the hook's `changed` mark standing, so this reads again, as request 2.
  // Its good answer clears the mark, and the last `newest()` adds no fourth request.
  act(() => void (newest = now().newest()));
  await requests[2]!.answer('after');
  expect(await newest).toBe('after');
  await now().newest();
  expect(requests).toHaveLength(3);
});

test.each(['reload', 'refresh'] as const)('a failed %s leaves no empty list', async (again) => {
  const load = jest.fn(async (): Promise<string[]> => []);
  const { result } = renderHook(() => useLoad(load), { wrapper: OneScreen });
  // Gives the load made on opening time to settle.
  await act(async () => {});
  expect(result.current.data).toEqual([]);
  const error = new Error('offline');
  load.mockRejectedValue(error);
  await act(() => result.current[again]());
  expect(result.current).toMatchObject({ data: undefined, error });
});

test("another record never shows the former one's data", async () => {
  const { requests, now, open } = mountRecord();
  await requests[0]!.answer('A');
  // Both functions are bound to key 'a'. Once 'b' is shown, the reload ends before it asks for
  // anything and the change is ignored, so `requests[1]` stays the one for 'b'.
  const { setData: changeA, reload: reloadA } = now();
  open('b');
  expect(now()).toMatchObject({ data: undefined, loading: true });
  expect(requests[1]!.id).toBe('b');
  act(() => void reloadA());
  await requests[1]!.answer('B');
  act(() => changeA(() => 'late A'));
  expect(now().data).toBe('B');
});

test('pages join the list one at a time, and none joins a list loaded anew meanwhile', async () => {
  const load = jest.fn(async () => [1]);
  const pages: ((numbers: number[]) => Promise<void>)[] = [];
  const more = (so: number[]) =>
    so.length < 3
      ? new Promise<number[]>((resolve) => {
          pages.push((numbers) => act(async () => resolve([...so, ...numbers])));
        })
      : undefined;
  const { result } = renderHook(() => useLoad(load, { more }), { wrapper: OneScreen });
  await act(async () => {});

  act(() => void result.current.loadMore());
  // A page for the current turn is already under way, so the second call returns without asking.
  act(() => void result.current.loadMore());
  expect(pages).toHaveLength(1);
  expect(result.current.nextPage).toBe('loading');
  await act(() => result.current.reload());
  // The reload has moved the turn on, so this page, built as [1, 2] from the former list, is
  // thrown away.
  await pages[0]!([2]);
  expect(result.current).toMatchObject({ data: [1], nextPage: undefined });

  act(() => void result.current.loadMore());
  await pages[1]!([2, 3]);
  act(() => void result.current.loadMore());
  // With three numbers `more` returns undefined, which ends the call before `nextPage` is touched.
  expect(result.current).toMatchObject({ data: [1, 2, 3], nextPage: undefined });
});

function OneScreen({ children }: { children: ReactNode }) {
  return (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Record">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
}

test.each([
  [false, 2],
  [true, 1],
])('on a return to its screen, data read once (%s) has been asked for %s times', (once, asked) => {
  // Never settles, as only the number of calls matters here.
  const load = jest.fn(() => new Promise(() => {}));
  const Pair = createNativeStackNavigator<{ List: undefined; Entry: undefined }>();
  const navigation = createNavigationContainerRef<{ List: undefined; Entry: undefined }>();
  function List() {
    useLoad(load, { once });
    return null;
  }
  render(
    <NavigationContainer ref={navigation}>
      <Pair.Navigator>
        <Pair.Screen name="List" component={List} />
        <Pair.Screen name="Entry">{() => null}</Pair.Screen>
      </Pair.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Entry'));
  // `List` stays mounted beneath `Entry`, so the hook still remembers that it has opened; with
  // `once` the regained focus therefore loads nothing.
  act(() => navigation.goBack());
  expect(load).toHaveBeenCalledTimes(asked);
});
