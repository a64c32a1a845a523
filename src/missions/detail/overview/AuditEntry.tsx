/*
 * Shows one entry of a mission's action log: who acted, when, the change of status and, if there
 * is one, the note. Missing people, times and statuses become a dash, so those rows keep their
 * place in each entry. It is memoized, so an entry whose object stays the same is not drawn again
 * when the list around it renders.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing } from '../../../core/theme';
import type { MissionAuditEntry, MissionStatus } from '../../../gateway/endpoints/missions';
import { formatMissionDateTime, nameOf } from '../display';
import { InfoRow } from '../InfoRow';
import { STATUS_LABELS } from '../status';

/** Who did what to a mission, and when. */
export const AuditEntry = memo(function AuditEntry({ entry }: { entry: MissionAuditEntry }) {
  const { t, i18n } = useTranslation();
  // The arrow follows the reading direction, so it points from the previous status to the new one
  // in both layouts.
  const arrow = i18n.dir() === 'rtl' ? '←' : '→';
  // An entry may lack either status; that side of the arrow then shows a dash.
  const labelOf = (status: MissionStatus | null | undefined) => {
    if (!status) return '—';
    // A status missing from the label table is shown raw, since there is no key to translate.
    return status in STATUS_LABELS ? t(STATUS_LABELS[status]) : status;
  };
  return (
    <Row style={styles.entry}>
      <InfoRow half label={t('missionDetail.actionByUser')} value={nameOf(entry.userId)} />
      <InfoRow
        half
        label={t('missionDetail.actionAt')}
        value={formatMissionDateTime(entry.createdAt)}
      />
      <InfoRow
        label={t('missionDetail.fromToStatus')}
        value={`${labelOf(entry.previousStatus)} ${arrow} ${labelOf(entry.newStatus)}`}
      />
      {entry.note ? (
        <InfoRow label={t('missionDetail.actionNote')} value={String(entry.note)} />
      ) : null}
    </Row>
  );
});

const styles = StyleSheet.create({
  entry: {
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
});
