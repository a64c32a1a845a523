/*
 * Shows today's attendance status and the ways to punch, to check and to report a problem. One
 * hook supplies the overview, its loading state and a shared clock, and the screen passes these
 * down so that the status, the minutes and the banners agree on the same moment. Whether punching
 * is offered is decided once here and governs both the punch cards and the problem report among
 * the helper tools. The cards below read the app settings themselves to choose between the NFC and
 * the QR wording.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../core/AppText';
import { FSection } from '../core/cards';
import { formatTimeTehranShort } from '../core/dates';
import { useNavigationDirection } from '../core/direction';
import { useTranslation, type TextKey } from '../core/i18n';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { ScreenScrollLayout } from '../core/ScreenScrollLayout';
import { SoftBanner } from '../core/SoftBanner';
import { SideBySide } from '../core/SideBySide';
import { colors, spacing, tint, tinted, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import { RefreshControl } from '../platform/RefreshControl';
import { useAppSettings } from './AppSettingsProvider';
import { AttendanceBanners } from './AttendanceBanners';
import { overviewProblem, type AttendanceOverview } from './attendanceOverview';
import {
  attendanceStatusOf,
  lastCheckOf,
  presenceMinutesOf,
  type AttendanceStatus,
} from './attendanceStatus';
import { HelperTools } from './HelperTools';
import { armNfcTagProgram } from './nfcPunch';
import { PunchNews } from './PunchNews';
import { CardPair, PathCard } from '../core/PathCard';
import { formatPresenceDurationText } from './presence';
import { isTracking } from './trackingController';
import { useLocationPermission } from './useLocationPermission';
import { useAttendanceOverview } from './useAttendanceOverview';

/** What am I, since when, and how do I punch. */
export function AttendanceScreen() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const { bottom } = useSafeAreaInsets();
  const { userSettings } = useAppSettings();
  // Pulling down, the retry button and the monitoring card all go through refresh, while reload
  // and recheck are only handed on to the helper tools. Every part that depends on time must use
  // this now, or two cards could disagree.
  const { overview, error, loading, refreshing, refresh, reload, recheck, now } =
    useAttendanceOverview();
  const permission = useLocationPermission();
  // Read during rendering and not subscribed to, so a change in tracking shows with the next
  // render. A denied permission overrides it.
  const tracked = !permission.denied && isTracking();

  // Punching is withheld only for a known reason: loading, a mission, leave or exactly zero
  // workplaces. When loading has ended without an overview, each optional field is undefined and
  // the result is true, so a failed request does not take the punch cards away. Comparing with 0
  // matters here, as a plain truthiness test on allowedPlaces would hide them in that case.
  const mayPunch =
    !loading && !overview?.onMission && !overview?.onLeave && overview?.allowedPlaces !== 0;
  // Null without an overview. The card tests for truthiness, so 0 minutes shows the same dash as
  // null, and 1 is the first value that gets formatted.
  const minutes = overview ? presenceMinutesOf(overview, now) : null;
  // Takes the overview as well as the error, so the message can depend on whether there is still
  // something to show.
  const problem = overviewProblem(error, overview, t);
  // The source is chosen as a whole and not field by field: if the employee's own settings are
  // loaded but lack an end time, the overview's is not borrowed. The row further down needs both
  // ends, so a lone start time shows nothing.
  const { workingHoursStart, workingHoursEnd } = userSettings ?? overview?.settings ?? {};

  return (
    <ScreenScrollLayout
      lead={{ title: t('nav.attendance'), subtitle: t('attendance.headerSubtitle') }}
      contentContainerStyle={[styles.content, { paddingBottom: spacing.lg + bottom }]}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={() => void refresh()}
          tintColor={colors.systemGreen}
        />
      }
    >
      {problem ? (
        <View style={styles.problem}>
          <SoftBanner
            icon="warning-outline"
            color={colors.systemRed}
            text={problem}
            action={{ label: t('common.retry'), onPress: () => void refresh() }}
          />
        </View>
      ) : null}
      <StatusCard status={attendanceStatusOf(overview, { loading, now })} overview={overview} />
      <PunchNews />
      {mayPunch && <PunchPaths />}
      <AttendanceBanners
        overview={overview}
        now={now}
        permissionDenied={permission.denied}
        onRequestPermission={() => void permission.allow()}
      />
      <CardPair>
        <PathCard
          half
          icon="hourglass-outline"
          title={t('attendance.durationToday')}
          value={minutes ? formatPresenceDurationText(minutes) : '—'}
          color={colors.systemTeal}
        />
        <PathCard
          half
          icon="business-outline"
          title={t('attendance.allowedPlaces')}
          value={String(overview?.allowedPlaces ?? '—')}
          color={colors.systemIndigo}
        />
      </CardPair>
      {workingHoursStart && workingHoursEnd ? (
        <WorkingHours text={`${workingHoursStart} – ${workingHoursEnd}`} />
      ) : null}

      <FSection compact title={t('attendance.pathsTitle')} style={styles.section} />
      <CardPair>
        <PathCard
          half
          icon="calendar-outline"
          title={t('attendance.todayReportTitle')}
          hint={t('attendance.todayReportHint')}
          value={overview ? String(overview.checks.length) : '—'}
          onPress={() => navigation.navigate('AttendanceToday')}
        />
        <PathCard
          half
          icon="navigate-outline"
          title={t('attendance.autoStatusTitle')}
          hint={t(monitoringHint(permission.denied, tracked))}
          color={permission.denied ? colors.systemOrange : colors.systemGreen}
          onPress={() => void (permission.denied ? permission.allow() : refresh())}
        />
      </CardPair>

      <FSection compact title={t('attendance.advancedSectionTitle')} style={styles.section} />
      <HelperTools reload={reload} recheck={recheck} mayReport={mayPunch} />
    </ScreenScrollLayout>
  );
}

/**
 * The denied permission is tested first because it is what the employee can act on; the same card
 * then asks for the permission when pressed, and refreshes otherwise. The returned key is
 * translated by the caller.
 */
function monitoringHint(denied: boolean, tracked: boolean): TextKey {
  if (denied) return 'attendance.permissionCheckNeeded';
  return tracked ? 'common.autoCheckActive' : 'attendance.monitoringRests';
}

interface StatusCardProps {
  status: AttendanceStatus;
  /**
   * Undefined leaves the label and the status text in place and drops only the note beneath them.
   */
  overview: AttendanceOverview | undefined;
}

/**
 * The card is a single accessible element, so a screen reader reads its texts together, and the
 * polite live region announces a new status without interrupting. Colour, icon and text arrive as
 * one status object and therefore change together; the row follows the reading direction.
 */
function StatusCard({ status: { text, color, icon }, overview }: StatusCardProps) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  const { hasNfcPhone } = useAppSettings();
  const lastCheck = lastCheckOf(overview);
  // The latest check wins over the hint on how to punch. Its time falls back to a dash if the
  // timestamp gives no text, so the sentence never ends in an empty gap. The note is worked out
  // even without an overview but is not rendered then.
  const note = lastCheck
    ? t('attendance.lastCheck', { time: formatTimeTehranShort(lastCheck.timestamp) || '—' })
    : t(hasNfcPhone ? 'attendance.autoLocationNote' : 'attendance.punchPrimaryQrBody');
  return (
    <View
      accessible
      aria-live="polite"
      style={[styles.status, { flexDirection: rowDirection }, tinted(color)]}
    >
      <View style={[styles.statusIcon, { backgroundColor: tint(color) }]}>
        <Icon name={icon} size={32} color={color} />
      </View>
      <View style={styles.statusTexts}>
        <AppText style={styles.statusLabel}>{t('attendance.todayStatusTitle')}</AppText>
        <AppText style={[styles.statusValue, { color }]}>{t(text)}</AppText>
        {overview && <AppText style={styles.statusNote}>{note}</AppText>}
      </View>
    </View>
  );
}

/**
 * Rendered only while punching is allowed, so it makes no check of its own. With NFC the primary
 * card has no onPress, since it only explains how to punch; the two cards below it do the work of
 * arming a tag program and opening the company Wi-Fi screen. Without NFC the primary card is
 * itself the button and leads to the scanner.
 */
function PunchPaths() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const { hasNfcPhone } = useAppSettings();
  return (
    <>
      <FSection compact title={t('attendance.todayEnterExitSection')} style={styles.section} />
      {hasNfcPhone ? (
        <>
          <PathCard
            primary
            icon="phone-portrait-outline"
            title={t('attendance.punchPrimaryNfcTitle')}
            hint={t('attendance.punchPrimaryNfcBody')}
          />
          <PathCard
            icon="pricetag-outline"
            title={t('attendance.nfcProgramButton')}
            hint={t('attendance.nfcProgramHint')}
            onPress={() => void armNfcTagProgram()}
          />
          <PathCard
            icon="wifi"
            title={t('companyWifi.attendanceCardTitle')}
            hint={t('companyWifi.attendanceCardHint')}
            onPress={() => navigation.navigate('CompanyWifi')}
          />
        </>
      ) : (
        <PathCard
          primary
          icon="qr-code-outline"
          title={t('attendance.punchPrimaryQrTitle')}
          hint={t('attendance.punchPrimaryQrBody')}
          onPress={() => navigation.navigate('QrAttendance')}
        />
      )}
    </>
  );
}

/**
 * Grouped as one accessible element, so the label and the hours are read together. The caller has
 * already joined both ends into one text.
 */
function WorkingHours({ text }: { text: string }) {
  const { t } = useTranslation();
  return (
    <SideBySide accessible style={styles.hours}>
      <AppText style={styles.hoursLabel}>{t('common.workHoursLabel')}</AppText>
      <AppText style={styles.hoursValue}>{text}</AppText>
    </SideBySide>
  );
}

/**
 * The content's gap of 10 lies between all neighbours, and a section title adds its own top margin
 * of 12 to that, giving 22 above it. Its bottom margin is set to 0 so that only the gap separates
 * it from its cards.
 */
const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: spacing.screenPadding },
  problem: { marginTop: 14 },
  section: { marginTop: 12, marginBottom: 0 },
  status: {
    alignItems: 'center',
    gap: spacing.md,
    marginTop: 14,
    padding: 18,
    borderRadius: 24,
    borderWidth: 1,
  },
  statusIcon: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  statusTexts: { flex: 1 },
  statusLabel: { ...typography.footnote, color: colors.secondaryLabel },
  statusValue: { ...typography.title2, fontWeight: '800' },
  statusNote: { ...typography.subhead },
  hours: {
    justifyContent: 'space-between',
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: 14,
  },
  hoursLabel: { ...typography.subhead, color: colors.secondaryLabel },
  hoursValue: { ...typography.subhead, fontWeight: '700' },
});
