import type { IconName } from '../platform/Icon';
import type { AppEvent } from './events';
import type { Translate } from './i18n';
import type { AppScreenName } from './navigation/navigateAppScreen';

/** One thing that home asks the gateway for. Lines that tell of the same thing share its read. */
export interface HomeRead<Value = unknown> {
  load: () => Promise<Value>;
  /** It is also loaded after these, besides each visit to home and each punch. */
  events?: readonly AppEvent[];
}

/** What a read brought last today; undefined while that isn't known, or couldn't be read. */
export type Known = <Value>(read: HomeRead<Value>) => Value | undefined;

export interface HomeMoment {
  t: Translate;
  language: string;
  /** Epoch ms. */
  now: number;
}

/** Undefined when too little is known; empty, or a count of 0, when there is nothing to say. */
type Tell = (known: Known, moment: HomeMoment) => string | 0 | undefined;

/** What a feature says on the home screen, live. */
export interface HomeLine {
  /** The tile that says it in place of its description. */
  tile: AppScreenName;
  reads: readonly HomeRead[];
  text: Tell;
  /** For the attendance card, whose line is coloured. */
  color?: (known: Known, moment: HomeMoment) => string;
  /** A row among the things that need the employee today; it opens the tile's screen. */
  today?: { icon: IconName; color: string; text: Tell };
}
