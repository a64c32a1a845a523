import { i18n } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { unbroken } from '../../../core/twoScripts';
import type { LabRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { LabRound } from '../../domain/labs';
import { statusColor } from '../../kit/statusColor';

type Marks = Pick<LabRecord, 'sampleCode' | 'farmVetPhone'>;

export const sampleCodeText = ({ sampleCode }: Marks): string =>
  sampleCode ? `${i18n.t('fisheries.labRound.sampleCode')}: ${ownWords(unbroken(sampleCode))}` : '';

export const vetPhoneText = ({ farmVetPhone }: Marks): string =>
  farmVetPhone ? `${i18n.t('fisheries.labRound.farmVetPhone')}: ${ownWords(farmVetPhone)}` : '';

/** Which sample it was, and whom to ask about it. */
export const sampleText = (record: Marks): string =>
  joinFacts(sampleCodeText(record), vetPhoneText(record));

export const roundPill = ({ status }: LabRound) => ({
  label: i18n.t(`fisheries.labRound.status.${status}`),
  color: statusColor(status),
});

export function resultPill(lab: LabRecord) {
  const result = lab.result || 'pending';
  return {
    label: i18n.tValue('fisheries.labOutcome.', result, result),
    color: statusColor(result),
  };
}
