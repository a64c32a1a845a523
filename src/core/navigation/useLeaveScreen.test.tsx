import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import type { MainRoutes } from './MainRoutes';
import { useLeaveScreen } from './useLeaveScreen';

const Stack = createNativeStackNavigator<MainRoutes>();

/** A form above the list it was opened from, waiting for an answer. */
function openForm() {
  const stack = createNavigationContainerRef<MainRoutes>();
  let leave: ReturnType<typeof useLeaveScreen>;
  function Form() {
    leave = useLeaveScreen();
    return null;
  }
  render(
    <NavigationContainer ref={stack}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Legal">{() => null}</Stack.Screen>
        <Stack.Screen name="LegalCreate" component={Form} />
        <Stack.Screen name="LegalDetail">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => stack.navigate('Legal'));
  act(() => stack.navigate('LegalCreate'));
  return {
    stack,
    leave: leave!,
    screens: () => stack.getRootState()!.routes.map(({ name }) => name),
  };
}

test('a screen leaves from beneath the one that has covered it meanwhile', () => {
  const { stack, leave, screens } = openForm();
  act(() => stack.navigate('LegalDetail', { id: 'other' }));
  act(() => leave.goBack());
  expect(screens()).toEqual(['Home', 'Legal', 'LegalDetail']);
});

test('a screen that the user has left takes no other with it', () => {
  const { stack, leave, screens } = openForm();
  act(() => stack.goBack());
  act(() => leave.goBack());
  act(() => leave.replaceWith('LegalDetail', { id: 'new' }));
  expect(screens()).toEqual(['Home', 'Legal']);
});

test('a screen gives its place to the next one', () => {
  const { leave, screens } = openForm();
  act(() => leave.replaceWith('LegalDetail', { id: 'new' }));
  expect(screens()).toEqual(['Home', 'Legal', 'LegalDetail']);
});

test('a screen returns to one further down, unless another has covered it meanwhile', () => {
  const { leave, screens } = openForm();
  act(() => leave.returnTo('Home'));
  expect(screens()).toEqual(['Home']);

  const covered = openForm();
  act(() => covered.stack.navigate('LegalDetail', { id: 'other' }));
  act(() => covered.leave.returnTo('Home'));
  expect(covered.screens()).toEqual(['Home', 'Legal', 'LegalDetail']);
});
