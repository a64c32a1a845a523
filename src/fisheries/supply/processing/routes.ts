/*
 * Lists the processing screens as rows of route name, title key and screen; all rows share one
 * title.
 */
import type { RouteRow } from '../../../core/navigation/routeRow';
import { ProcessingFactoryFormScreen } from './ProcessingFactoryFormScreen';
import { ProcessingFactoryScreen } from './ProcessingFactoryScreen';
import { ProcessingHubScreen } from './ProcessingHubScreen';
import { ProcessingSessionFormScreen } from './ProcessingSessionFormScreen';
import { ProcessingSessionScreen } from './ProcessingSessionScreen';

/**
 * Each component sits behind a function, so it is looked up when a row is used and not while this
 * table is built. That keeps the table working even if a screen's imports lead back to it.
 */
export const processingRoutes: readonly RouteRow[] = [
  { name: 'ProcessingHub', title: 'processing.title', screen: () => ProcessingHubScreen },
  {
    name: 'ProcessingFactoryForm',
    title: 'processing.title',
    screen: () => ProcessingFactoryFormScreen,
  },
  { name: 'ProcessingFactory', title: 'processing.title', screen: () => ProcessingFactoryScreen },
  {
    name: 'ProcessingSessionForm',
    title: 'processing.title',
    screen: () => ProcessingSessionFormScreen,
  },
  { name: 'ProcessingSession', title: 'processing.title', screen: () => ProcessingSessionScreen },
];
