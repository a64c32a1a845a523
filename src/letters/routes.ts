/*
 * Lists the letter screens for the navigation and declares which parameters each takes. The row
 * names and the keys of RouteParameters are the same five, so a screen that is added or renamed
 * needs both.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { CorrespondenceBucketScreen } from './CorrespondenceBucketScreen';
import { CorrespondenceComposeScreen } from './compose/CorrespondenceComposeScreen';
import { CorrespondenceDetailScreen } from './detail/CorrespondenceDetailScreen';
import { CorrespondencePrintScreen } from './CorrespondencePrintScreen';
import { CorrespondenceScreen } from './CorrespondenceScreen';

/**
 * Merges into the interface of MainRoutes. Detail and print can't open without a letterId; the
 * bucket and compose screens may be opened with no parameters, so they must cope with undefined.
 */
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Correspondence: undefined;
    CorrespondenceBucket: { folder?: string } | undefined;
    CorrespondenceDetail: { letterId: string; folder?: string };
    CorrespondenceCompose: { letterId?: string; replyMode?: boolean } | undefined;
    CorrespondencePrint: { letterId: string };
  }
}

/**
 * `screen` is a function that returns the component, not the component itself. The five rows share
 * one title key, so changing that text changes it for them all.
 */
export const lettersRoutes: readonly RouteRow[] = [
  { name: 'Correspondence', title: 'nav.correspondence', screen: () => CorrespondenceScreen },
  {
    name: 'CorrespondenceBucket',
    title: 'nav.correspondence',
    screen: () => CorrespondenceBucketScreen,
  },
  {
    name: 'CorrespondenceDetail',
    title: 'nav.correspondence',
    screen: () => CorrespondenceDetailScreen,
  },
  {
    name: 'CorrespondenceCompose',
    title: 'nav.correspondence',
    screen: () => CorrespondenceComposeScreen,
  },
  {
    name: 'CorrespondencePrint',
    title: 'nav.correspondence',
    screen: () => CorrespondencePrintScreen,
  },
];
