import { StackActions, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { useMainNavigation, type MainRoutes, type RouteName } from './MainRoutes';

type Parameters<Name extends RouteName> = undefined extends MainRoutes[Name]
  ? [params?: MainRoutes[Name]]
  : [params: MainRoutes[Name]];

/**
 * The ways out of a screen after a wait. The navigation's own `goBack` and `replace` act on the
 * screen on top, which may be another one by then. These take away this screen alone, also from
 * beneath others, and do nothing when the user has already left it.
 */
export function useLeaveScreen() {
  const navigation = useMainNavigation();
  const { key: source } = useRoute();
  return useMemo(() => {
    const leave = (action: ReturnType<typeof StackActions.pop | typeof StackActions.replace>) => {
      const { key: target, routes } = navigation.getState();
      if (routes.some(({ key }) => key === source))
        navigation.dispatch({ ...action, source, target });
    };
    return {
      goBack: () => leave(StackActions.pop()),
      replaceWith: <Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) =>
        leave(StackActions.replace(name, params)),
    };
  }, [navigation, source]);
}
