/*
 * Runs `ListScreen` with a real `useLoad` through four loads: a failure, an empty list, one row
 * and a failure again. The first load comes with mounting, the second from the retry button and
 * the last two from an app event.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { RequestFailure } from '../gateway/failures';
import { SafeAreaProvider } from '../platform/safeArea';
import { AppText } from './AppText';
import { AppEvent, emitAppEvent } from './events';
import { ListScreen } from './ListScreen';
import { useLoad } from './useLoad';

const Stack = createNativeStackNavigator();

test('a list tells a failure from an empty answer, and outlives a later failure', async () => {
  const answers: (string[] | null)[] = [null, [], ['علی'], null];
  const load = async () => {
    const answer = answers.shift();
    // An empty array is truthy and counts as an answer; only null, or a queue that has run out,
    // throws.
    if (!answer) throw new RequestFailure('offline', 'x');
    return answer;
  };
  function List() {
    const list = useLoad(load, { events: [AppEvent.LEAVE] });
    return (
      <ListScreen
        lead={{ title: 'مرخصی' }}
        list={list}
        keyOf={(name) => name}
        row={(name) => <AppText>{name}</AppText>}
        empty={{ label: 'هیچ' }}
      />
    );
  }
  render(
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  // The async `act` lets the load that the event starts settle before the next check.
  const reload = () => act(async () => emitAppEvent(AppEvent.LEAVE));

  await screen.findByText(/^اینترنت در دسترس نیست/);
  // A failed first load must not look like an empty list.
  expect(screen.queryByText('هیچ')).toBeNull();
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'تلاش مجدد' })));
  expect(screen.getByText('هیچ')).toBeTruthy();
  await reload();
  await reload();
  // Shows that the fourth load, the failing one, has really run, so the row found below has
  // outlived it.
  expect(answers).toEqual([]);
  expect(screen.getByText('علی')).toBeTruthy();
});
