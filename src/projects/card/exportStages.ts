import { readDecimal } from '../../core/numberInput';
import type { PmCardExport } from '../../gateway/endpoints/projectManagement';

type FieldKind = 'weight' | 'count' | 'result' | 'note' | 'day';
type FieldName = Exclude<keyof PmCardExport, 'requestedKg' | 'nextAssigneeId'>;
export type ExportField = readonly [FieldName, FieldKind];

interface ExportStage {
  stageKey: string;
  /** A value in one of these shows the fields in the other stages too. */
  shownBy: readonly FieldName[];
  fields: readonly ExportField[];
}

/** What is filled in at each stage of an export. */
export const EXPORT_STAGES: readonly ExportStage[] = [
  {
    stageKey: 'license_quota',
    shownBy: ['licenseQuotaKg'],
    fields: [['licenseQuotaKg', 'weight']],
  },
  {
    stageKey: 'lab_sample',
    shownBy: ['sampleCount'],
    fields: [
      ['sampleCount', 'count'],
      ['sampleWeightKg', 'weight'],
    ],
  },
  {
    stageKey: 'lab_result',
    shownBy: ['labResult'],
    fields: [
      ['labResult', 'result'],
      ['labNotes', 'note'],
    ],
  },
  {
    stageKey: 'checklists',
    shownBy: ['approvedWeightKg'],
    fields: [['approvedWeightKg', 'weight']],
  },
  {
    stageKey: 'logistics',
    shownBy: ['factoryExitAt', 'truckLoadingAt'],
    fields: [
      ['factoryExitAt', 'day'],
      ['truckLoadingAt', 'day'],
    ],
  },
  {
    stageKey: 'customs',
    shownBy: ['customsArrivalAt', 'customsExitAt'],
    fields: [
      ['customsArrivalAt', 'day'],
      ['customsExitAt', 'day'],
    ],
  },
];

const NUMBERS = EXPORT_STAGES.flatMap(({ fields }) => fields).flatMap(([name, kind]) =>
  kind === 'weight' || kind === 'count' ? [name] : [],
);

export const isNoNumber = (value: unknown): boolean =>
  Number.isNaN(readDecimal(String(value ?? '')));

/** False while a number is half typed, such as ".". */
export const isSendable = (block: PmCardExport): boolean =>
  !NUMBERS.some((name) => isNoNumber(block[name]));

/** The block as the gateway takes it: what is no number stays as it is held. */
export function sendable(block: PmCardExport, held: PmCardExport): PmCardExport {
  const wrong = NUMBERS.filter((name) => isNoNumber(block[name]));
  return { ...block, ...Object.fromEntries(wrong.map((name) => [name, held[name]])) };
}

/** What the user has changed; also what was tried before and may have arrived, if put back since. */
export const editsOf = (
  block: PmCardExport,
  held: PmCardExport,
  tried: PmCardExport = {},
): PmCardExport =>
  Object.fromEntries(
    Object.entries(block)
      .filter(([name, value]) => name in tried || value !== held[name as keyof PmCardExport])
      .map(([name, value]) => [name, isNumber(name) ? plainNumber(value) : value]),
  );

const isNumber = (name: string) => NUMBERS.some((one) => one === name);

/** The typed text, unless only people read a number in it: "12/5" or "1,200". */
const plainNumber = (value: unknown) => {
  const number = readDecimal(String(value ?? ''));
  return Number.isNaN(Number(value ?? '')) && !Number.isNaN(number) ? String(number) : value;
};

/** Whether the gateway's block says all of it: weights go out as texts and come back as numbers. */
export const hasEdits = (block: PmCardExport = {}, edits: PmCardExport): boolean =>
  Object.entries(edits).every(([name, value]) => {
    const [is, wanted] = [String(block[name as keyof PmCardExport] ?? ''), String(value ?? '')];
    return is === wanted || (is !== '' && readDecimal(is) === readDecimal(wanted));
  });
