/*
 * Sorts competitions into the buckets of the predictions screens and picks an icon and name for
 * their sport. `bucketOf` turns a name into a bucket, whose `holds` tests a competition; `sportOf`
 * reads the competition's sport the same way, through a table with a fallback. `sortCompetitions`
 * orders a list by next kickoff.
 */
import type { TextKey } from '../core/i18n';
import { colors } from '../core/theme';
import type { PredictionCompetitionRecord } from '../gateway/endpoints/predictions';
import type { IconName } from '../platform/Icon';

/** A competition with matches ahead is active, whatever its status says. */
export const isActiveCompetition = (competition?: PredictionCompetitionRecord): boolean =>
  competition?.status === 'active' || Boolean(competition?.nextKickoffAt);

/**
 * Never true together with `isActiveCompetition`: a closed competition with a next kickoff counts
 * as active. A draft without a kickoff is neither, so only `all` holds it.
 */
export const isClosedCompetition = (competition?: PredictionCompetitionRecord): boolean =>
  competition?.status === 'closed' && !competition.nextKickoffAt;

interface Bucket {
  title: TextKey;
  subtitle: TextKey;
  icon: IconName;
  accent: string;
  emptyIcon: IconName;
  holds: (competition: PredictionCompetitionRecord) => boolean;
}

export const PREDICTION_BUCKETS = {
  active: {
    title: 'predictions.pathActiveTitle',
    subtitle: 'predictions.pathActiveHint',
    icon: 'football-outline',
    accent: colors.systemBlue,
    emptyIcon: 'football-outline',
    holds: isActiveCompetition,
  },
  closed: {
    title: 'predictions.pathClosedTitle',
    subtitle: 'predictions.pathClosedHint',
    icon: 'archive-outline',
    accent: colors.tertiaryLabel,
    emptyIcon: 'archive-outline',
    holds: isClosedCompetition,
  },
  all: {
    title: 'predictions.allCompetitionsTitle',
    subtitle: 'predictions.allCompetitionsHint',
    icon: 'apps-outline',
    accent: colors.systemBlue,
    emptyIcon: 'trophy-outline',
    // Takes drafts and unknown statuses too, which neither of the other buckets holds.
    holds: () => true,
  },
} as const satisfies Record<string, Bucket>;

/**
 * Own keys only, so that a name such as `toString` isn't taken for a bucket.
 */
const isBucket = (name: string): name is keyof typeof PREDICTION_BUCKETS =>
  Object.hasOwn(PREDICTION_BUCKETS, name);

/**
 * A missing or unknown name gives `all`, so a caller gets a bucket whatever was passed in.
 */
export const bucketOf = (name = 'all'): Bucket => PREDICTION_BUCKETS[isBucket(name) ? name : 'all'];

const SPORTS = {
  football: { icon: 'football-outline', name: 'predictions.sport.football' },
  // No icon has a net.
  volleyball: { icon: 'basketball-outline', name: 'predictions.sport.volleyball' },
  wrestling: { icon: 'body-outline', name: 'predictions.sport.wrestling' },
  basketball: { icon: 'basketball-outline', name: 'predictions.sport.basketball' },
  other: { icon: 'trophy-outline', name: 'predictions.sport.other' },
} as const satisfies Record<string, { icon: IconName; name: TextKey }>;

const isSport = (type: string): type is keyof typeof SPORTS => Object.hasOwn(SPORTS, type);

export const sportOf = ({ sportType = '' }: PredictionCompetitionRecord) =>
  SPORTS[isSport(sportType) ? sportType : 'other'];

/** Those whose next match begins first come first, those without one last. */
export function sortCompetitions(
  competitions: readonly PredictionCompetitionRecord[],
): PredictionCompetitionRecord[] {
  // A missing or unreadable date parses to NaN, which is falsy and becomes the largest safe
  // integer, hence last.
  const next = ({ nextKickoffAt }: PredictionCompetitionRecord) =>
    Date.parse(nextKickoffAt ?? '') || Number.MAX_SAFE_INTEGER;
  // Sorts a copy, as the caller's list is read-only. Equal kickoffs, and two missing ones, differ
  // by 0, so the title decides.
  return [...competitions].sort(
    (a, b) => next(a) - next(b) || (a.title ?? '').localeCompare(b.title ?? '', 'fa'),
  );
}
