/*
 * Runs the gallery as an app of its own: a contents page, and one stack screen for each example.
 * EXAMPLES drives both, so a row there adds the route and the line that opens it. Contents is
 * declared first in the stack and is therefore where the navigator starts. The safe area and toast
 * providers wrap the navigator, so each example can rely on them, and the delete countdown's host
 * sits beside the navigator, outside any one screen.
 */
import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { ActionRow } from '../core/ActionRow';
import { CountdownDeleteHost } from '../core/confirm';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { ToastProvider } from '../core/toast';
import { SafeAreaProvider } from '../platform/safeArea';
import { DetailExample } from './DetailExample';
import { FormExample } from './FormExample';
import { ListExample } from './ListExample';
import { MapsExample } from './MapsExample';
import { PiecesExample } from './PiecesExample';
import { SheetsExample } from './SheetsExample';
import { TextsExample } from './TextsExample';
import { WriteExample } from './WriteExample';

/**
 * The name does three jobs: route name, React key and row title. It must therefore be unique, and
 * can't be 'Gallery', which the contents page has taken. The second entry is only shown as the
 * row's detail. Components are held here by reference, so a render of Gallery passes the same ones
 * again and no screen is remounted.
 */
const EXAMPLES: readonly [name: string, pieces: string, screen: ComponentType][] = [
  ['List', 'ListScreen, useLoad, SearchField', ListExample],
  ['Details', 'LoadedScreen, LoadedPart, useSend, confirmDelete', DetailExample],
  ['Write', 'useWrite, with each kind of proof', WriteExample],
  ['Form', 'useDraft, FormField, NumberField, DateField, ChoiceField…', FormExample],
  ['Sheets', 'BottomSheet, ChoiceSheet, RejectReasonModal', SheetsExample],
  ['Pieces', 'Button, Chip, PathCard, FCard, SoftBanner, Row…', PiecesExample],
  ['Maps', 'NeshanFarmMap, NeshanMapPicker, MapPinPicker', MapsExample],
  ['Texts', 'typography, people’s own words, numbers, dates', TextsExample],
];

/**
 * Made outside the component: a navigator created during render would be a new type each time and
 * lose its history.
 */
const Stack = createNativeStackNavigator();

/** Every piece of the kit, for whoever builds a screen. */
export function Gallery() {
  return (
    <SafeAreaProvider>
      <ToastProvider>
        <NavigationContainer theme={DarkTheme}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Gallery" component={Contents} />
            {EXAMPLES.map(([name, , screen]) => (
              <Stack.Screen key={name} name={name} component={screen} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <CountdownDeleteHost />
      </ToastProvider>
    </SafeAreaProvider>
  );
}

/**
 * Just the part of the navigator's prop that Contents uses, with any string allowed as a route
 * name.
 */
interface ContentsProps {
  navigation: { navigate: (name: string) => void };
}

/**
 * The divider is left off the first row, index 0, and set on those after it.
 */
function Contents({ navigation }: ContentsProps) {
  const contentPadding = useContentPadding();
  return (
    <ScreenScrollLayout
      lead={{ title: 'Velm', subtitle: 'src/core', icon: 'color-palette-outline' }}
      contentContainerStyle={contentPadding}
    >
      <RowCard>
        {EXAMPLES.map(([name, pieces], index) => (
          <ActionRow
            key={name}
            divided={index > 0}
            icon="cube-outline"
            title={name}
            detail={pieces}
            onPress={() => navigation.navigate(name)}
          />
        ))}
      </RowCard>
    </ScreenScrollLayout>
  );
}
