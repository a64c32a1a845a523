/*
 * Builds the text of a mission order by listing its lines in reading order and joining those that
 * apply. Optional lines evaluate to `false` when they have nothing to say and are filtered out at
 * the end. The days and the total come from the shared estimate, and places and dates from the
 * display helpers, so gaps show as a dash.
 */
import { formatNumber } from '../../core/amounts';
import { i18n, type Translate } from '../../core/i18n';
import type { MissionPersonRef, MissionRecord } from '../../gateway/endpoints/missions';
import { computeMissionEstimateBreakdown } from '../estimate';
import { displayMissionDate, formatPlace } from './display';
import { statusLabelKey } from './status';

/** A mission as plain text, for those who may not print it. Its own labels are Persian always. */
export function getMissionOrderText(mission: MissionRecord | undefined, t: Translate): string {
  if (!mission) return '';
  const { intercityTransportType: transport = '', rateSnapshot: rates } = mission;
  // A missing rate counts as 0, and at 0 the urban transport line is left out.
  const urbanTransport = rates?.urbanTransportDaily ?? 0;
  // Empty when the approver is a bare id or has neither name nor email; the line is then dropped,
  // whereas creator and manager keep theirs with a dash.
  const approver = writtenName(mission.accountingApproverId);
  const { days, total } = computeMissionEstimateBreakdown(mission);
  const start = displayMissionDate(mission.startDate);
  const end = displayMissionDate(mission.endDate);
  // The empty strings are wanted blank lines, one under the title and one before the estimate.
  const lines = [
    t('missionDetail.orderTitle'),
    '',
    `وضعیت: ${t(statusLabelKey(mission))}`,
    `${t('missionDetail.originLabel')}: ${formatPlace(mission.originCity, mission.originProvince)}`,
    `${t('missionDetail.destinationLabel')}: ${formatPlace(mission.city, mission.province)}`,
    `بازه: ${start} تا ${end}`,
    `اسکان: ${accommodationOf(mission, t)}`,
    transport !== '' &&
      `حمل‌ونقل مأموریت: ${i18n.tValue('missionCreate.transportOptions.', transport, transport)}`,
    urbanTransport > 0 && `حمل‌ونقل شهری روزانه: ${toman(urbanTransport)}`,
    `ایجادکننده: ${writtenName(mission.creatorId) || '—'}`,
    `مدیر مستقیم: ${writtenName(mission.managerId) || '—'}`,
    approver !== '' && `مسئول حسابداری: ${approver}`,
    ...(rates
      ? [
          '',
          `تعداد روز: ${days}`,
          `ریت روزانه (کامل): ${toman(rates.totalDaily ?? 0)}`,
          `جمع برآورد: ${toman(total)}`,
        ]
      : []),
  ];
  // Testing the type instead of truthiness drops the `false` entries but keeps the blank lines.
  // Each line gets its own line break, so the text ends with one too.
  return lines
    .filter((line) => typeof line === 'string')
    .map((line) => `${line}\n`)
    .join('');
}

const toman = (amount: number) => `${formatNumber(amount)} تومان`;

/** An order names people, never their ids. */
const writtenName = (person: MissionPersonRef | undefined): string =>
  (typeof person === 'object' && (person?.name || person?.email)) || '';

function accommodationOf({ hasAccommodation, accommodation }: MissionRecord, t: Translate): string {
  // The free text is used only while the yes-or-no answer is null or undefined; once there is an
  // answer, `false` included, the text is ignored.
  if (hasAccommodation == null) return accommodation || '—';
  return t(hasAccommodation ? 'missionDetail.accommodationYes' : 'missionDetail.accommodationNo');
}
