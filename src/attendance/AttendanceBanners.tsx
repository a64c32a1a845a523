/*
 * Turns the attendance overview, the clock and the permission state into a stack of banners,
 * several of which can show together. The overview is narrowed in steps, first to someone expected
 * at the office and then to someone not on leave, and each banner depends on one of those steps.
 * Settings from the app-wide context choose the wording and fill in when the overview brings no
 * system settings. Being away also triggers a notice, from an effect and not from rendering.
 */
import { useEffect } from 'react';
import { formatDateTimeJalali } from '../core/dates';
import { useTranslation } from '../core/i18n';
import { SoftBanner } from '../core/SoftBanner';
import { colors } from '../core/theme';
import { useAppSettings } from './AppSettingsProvider';
import type { AttendanceOverview } from './attendanceOverview';
import { seemsAway } from './attendanceStatus';
import { getNextTrackingWindowResumeTehran } from './samplingInterval';
import { isInTrackingWindow } from './trackingContext';
import { maybeNotifySoftAwayOnce } from './trackingNotices';

interface AttendanceBannersProps {
  /**
   * While this is undefined, only the permission banner can show.
   */
  overview: AttendanceOverview | undefined;
  /**
   * Epoch milliseconds; the window banner builds its Date from it.
   */
  now: number;
  permissionDenied: boolean;
  onRequestPermission: () => void;
}

/** What the employee should know or do, the most urgent first. */
export function AttendanceBanners({
  overview,
  now,
  permissionDenied,
  onRequestPermission,
}: AttendanceBannersProps) {
  const { t } = useTranslation();
  const { hasNfcPhone } = useAppSettings();
  // A strict comparison with 0, so an overview that is still undefined does not claim that there
  // is no workplace.
  const noWorkPlace = overview?.allowedPlaces === 0;
  // Null on a mission or without a workplace, which rules out the leave, window and away banners
  // at once.
  const atOffice = overview && !overview.onMission && !noWorkPlace ? overview : null;
  const working = atOffice?.onLeave === false ? atOffice : null;
  const away = working !== null && seemsAway(working, now);
  // Depends on the boolean alone, so a moving clock does not run it again; it runs when away
  // changes. A failed notice is swallowed because the banner shows regardless.
  useEffect(() => {
    if (away) void maybeNotifySoftAwayOnce().catch(() => {});
  }, [away]);

  return (
    <>
      {atOffice?.onLeave && (
        <SoftBanner
          icon="leaf-outline"
          color={colors.systemTeal}
          text={t('attendance.trackingPausedWhileOnLeave')}
        />
      )}
      {working && <WindowBanner overview={working} now={now} />}
      {away && (
        <SoftBanner
          icon="walk-outline"
          color={colors.systemOrange}
          text={t(hasNfcPhone ? 'attendance.softAwayBannerNfc' : 'attendance.softAwayBannerQr')}
        />
      )}
      {permissionDenied && (
        <SoftBanner
          icon="location-outline"
          color={colors.systemOrange}
          text={`${t('common.locationPermissionDenied')} — ${t('attendance.permissionSub')}`}
          action={{ label: t('attendance.enableButton'), onPress: onRequestPermission }}
        />
      )}
      {noWorkPlace && (
        <SoftBanner
          icon="business-outline"
          color={colors.systemOrange}
          text={t('common.noWorkPlace')}
        />
      )}
    </>
  );
}

/** Tells when monitoring resumes while it rests. */
function WindowBanner({ overview, now }: { overview: AttendanceOverview; now: number }) {
  const { t } = useTranslation();
  const app = useAppSettings();
  const { settings, isHolidayToday } = overview;
  // An empty object counts as missing: {} falls through to the app's settings, and to {} again if
  // those are still null.
  const system =
    Object.keys(overview.systemSettings).length > 0
      ? overview.systemSettings
      : (app.systemSettings ?? {});
  const at = new Date(now);
  // Without settings there is no window to judge, so nothing is claimed. Inside the window
  // monitoring is not resting and the banner stays away.
  if (!settings || isInTrackingWindow(settings, system, { isHolidayToday }, at)) return null;
  const next = getNextTrackingWindowResumeTehran(settings, system, { isHolidayToday }, at);
  // If no resume time can be formatted, the generic text is used in place of one with a gap in it.
  const when = formatDateTimeJalali(next?.isoApprox);
  return (
    <SoftBanner
      icon="moon-outline"
      color={colors.systemIndigo}
      text={
        when ? t('attendance.trackingResumesAt', { when }) : t('attendance.trackingResumesGeneric')
      }
    />
  );
}
