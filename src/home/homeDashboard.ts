import { workPlaceIdOf } from '../attendance/todayChecks';
import { formatDateJalali, formatDateTimeJalali } from '../core/dates';
import type { Translate } from '../core/i18n';
import { SHOW_PROJECTS_IN_APP } from '../core/moduleChannels';
import type { RouteName } from '../core/navigation/MainRoutes';
import { colors } from '../core/theme';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { SessionUser } from '../gateway/endpoints/authentication';
import type { RoomBooking } from '../gateway/endpoints/meetings';
import { formatQuotaBalance } from '../leave/quota';
import type { IconName } from '../platform/Icon';
import { isFoodOrderDelivered } from '../services/food/orders';
import type { LiveHint } from './catalogue';
import type { HomeSnapshot } from './homeSnapshot';
import { bookingSortKey, pickNextBooking, tehranDayAndClock } from './nextBooking';
import { calculateWorkDuration } from './workDuration';

export interface HomeTodayItem {
  key: string;
  icon: IconName;
  color: string;
  text: string;
  screen: RouteName;
}

/** The dashboard's texts, ready to be shown. */
export interface HomeDashboard extends Record<LiveHint, string> {
  heroLine: string;
  attendanceDetail: string;
  attendanceAccent: string;
  todayItems: HomeTodayItem[];
}

const MINUTE_MS = 60_000;
/** An older position says nothing about where the phone is now. */
const RECENT_POSITION_MS = 30 * MINUTE_MS;
const SEPARATOR = ' · ';
const OPEN_ADVANCE_STATES = new Set(['pending_manager', 'pending_expert', 'pending_hr']);

export function buildHomeDashboard(
  snapshot: HomeSnapshot | null | undefined,
  user: SessionUser | null | undefined,
  t: Translate,
  now: number = Date.now(),
): HomeDashboard | null {
  if (!snapshot) return null;
  const pages = snapshot.pageInbox.filter((page) => !page.readAt).length;
  const { inbox, cc } = snapshot.correspondenceUnread;
  const letters = (Number(inbox) || 0) + (Number(cc) || 0);
  const advances = snapshot.financeAdvance.filter(({ status = '' }) =>
    OPEN_ADVANCE_STATES.has(status),
  ).length;
  const booking = pickNextBooking(snapshot.bookings, now);
  const attendance = attendanceLine(snapshot, t, now);

  const todayItems: (HomeTodayItem | false)[] = [
    isLunchOpen(snapshot) && {
      key: 'food',
      icon: 'restaurant-outline',
      color: colors.systemOrange,
      text: t('home.today.food'),
      screen: 'Food',
    },
    letters > 0 && {
      key: 'corr',
      icon: 'mail-unread-outline',
      color: colors.systemTeal,
      text: t('home.today.letters', { n: letters }),
      screen: 'Correspondence',
    },
    pages > 0 && {
      key: 'page',
      icon: 'notifications-outline',
      color: colors.systemIndigo,
      text: t('home.today.pages', { n: pages }),
      screen: 'Page',
    },
    SHOW_PROJECTS_IN_APP &&
      snapshot.pmUnreadCount > 0 && {
        key: 'pm',
        icon: 'grid-outline',
        color: colors.systemBlue,
        text: t('home.today.project', { n: snapshot.pmUnreadCount }),
        screen: 'Projects',
      },
    booking !== null &&
      bookingSortKey(booking).startsWith(tehranDayAndClock(now).dayKey) && {
        key: 'meet',
        icon: 'business-outline',
        color: colors.systemTeal,
        text: t('home.today.meeting', { time: startOf(booking) }),
        screen: 'MeetingRoom',
      },
    advances > 0 && {
      key: 'fin',
      icon: 'wallet-outline',
      color: colors.systemIndigo,
      text: t('home.today.financePending', { n: advances }),
      screen: 'Finance',
    },
  ];

  return {
    heroLine: greeting(user, t),
    attendanceDetail: attendance.text,
    attendanceAccent: attendance.accent,
    missionDetail: missionHint(snapshot, t),
    leaveDetail: leaveHint(snapshot, t),
    foodDetail: foodHint(snapshot, t),
    projectsDetail: projectsHint(snapshot, t),
    correspondenceDetail:
      letters > 0
        ? t('home.live.correspondenceUnread', { n: letters })
        : t('home.correspondenceDesc'),
    financeDetail:
      advances > 0 ? t('home.live.financePending', { n: advances }) : t('home.financeDesc'),
    pettyDetail: '',
    pageDetail: pages > 0 ? t('home.live.wfPageUnread', { n: pages }) : t('home.live.wfPageClear'),
    meetingDetail: meetingHint(booking, t),
    todayItems: todayItems.filter((item) => item !== false),
  };
}

function greeting(user: SessionUser | null | undefined, t: Translate): string {
  const name = String(user?.name || user?.fullName || '')
    .trim()
    .split(/\s+/)[0];
  return name ? t('home.heroGreeting', { name }) : t('home.heroSubtitle');
}

interface AttendanceLine {
  text: string;
  accent: string;
}

function attendanceLine(snapshot: HomeSnapshot, t: Translate, now: number): AttendanceLine {
  const { activeMission, activeLeave, checks, lang } = snapshot;
  if (activeMission) {
    const { city } = activeMission;
    return {
      text: city
        ? t('home.live.attendanceMissionCity', { city })
        : t('home.live.attendanceMission'),
      accent: colors.systemBlue,
    };
  }
  if (activeLeave) {
    const end = dateTimeText(activeLeave.to, lang);
    return {
      text: end ? t('home.live.attendanceOnLeaveUntil', { end }) : t('home.live.attendanceOnLeave'),
      accent: colors.systemIndigo,
    };
  }
  const latest = checks[0];
  if (!latest) return { text: t('home.live.attendanceNoPulse'), accent: colors.systemGreen };
  if (latest.type === 'exit') {
    const work = workedText(checks, t, now);
    return {
      text: work
        ? t('home.live.attendanceOutside', { work })
        : t('home.live.attendanceOutsideShort'),
      accent: colors.systemOrange,
    };
  }
  if (latest.type !== 'enter') return { text: '', accent: colors.systemGreen };
  return presentLine(latest, snapshot, t, now);
}

function presentLine(
  enter: AttendanceCheck,
  { allowedWorkPlaceIds, latestLocationLog, checks }: HomeSnapshot,
  t: Translate,
  now: number,
): AttendanceLine {
  if (!allowedWorkPlaceIds.includes(workPlaceIdOf(enter))) {
    return { text: t('common.noWorkPlace'), accent: colors.systemOrange };
  }
  const positionAge = now - Date.parse(latestLocationLog?.timestamp ?? '');
  if (positionAge < RECENT_POSITION_MS && latestLocationLog?.inside === false) {
    return { text: t('home.live.enterButRecentOutside'), accent: colors.systemOrange };
  }
  const workPlace = typeof enter.workPlaceId === 'object' ? enter.workPlaceId : null;
  const place = workPlace?.name || workPlace?.code;
  const parts = [
    place ? t('home.live.atNamedPlace', { place }) : t('home.live.atWork'),
    stayText(enter, t, now),
    workedText(checks, t, now),
  ];
  return { text: parts.filter(Boolean).join(SEPARATOR), accent: colors.systemGreen };
}

function stayText({ timestamp }: AttendanceCheck, t: Translate, now: number): string {
  const minutes = Math.floor((now - Date.parse(timestamp ?? '')) / MINUTE_MS);
  if (minutes >= 60) {
    return t('home.live.stayHm', { h: Math.floor(minutes / 60), m: minutes % 60 });
  }
  return minutes >= 1 ? t('home.live.stayMinutes', { count: minutes }) : t('home.live.justArrived');
}

function workedText(checks: AttendanceCheck[], t: Translate, now: number): string {
  const worked = calculateWorkDuration(checks, now);
  if (!worked || (worked.hours <= 0 && worked.minutes <= 0)) return '';
  return t('home.live.workedTodayShort', { h: worked.hours, m: worked.minutes });
}

function missionHint({ activeMission }: HomeSnapshot, t: Translate): string {
  if (!activeMission) return t('home.live.missionLiveIdle');
  const { city } = activeMission;
  return city ? t('home.live.missionLiveCity', { city }) : t('home.live.missionLiveActive');
}

function leaveHint({ activeLeave, leaveQuota, lang }: HomeSnapshot, t: Translate): string {
  if (activeLeave) {
    const end = dateText(activeLeave.to, lang);
    return end ? t('home.live.leaveLiveActive', { end }) : t('home.live.leaveLiveActiveShort');
  }
  const hasBalance =
    Number.isFinite(leaveQuota?.daysRemainingInMonth) || Number.isFinite(leaveQuota?.daysPerMonth);
  if (!leaveQuota || !hasBalance) return t('home.live.leaveNoQuota');
  const balance = formatQuotaBalance(leaveQuota, isPersian(lang) ? 'fa' : 'en', 'remaining');
  return t('home.live.leaveBalanceDays', { n: balance });
}

function isLunchOpen({ foodDay, foodOrderToday, foodBlocked }: HomeSnapshot): boolean {
  return foodDay !== null && !foodOrderToday && !foodBlocked && foodDay.canOrder !== false;
}

function foodHint({ foodDay, foodOrderToday, foodBlocked }: HomeSnapshot, t: Translate): string {
  if (foodOrderToday && !isFoodOrderDelivered(foodDay, foodOrderToday)) {
    return t('home.live.foodOrdered');
  }
  if (foodBlocked) return t('home.live.foodBlocked');
  if (!foodDay) return t('home.foodDesc');
  return foodDay.canOrder === false ? t('home.live.foodClosed') : t('home.live.foodOpen');
}

function projectsHint({ pmUnreadCount, pmBoardCount }: HomeSnapshot, t: Translate): string {
  if (pmUnreadCount > 0) return t('home.live.projectsUnread', { n: pmUnreadCount });
  if (pmBoardCount > 0) return t('home.live.projectsBoards', { n: pmBoardCount });
  return t('home.projectsDesc');
}

function meetingHint(booking: RoomBooking | null, t: Translate): string {
  if (!booking) return t('home.live.utilMeetingQuiet');
  const { roomId, roomName } = booking;
  const room = (typeof roomId === 'object' && roomId?.name) || roomName;
  const time = startOf(booking);
  return room
    ? t('home.live.utilMeetingSoon', { time, room })
    : t('home.live.utilMeetingTime', { time });
}

const startOf = (booking: RoomBooking) => booking.slotStart?.trim() || '—';

const isPersian = (language: string) => language.startsWith('fa');

function dateTimeText(value: string | undefined, language: string): string {
  if (isPersian(language)) return formatDateTimeJalali(value);
  return englishText(value, { hour: '2-digit', minute: '2-digit' });
}

function dateText(value: string | undefined, language: string): string {
  return isPersian(language) ? formatDateJalali(value) : englishText(value);
}

function englishText(value: string | undefined, clock?: Intl.DateTimeFormatOptions): string {
  const instant = new Date(value ?? '');
  if (Number.isNaN(instant.getTime())) return '';
  return new Intl.DateTimeFormat('en-US', {
    timeZone: 'Asia/Tehran',
    month: 'short',
    day: 'numeric',
    ...clock,
  }).format(instant);
}
