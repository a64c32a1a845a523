import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native';

type GateNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
> &
  StackRouterOptions;

/** A stack that never holds more than its one screen, without the machinery for moving between two. */
function GateNavigator(props: GateNavigatorProps) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const shown = state.routes[state.index];
  return <NavigationContent>{shown && descriptors[shown.key]?.render()}</NavigationContent>;
}

export const createGateStack = createNavigatorFactory(GateNavigator);
