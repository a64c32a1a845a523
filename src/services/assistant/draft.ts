import type {
  DataRecord,
  DraftConfirmation,
  DraftRecord,
} from '../../gateway/endpoints/dataAssistant';

/** A record that the assistant has drafted and the user has yet to confirm. */
export interface Draft {
  id?: string;
  confirmation: DraftConfirmation;
}

export function draftOf(record: DraftRecord | null | undefined): Draft | undefined {
  if (record?.type !== 'confirmation') return undefined;
  return { id: record.draftId, confirmation: record.confirmation ?? confirmationFrom(record) };
}

function confirmationFrom({ afterData, extractedData, beforeData }: DraftRecord) {
  const after = afterData ?? extractedData;
  return {
    action: afterData ? 'update' : 'create',
    fields: after ?? {},
    before: beforeData,
    after,
  };
}

interface FieldChange {
  name: string;
  value: string;
  /** Only where it changes. */
  before?: string;
}

/** What would be written, by field; names that begin with "_" are the gateway's own. */
export function changesOf({ action, fields, before, after }: DraftConfirmation): FieldChange[] {
  return Object.entries(fields ?? after ?? {})
    .filter(([name]) => !name.startsWith('_'))
    .map(([name, now]) => {
      const value = valueText(now);
      const former = action === 'update' ? formerText(before, name) : undefined;
      return { name, value, before: former === value ? undefined : former };
    });
}

function formerText(before: DataRecord | undefined, name: string): string | undefined {
  // A field may be called "constructor".
  const value = before && Object.hasOwn(before, name) ? before[name] : undefined;
  return isAbsent(value) ? undefined : valueText(value);
}

export const isAbsent = (value: unknown): boolean => value == null || value === '';

/** The value as it will be written, and a dash for none. */
export function valueText(value: unknown): string {
  if (isAbsent(value)) return '—';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}
