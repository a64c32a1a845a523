import type { ComponentType, ReactElement } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Fresh } from '../core/Fresh';
import { useTranslation, type Translate } from '../core/i18n';
import type { MainRoutes } from '../core/navigation/MainRoutes';
import type { RouteRow } from '../core/navigation/routeRow';
import { ROUTE_TABLE } from './routeTable';
import { deferredStackScreen } from './screenWrappers';
import { colors } from '../core/theme';

const Stack = createNativeStackNavigator<MainRoutes>();

const SCREEN_OPTIONS = {
  headerShown: false,
  headerShadowVisible: false,
  headerTitleAlign: 'left',
  headerStyle: { backgroundColor: colors.card },
  headerTitleStyle: { color: colors.label, fontSize: 18, fontWeight: '700' },
  headerTintColor: colors.systemGreen,
  contentStyle: { backgroundColor: colors.background },
} as const;

const FILLING = { flex: 1 } as const;

/** Home is there from the start: no press on another screen opens it. */
const inFreshScreen = ({ children, route }: { children: ReactElement; route: { name: string } }) =>
  route.name === 'Home' ? children : <Fresh style={FILLING}>{children}</Fresh>;

export function MainAppStack() {
  const { t } = useTranslation();
  return (
    <Stack.Navigator screenOptions={SCREEN_OPTIONS} screenLayout={inFreshScreen}>
      {ROUTE_TABLE.map((row) => (
        <Stack.Screen
          key={row.name}
          name={row.name}
          getComponent={screenOf(row)}
          options={({ route }) => ({ title: titleOf(row, route.params, t) })}
        />
      ))}
    </Stack.Navigator>
  );
}

function screenOf({ name, screen, fullScreen }: RouteRow) {
  // The table has checked that the screen fits the route; here it is one of many.
  const load = screen as () => ComponentType<object>;
  return fullScreen ? load : deferredStackScreen(name, load);
}

function titleOf(row: RouteRow, params: object | undefined, t: Translate): string | undefined {
  const given = row.titleParameter && (params as Record<string, unknown>)?.[row.titleParameter];
  if (typeof given === 'string' && given) return given;
  return row.title && t(row.title);
}
