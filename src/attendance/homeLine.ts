import { formatShortDateTime } from '../core/dates';
import { AppEvent } from '../core/events';
import type { HomeLine, HomeMoment, HomeRead, Known } from '../core/homeLine';
import { joinFacts } from '../core/joinFacts';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { LocationLog } from '../gateway/endpoints/tracking';
import { activeLeave } from '../leave/homeLine';
import { activeMission } from '../missions/homeLine';
import { isRecentlyOutside, presenceMinutesToday } from './attendanceStatus';
import { allowedWorkPlaceIds } from './settings';
import { parseTodayChecksPayload, workPlaceIdOf, type ParsedTodayChecks } from './todayChecks';

export const todayChecks: HomeRead<ParsedTodayChecks> = {
  load: async () => parseTodayChecksPayload((await api.getMyTodayChecks()).data),
  // A mission or a leave that begins or ends may bring a punch of its own.
  events: [AppEvent.MISSION, AppEvent.LEAVE],
};

export const latestSample: HomeRead<LocationLog | null> = {
  load: async () => (await api.getMyLatestLocationLog()).data ?? null,
};

export const allowedPlaces: HomeRead<string[]> = {
  load: async () => allowedWorkPlaceIds((await api.getMySettings()).data),
};

export const attendanceLine: HomeLine = {
  tile: 'Attendance',
  reads: [todayChecks, activeMission, activeLeave, allowedPlaces, latestSample],
  text: (known, moment) => statusOf(known, moment)?.text,
  color: (known, moment) => statusOf(known, moment)?.color ?? colors.systemOrange,
};

interface Status {
  text: string;
  color: string;
}

const MINUTE_MS = 60_000;

function statusOf(known: Known, moment: HomeMoment): Status | undefined {
  const { t, language } = moment;
  const mission = known(activeMission);
  if (mission) {
    const { city } = mission;
    return {
      text: city
        ? t('home.live.attendanceMissionCity', { city })
        : t('home.live.attendanceMission'),
      color: colors.systemBlue,
    };
  }
  const leave = known(activeLeave);
  if (leave) {
    const end = formatShortDateTime(leave.to, language);
    return {
      text: end ? t('home.live.attendanceOnLeaveUntil', { end }) : t('home.live.attendanceOnLeave'),
      color: colors.systemIndigo,
    };
  }
  const today = known(todayChecks);
  if (!today) return undefined;
  const [latest] = today.checks;
  if (!latest) return { text: t('home.live.attendanceNoPulse'), color: colors.systemGreen };
  if (latest.type === 'enter') return presentStatus(latest, today, known, moment);
  if (latest.type !== 'exit') return { text: '', color: colors.systemGreen };
  const work = workedText(today, moment);
  return {
    text: work ? t('home.live.attendanceOutside', { work }) : t('home.live.attendanceOutsideShort'),
    color: colors.systemOrange,
  };
}

function presentStatus(
  enter: AttendanceCheck,
  today: ParsedTodayChecks,
  known: Known,
  moment: HomeMoment,
): Status {
  const { t, now } = moment;
  if (known(allowedPlaces)?.includes(workPlaceIdOf(enter)) === false) {
    return { text: t('common.noWorkPlace'), color: colors.systemOrange };
  }
  if (isRecentlyOutside(known(latestSample), now)) {
    return { text: t('home.live.enterButRecentOutside'), color: colors.systemOrange };
  }
  const workPlace = typeof enter.workPlaceId === 'object' ? enter.workPlaceId : null;
  const place = workPlace?.name || workPlace?.code;
  const parts = [
    place ? t('home.live.atNamedPlace', { place }) : t('home.live.atWork'),
    stayText(enter, moment),
    workedText(today, moment),
  ];
  return { text: joinFacts(...parts), color: colors.systemGreen };
}

function stayText({ timestamp }: AttendanceCheck, { t, now }: HomeMoment): string {
  const minutes = Math.floor((now - Date.parse(timestamp ?? '')) / MINUTE_MS);
  if (minutes >= 60) {
    return t('home.live.stayHm', { h: Math.floor(minutes / 60), m: minutes % 60 });
  }
  return minutes >= 1 ? t('home.live.stayMinutes', { count: minutes }) : t('home.live.justArrived');
}

function workedText(today: ParsedTodayChecks, { t, now }: HomeMoment): string {
  const minutes = Math.floor(presenceMinutesToday(today, now));
  if (minutes < 1) return '';
  return t('home.live.workedTodayShort', { h: Math.floor(minutes / 60), m: minutes % 60 });
}
