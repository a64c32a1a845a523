/*
 * Draws the head of the mission card: title and number, two chips for status and type, then lines
 * for places, department, dates and hours. The lines are collected first as plain values, with a
 * falsy one wherever something does not apply, and are drawn in that order. Status wording and
 * colours both come from the status helpers, so they are derived from the same mission.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { SideBySide } from '../../../core/SideBySide';
import { ownWords } from '../../../core/ownWords';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { displayMissionDate, formatPlace } from '../display';
import { displayStatusKey, statusChipStyle } from '../status';

/** What, where and when. */
export function Summary({ mission }: { mission: MissionRecord }) {
  const { t, i18n } = useTranslation();
  const { department, missionNumber } = mission;
  // Only the exact value `hourly` counts; a missing or different type is labelled as daily and
  // gets no line for hours.
  const isHourly = mission.missionType === 'hourly';
  // A missing department and the hours of a daily mission leave a falsy entry, which is skipped
  // when drawing. A department without a translation is shown by its raw value. For an hourly
  // mission each missing hour becomes a dash, so a known start still shows beside an unknown end.
  const lines = [
    `${t('missionDetail.originLabel')}: ${ownWords(formatPlace(mission.originCity, mission.originProvince))}`,
    `${t('missionDetail.destinationLabel')}: ${ownWords(formatPlace(mission.city, mission.province))}`,
    department &&
      `${t('missionDetail.departmentLabel')}: ${i18n.tValue('missionCreate.departments.', department, department)}`,
    t('missionDetail.dateRangeInline', {
      start: displayMissionDate(mission.startDate),
      end: displayMissionDate(mission.endDate),
    }),
    isHourly &&
      `${t('missionDetail.missionHours')}: ${t('missionDetail.hourRange', {
        start: mission.workHoursStart || '—',
        end: mission.workHoursEnd || '—',
      })}`,
  ];
  const { color, backgroundColor } = statusChipStyle(mission);
  // The city stands in as the title when there is no subject. Each line's text is also its React
  // key, so no two lines may read the same; the labels in front keep origin and destination apart
  // even when the places are equal.
  return (
    <View style={styles.summary}>
      <SideBySide style={styles.heading}>
        <AppText numberOfLines={2} style={styles.title}>
          {ownWords(mission.subject || mission.city)}
        </AppText>
        {missionNumber ? (
          <AppText style={styles.number}>{fromLeft(`#${missionNumber}`)}</AppText>
        ) : null}
      </SideBySide>
      <Row style={styles.chips}>
        <AppText style={[styles.chip, { color, backgroundColor }]}>
          {t(displayStatusKey(mission))}
        </AppText>
        <AppText style={styles.chip}>
          {t(isHourly ? 'missionDetail.typeHourly' : 'missionDetail.typeDaily')}
        </AppText>
      </Row>
      <View>
        {lines.map((line) =>
          line ? (
            <AppText key={line} style={styles.line}>
              {line}
            </AppText>
          ) : null,
        )}
      </View>
    </View>
  );
}

/**
 * `chip` carries neutral colours, which the type chip keeps; the status chip lists its own colours
 * after it and so overrides them. `overflow: 'hidden'` is what makes iOS clip a text's background
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  summary: { gap: spacing.sm },
  heading: { alignItems: 'flex-start', gap: spacing.sm },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
  number: { ...typography.footnote, lineHeight: 28, color: colors.tertiaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  chip: {
    ...typography.caption1,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 14,
    fontWeight: '700',
    color: colors.secondaryLabel,
    backgroundColor: colors.fill,
  },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
