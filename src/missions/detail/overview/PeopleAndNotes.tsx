/*
 * Shows who is involved in a mission and what has been written about it. The people section is
 * always drawn, with dashes for unknown names, while the notes section disappears when it has no
 * text. A rejection for a missed deadline changes the notes: a fixed explanation replaces the
 * stored reason and a button offers to submit again.
 */
import { View } from 'react-native';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { colors, spacing } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { ccRecipientNames, nameOf } from '../display';
import { InfoRow, SectionBlock } from '../InfoRow';
import { isAutoRejected } from '../status';

export function PeopleSection({ mission }: { mission: MissionRecord }) {
  const { t } = useTranslation();
  const { creatorId, accountingApproverId } = mission;
  // An empty string means no recipient has a name to show, and the row is then left out.
  const copied = ccRecipientNames(mission);
  // The mission's own value wins, and the creator's is used only if the mission has none. The
  // creator may be a bare id, which has no such field, and `typeof null` is also `'object'`, hence
  // both the type test and the `?.`.
  const sheba =
    mission.sheba || (typeof creatorId === 'object' ? creatorId?.shebaMission : undefined);
  // Creator and manager keep their rows even when unknown. The accounting row needs an approver to
  // be set, but still shows a dash if that approver is only an id.
  return (
    <SectionBlock title={t('missionDetail.sectionPeople')}>
      <InfoRow half label={t('missionDetail.creatorLabel')} value={nameOf(creatorId)} />
      <InfoRow half label={t('missionDetail.managerLabel')} value={nameOf(mission.managerId)} />
      {copied ? <InfoRow half label={t('missionDetail.ccLabel')} value={copied} /> : null}
      {accountingApproverId ? (
        <InfoRow
          half
          label={t('missionDetail.accountingLabel')}
          value={nameOf(accountingApproverId)}
        />
      ) : null}
      {sheba ? <InfoRow label={t('missionDetail.shebaLabel')} value={sheba} /> : null}
    </SectionBlock>
  );
}

interface NotesSectionProps {
  mission: MissionRecord;
  onResubmit: () => void;
}

export function NotesSection({ mission, onResubmit }: NotesSectionProps) {
  const { t } = useTranslation();
  const { subject, reason, completionReport, status } = mission;
  // The reason is read only while the mission is rejected, so one left on a mission with another
  // status does not appear.
  const rejection = status === 'REJECTED' ? mission.rejectionReason : undefined;
  // Returning null here keeps the section's title from standing alone.
  if (!subject && !reason && !completionReport && !rejection) return null;
  // Decides two things together: which rejection text is shown and whether the resubmit button
  // appears.
  const missedDeadline = isAutoRejected(mission);
  return (
    <SectionBlock title={t('missionDetail.sectionDescription')}>
      {subject ? <InfoRow label={t('missionDetail.subjectLabel')} value={subject} /> : null}
      {reason ? <InfoRow label={t('missionDetail.reasonLabel')} value={reason} /> : null}
      {rejection ? (
        <InfoRow
          label={t('missionDetail.rejectionReasonLabel')}
          value={missedDeadline ? t('missionDetail.autoRejectedNotReviewed') : rejection}
          valueStyle={{ color: colors.systemRed }}
        />
      ) : null}
      {missedDeadline ? (
        <View style={{ width: '100%', paddingVertical: spacing.xs }}>
          <Button icon="refresh" label={t('missionDetail.resubmitButton')} onPress={onResubmit} />
        </View>
      ) : null}
      {completionReport ? (
        <InfoRow label={t('missionDetail.completionReportLabel')} value={completionReport} />
      ) : null}
    </SectionBlock>
  );
}
