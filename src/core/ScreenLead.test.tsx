import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { i18n } from './i18n';
import { ScreenLead, type ScreenLeadProps } from './ScreenLead';

const Stack = createNativeStackNavigator<{ First: undefined; Second: undefined }>();

function mount(second: Partial<ScreenLeadProps> = {}) {
  let open = () => {};
  function First() {
    const navigation = useNavigation();
    open = () => navigation.navigate('Second' as never);
    return <ScreenLead title="First" />;
  }
  const Second = () => <ScreenLead title="Second" {...second} />;
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="First" component={First} />
        <Stack.Screen name="Second" component={Second} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return () => act(() => open());
}

const backButton = () => screen.queryByRole('button', { name: 'Back' });

beforeEach(() => i18n.changeLanguage('en'));

test('only a screen above the first one goes back', async () => {
  const openSecond = mount();
  expect(backButton()).toBeNull();
  openSecond();
  // Draws the covered first screen again: it must not take up a back button.
  await act(() => i18n.changeLanguage('en'));
  expect(screen.getAllByLabelText('Back')).toHaveLength(1);
  await act(async () => fireEvent.click(backButton()!));
  expect(screen.queryByText('Second')).toBeNull();
});

test('showBack decides before onBackPress', () => {
  mount({ showBack: false, onBackPress: () => {} })();
  expect(backButton()).toBeNull();
});

test.each([
  [0, ''],
  [5, '5'],
  [12, '9+'],
])('a badge of %i reads %p', (actionBadge, text) => {
  const onActionPress = jest.fn();
  mount({ actionIcon: 'add', onActionPress, actionBadge })();
  const button = screen.getByRole('button', { name: 'Add' });
  // The icon is a character of its font, outside the letters and digits.
  expect(button.textContent?.replace(/[^\d+]/g, '')).toBe(text);
  fireEvent.click(button);
  expect(onActionPress).toHaveBeenCalled();
});
