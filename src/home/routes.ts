import type { RouteRow } from '../core/navigation/routeRow';
import { HomeScreen } from './HomeScreen';

export const homeRoutes: RouteRow[] = [{ name: 'Home', title: 'nav.home', screen: HomeScreen }];
