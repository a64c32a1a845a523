/*
 * Defines the tiles of the home screen, their groups and who may see them. The flags from
 * moduleChannels act when this module loads and decide whether some tiles are in the catalogue at
 * all. filterAccessibleGroups then narrows a list of groups for one user, going by requireBudget
 * on items and requireDaChat on groups. It keeps the order of the arrays, which is also the order
 * in which HomeScreen draws what it is given.
 */
import type { TextKey } from '../core/i18n';
import {
  MODULE_CHANNELS,
  SHOW_BUDGET_IN_APP,
  SHOW_DATA_ASSISTANT_IN_APP,
  SHOW_EVALUATION_IN_APP,
  SHOW_PETTY_CASH_IN_APP,
  SHOW_PROJECTS_IN_APP,
  type ModuleChannel,
} from '../core/moduleChannels';
import { colors } from '../core/theme';
import type { SessionUser } from '../gateway/endpoints/authentication';
import type { IconName } from '../platform/Icon';
import type { AppScreenName } from '../core/navigation/navigateAppScreen';

export interface HomeModuleItem {
  /** Names the tile in stored layouts too, so it never changes. */
  screen: AppScreenName;
  icon: IconName;
  color: string;
  titleKey: TextKey;
  /**
   * What the tile's row shows when there is no live hint.
   */
  descKey: TextKey;
  /**
   * HomeScreen turns this into the chip beside the label; without it the tile has none.
   */
  channel?: ModuleChannel;
  /**
   * Drops the item for users whom canAccessBudget refuses; when unset, filterAccessibleGroups
   * keeps the item.
   */
  requireBudget?: boolean;
  tone?: 'primary';
}

export interface HomeModuleGroup {
  /**
   * Also the React key of the section, so it must be unique among the groups.
   */
  key: 'myWork' | 'requests' | 'comms' | 'play' | 'resources' | 'smart';
  titleKey: TextKey;
  requireDaChat?: boolean;
  items: HomeModuleItem[];
}

/**
 * Applied by the filter and not by the helper below: the smart group stays in HOME_MODULE_GROUPS
 * even with the flag off, and filterAccessibleGroups takes it out.
 */
export const DATA_ASSISTANT_VISIBLE_IN_APP = SHOW_DATA_ASSISTANT_IN_APP;

/** Stands above the groups; layouts neither move nor hide it. */
export const ATTENDANCE_CARD: HomeModuleItem = {
  screen: 'Attendance',
  icon: 'radio-button-on',
  color: colors.systemGreen,
  titleKey: 'home.attendanceShort',
  descKey: 'home.attendanceDesc',
  tone: 'primary',
};

/**
 * Gives a list of one or none to spread into items, so a tile that is switched off leaves no gap:
 * when(false, item) adds nothing, where a bare condition would leave false in the array.
 */
const when = (shown: boolean, item: HomeModuleItem): HomeModuleItem[] => (shown ? [item] : []);

/**
 * The catalogue in its default order, before any check of the user. It is shared, so it must not
 * be changed in place. A screen should stand here once, because it serves as the React key of its
 * row and as the name by which HomeScreen finds the tile's line.
 */
export const HOME_MODULE_GROUPS: readonly HomeModuleGroup[] = [
  {
    key: 'myWork',
    titleKey: 'home.groupMyWork',
    items: [
      {
        screen: 'Mission',
        icon: 'briefcase',
        color: colors.systemOrange,
        titleKey: 'home.missionsShort',
        descKey: 'home.missionsDesc',
      },
      {
        screen: 'Leave',
        icon: 'calendar-clear',
        color: colors.systemIndigo,
        titleKey: 'home.leaveShort',
        descKey: 'home.leaveDesc',
      },
      ...when(SHOW_PROJECTS_IN_APP, {
        screen: 'Projects',
        icon: 'grid-outline',
        color: colors.systemBlue,
        titleKey: 'home.projectsShort',
        descKey: 'home.projectsDesc',
        channel: MODULE_CHANNELS.projects,
      }),
    ],
  },
  {
    key: 'requests',
    titleKey: 'home.groupRequests',
    items: [
      {
        screen: 'Finance',
        icon: 'wallet-outline',
        color: colors.systemIndigo,
        titleKey: 'home.financeShort',
        descKey: 'home.financeDesc',
      },
      {
        screen: 'Telecom',
        icon: 'cellular-outline',
        color: colors.systemTeal,
        titleKey: 'home.telecomShort',
        descKey: 'home.telecomDesc',
      },
      ...when(SHOW_EVALUATION_IN_APP, {
        screen: 'Evaluation',
        icon: 'clipboard-outline',
        color: colors.systemBlue,
        titleKey: 'home.evaluationShort',
        descKey: 'home.evaluationDesc',
        channel: MODULE_CHANNELS.evaluation,
      }),
      {
        screen: 'Food',
        icon: 'restaurant-outline',
        color: colors.systemOrange,
        titleKey: 'home.foodShort',
        descKey: 'home.foodDesc',
      },
      {
        screen: 'Sport',
        icon: 'basketball-outline',
        color: colors.systemGreen,
        titleKey: 'home.sportShort',
        descKey: 'home.sportDesc',
      },
      {
        screen: 'Legal',
        icon: 'scale-outline',
        color: colors.systemIndigo,
        titleKey: 'home.legalShort',
        descKey: 'home.legalDesc',
      },
      ...when(SHOW_PETTY_CASH_IN_APP, {
        screen: 'PettyCash',
        icon: 'cash-outline',
        color: colors.systemGreen,
        titleKey: 'home.pettyCashShort',
        descKey: 'home.pettyCashDesc',
        channel: MODULE_CHANNELS.pettyCash,
      }),
    ],
  },
  {
    key: 'comms',
    titleKey: 'home.groupComms',
    items: [
      {
        screen: 'MainChats',
        icon: 'chatbubbles-outline',
        color: colors.systemGreen,
        titleKey: 'chat.title',
        descKey: 'home.chatDesc',
      },
      {
        screen: 'Call',
        icon: 'call-outline',
        color: colors.systemGreen,
        titleKey: 'home.callShort',
        descKey: 'home.callDesc',
      },
      {
        screen: 'Page',
        icon: 'notifications-outline',
        color: colors.systemIndigo,
        titleKey: 'nav.page',
        descKey: 'home.workflowMessagesHint',
      },
      {
        screen: 'Correspondence',
        icon: 'mail-outline',
        color: colors.systemTeal,
        titleKey: 'home.correspondenceShort',
        descKey: 'home.correspondenceDesc',
      },
    ],
  },
  {
    key: 'play',
    titleKey: 'home.groupPlay',
    items: [
      {
        screen: 'Game',
        icon: 'football-outline',
        color: colors.systemBlue,
        titleKey: 'home.gameShort',
        descKey: 'home.gameDesc',
      },
      {
        screen: 'Predictions',
        icon: 'trophy-outline',
        color: colors.systemBlue,
        titleKey: 'home.predictionsShort',
        descKey: 'home.predictionsDesc',
      },
    ],
  },
  {
    key: 'resources',
    titleKey: 'home.groupResources',
    items: [
      {
        screen: 'MeetingRoom',
        icon: 'business-outline',
        color: colors.systemTeal,
        titleKey: 'home.meetingRoomShort',
        descKey: 'home.meetingRoomDesc',
      },
      {
        screen: 'CEOMeeting',
        icon: 'ribbon-outline',
        color: colors.systemIndigo,
        titleKey: 'home.ceoMeetingShort',
        descKey: 'home.ceoMeetingDesc',
      },
      ...when(SHOW_BUDGET_IN_APP, {
        screen: 'Budget',
        icon: 'calculator-outline',
        color: colors.systemBlue,
        titleKey: 'home.budgetShort',
        descKey: 'home.budgetDesc',
        channel: MODULE_CHANNELS.budget,
        requireBudget: true,
      }),
      {
        screen: 'Fisheries',
        icon: 'fish-outline',
        color: colors.systemTeal,
        titleKey: 'home.fisheriesShort',
        descKey: 'home.fisheriesDesc',
      },
    ],
  },
  {
    key: 'smart',
    titleKey: 'home.groupSmart',
    requireDaChat: true,
    items: [
      {
        screen: 'AiDataChat',
        icon: 'sparkles-outline',
        color: colors.systemIndigo,
        titleKey: 'dataAssistant.title',
        descKey: 'home.smartAssistantDesc',
        channel: MODULE_CHANNELS.dataAssistant,
      },
    ],
  },
];

/**
 * Compared exactly, so 'CEO' in capitals would not match.
 */
const BUDGET_ROLES = new Set(['ceo', 'super_admin', 'admin', 'direct_manager']);

/**
 * Any one of three grounds is enough: a listed role, a direct_manager job slug or at least one
 * organisation. A user with an unlisted role, no such slug and organizations of [] is refused; the
 * same user with one organisation is let through.
 */
export function canAccessBudget(user: SessionUser | null | undefined): boolean {
  if (!user) return false;
  if (user.role && BUDGET_ROLES.has(user.role)) return true;
  // An unlisted role does not end the check. Missing slugs count as none.
  if ((user.missionJobSlugs ?? []).some((slug) => String(slug) === 'direct_manager')) return true;
  // The array test comes first because a missing value has no length to read.
  return Array.isArray(user.organizations) && user.organizations.length > 0;
}

interface Access {
  user: SessionUser | null | undefined;
  /** Whether the data assistant lets the user chat with it. */
  daCanChat: boolean;
}

/** The part of the catalogue that the user may see. */
export function filterAccessibleGroups(
  groups: readonly HomeModuleGroup[],
  { user, daCanChat }: Access,
): HomeModuleGroup[] {
  const budget = canAccessBudget(user);
  // Both must hold, so daCanChat has no effect while the app-wide flag is off.
  const assistant = DATA_ASSISTANT_VISIBLE_IN_APP && daCanChat;
  // The order counts: groups go out by their own mark, then items by theirs, and only then can the
  // last step see which groups have become empty. A group holding just Budget would vanish for a
  // user without budget access. The spread makes new group objects, so the shared catalogue keeps
  // its items.
  return groups
    .filter((group) => !group.requireDaChat || assistant)
    .map((group) => ({
      ...group,
      items: group.items.filter((item) => !item.requireBudget || budget),
    }))
    .filter((group) => group.items.length > 0);
}
