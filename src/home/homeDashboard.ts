import type { HomeLine, HomeMoment } from '../core/homeLine';
import type { AppScreenName } from '../core/navigation/navigateAppScreen';
import type { SessionUser } from '../gateway/endpoints/authentication';
import type { IconName } from '../platform/Icon';
import type { HomeDay } from './homeDay';

/** A tile's live line; without a text the tile shows its description. */
export interface TileHint {
  text: string;
  color?: string;
}

export interface HomeTodayItem {
  icon: IconName;
  color: string;
  text: string;
  screen: AppScreenName;
}

/** What needs the employee today. */
export interface HomeTasks {
  items: HomeTodayItem[];
  /** Something that may need them isn't known: it is still awaited, or it couldn't be read. */
  unknown?: 'awaited' | 'unread';
}

/** The things that can be missed come first. */
const URGENCY: readonly AppScreenName[] = [
  'Food',
  'Correspondence',
  'Page',
  'Projects',
  'MeetingRoom',
  'Finance',
];

type Knowledge = Pick<HomeDay, 'known' | 'hasFailed'>;

const isUnread = (line: HomeLine, home: Knowledge) => line.reads.some(home.hasFailed);

export function tileHint(line: HomeLine, home: Knowledge, moment: HomeMoment): TileHint {
  const text = line.text(home.known, moment);
  const color = line.color?.(home.known, moment);
  if (text !== undefined) return { text: text || '', color };
  return { text: isUnread(line, home) ? moment.t('home.live.unread') : '', color };
}

export function tasksOf(
  lines: readonly HomeLine[],
  home: Knowledge,
  moment: HomeMoment,
): HomeTasks {
  const tasks: HomeTasks = { items: [] };
  for (const line of inOrderOfUrgency(lines)) {
    if (!line.today) continue;
    const text = line.today.text(home.known, moment);
    if (text) tasks.items.push({ ...line.today, text, screen: line.tile });
    else if (text === undefined && tasks.unknown !== 'unread') {
      tasks.unknown = isUnread(line, home) ? 'unread' : 'awaited';
    }
  }
  return tasks;
}

function inOrderOfUrgency(lines: readonly HomeLine[]): HomeLine[] {
  const rank = ({ tile }: HomeLine) => {
    const place = URGENCY.indexOf(tile);
    return place < 0 ? URGENCY.length : place;
  };
  return [...lines].sort((a, b) => rank(a) - rank(b));
}

export function greeting(
  user: SessionUser | null | undefined,
  { t }: Pick<HomeMoment, 't'>,
): string {
  const [name] = String(user?.name || user?.fullName || '')
    .trim()
    .split(/\s+/);
  return name ? t('home.heroGreeting', { name }) : t('home.heroSubtitle');
}
