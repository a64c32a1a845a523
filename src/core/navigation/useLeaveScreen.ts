import { CommonActions, StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import { forgetDraftsOf } from '../useLastingDraft';
import { useMainNavigation, type Destination, type MainRoutes, type RouteName } from './MainRoutes';

type Parameters<Name extends RouteName> = undefined extends MainRoutes[Name]
  ? [params?: MainRoutes[Name]]
  : [params: MainRoutes[Name]];

/**
 * The ways out of a screen after a wait. The navigation's own `goBack` and `replace` act on the
 * screen on top, which may be another one by then. These take away this screen alone, also from
 * beneath others, and do nothing when the user has already left it, or when the screen now shows
 * another record and its former content is gone.
 */
export function useLeaveScreen() {
  const navigation = useMainNavigation();
  const { key: source } = useRoute();
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useMemo(() => {
    const isOpen = () =>
      isShown.current && navigation.getState().routes.some(({ key }) => key === source);
    const leave = (
      action: ReturnType<
        typeof StackActions.pop | typeof StackActions.replace | typeof StackActions.popTo
      >,
    ) => {
      if (isOpen()) navigation.dispatch({ ...action, source, target: navigation.getState().key });
      else forgetDraftsOf(source);
    };
    return {
      goBack: () => leave(StackActions.pop()),
      /** To the screen below that has this name, or to a new one in place of this screen. */
      returnTo: (name: RouteName) => {
        const isCovered = navigation.getState().routes.at(-1)?.key !== source;
        leave(isCovered ? StackActions.pop() : StackActions.popTo(name));
      },
      replaceWith: <Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) =>
        leave(StackActions.replace(name, params)),
      /** By several screens, the last one on top. */
      replaceWithAll: (...screens: readonly Destination[]) => {
        if (!isOpen()) return forgetDraftsOf(source);
        const state = navigation.getState();
        const routes = state.routes.flatMap<{ name: RouteName }>((route) =>
          route.key === source ? screens : route,
        );
        navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
      },
    };
  }, [navigation, source]);
}
