/*
 * Gathers laboratory records into rounds and gives each round one status, and supplies the start
 * of a new lab form. Records are grouped by their round id or, lacking one, by inspection and day.
 * Each round then takes its shared details from whichever of its records has them.
 */
import { todayGregorianTehran } from '../../core/dates';
import { i18n } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type { LabRecord, LabResult } from '../../gateway/endpoints/fisheryRecords';
import type { LAB_TYPES } from './options';
import { dayBucket, groupRounds, newRoundId } from './rounds';

/** What went out to the laboratories together. */
export interface LabRound {
  /** Stays the same for the same records, so that a route can hold it. */
  id: string;
  /**
   * Empty for records grouped without one; id still names such a round.
   */
  roundId: string;
  inspectionId: string;
  sentAt: string | undefined;
  sampleCode: string;
  farmVetPhone: string;
  boxCodePhoto: string;
  labs: LabRecord[];
  status: 'pass' | 'fail' | 'partial' | 'pending';
}

/**
 * Used both to place a record in a day and to time its round; || lets an empty text fall through
 * to the next date.
 */
const labTime = ({ sentAt, testedAt, createdAt }: LabRecord) => sentAt || testedAt || createdAt;

export function groupLabRounds(records: readonly LabRecord[] | null | undefined): LabRound[] {
  // Records without a round id share a round if inspection and day bucket agree; "x" stands in for
  // a missing inspection.
  const keyOf = (lab: LabRecord) =>
    lab.roundId || `legacy_${idOf(lab.inspectionId) || 'x'}_${dayBucket(labTime(lab))}`;
  return groupRounds(listOf(records), keyOf, labTime).map(({ id, items, time }) => {
    // Takes the first filled value, as a single record may lack it.
    const first = (field: 'sampleCode' | 'farmVetPhone' | 'boxCodePhoto') =>
      items.find((lab) => lab[field])?.[field] ?? '';
    return {
      id,
      roundId: items[0]?.roundId || '',
      inspectionId: items.map((lab) => idOf(lab.inspectionId)).find(Boolean) ?? '',
      sentAt: time,
      sampleCode: first('sampleCode'),
      farmVetPhone: first('farmVetPhone'),
      boxCodePhoto: first('boxCodePhoto'),
      labs: items,
      status: statusOf(items),
    };
  });
}

/** "Watch" neither passes nor fails. */
function statusOf(labs: readonly LabRecord[]): LabRound['status'] {
  if (labs.every(({ result }) => result === 'pass')) return 'pass';
  // Failure is tested before the mixed case, so pass with fail gives "fail" and not "partial".
  if (labs.some(({ result }) => result === 'fail')) return 'fail';
  // Reached without any failure: pass with watch is "partial", watch alone is "pending".
  return labs.some(({ result }) => result === 'pass') ? 'partial' : 'pending';
}

export const newLabRoundId = (): string => newRoundId('lr');

/** The label of a laboratory that we work with, or the name as it was written. */
export function labDisplayName({ labName, id }: Pick<LabRecord, 'labName' | 'id'>): string {
  const name = labName || id || '';
  // An empty name is returned at once, without looking up a text.
  return name && i18n.tValue('fisheries.labs.', name, name);
}

export interface InspectionLabForm {
  /** A day key. */
  testedAt: string;
  pondId: string;
  testType: (typeof LAB_TYPES)[number];
  result: LabResult;
  notes: string;
}

/**
 * The result starts as "pending", which neither passes nor fails a round.
 */
export const emptyInspectionLab = (): InspectionLabForm => ({
  testedAt: todayGregorianTehran(),
  pondId: '',
  testType: 'water_quality',
  result: 'pending',
  notes: '',
});
