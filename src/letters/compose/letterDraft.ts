import type { TextKey } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import type { Problems } from '../../core/useDraft';
import type {
  LetterPayload,
  LetterRecord,
  LetterReferenceItem,
} from '../../gateway/endpoints/correspondence';
import { buildRecipientsPayload, splitRecipients, type Recipients } from '../letter';

export interface LetterDraft extends Recipients {
  urgency: string;
  hasAttachment: boolean;
  /** The only source of a subject; empty for none. */
  subjectTemplateId: string;
  reference: LetterReferenceItem | undefined;
  body: string;
}

export const URGENCY_OPTIONS: readonly { value: string; label: TextKey }[] = [
  { value: 'normal', label: 'correspondence.urgency.normal' },
  { value: 'urgent', label: 'correspondence.urgency.urgent' },
  { value: 'very_urgent', label: 'correspondence.urgency.veryUrgent' },
];

/** The gateway sends a record, or its id alone. */
const referenceOf = (letter: LetterRecord['referencedLetterId']) =>
  typeof letter === 'object' ? (letter ?? undefined) : { _id: idOf(letter) };

export function draftOf(letter: Partial<LetterRecord>): LetterDraft {
  const reference = referenceOf(letter.referencedLetterId);
  return {
    urgency: letter.urgency || 'normal',
    hasAttachment: Boolean(letter.hasAttachment),
    subjectTemplateId: idOf(letter.subjectTemplateId),
    ...splitRecipients(letter),
    reference: reference?._id ? reference : undefined,
    body: letter.body ?? '',
  };
}

/** The people whom a reply goes to are the gateway's choice. */
export const problemsOf =
  (isReply: boolean) =>
  ({ to, body }: LetterDraft): Problems<LetterDraft> => ({
    to: !isReply && to.length === 0 && 'correspondence.recipientRequired',
    body: !body.trim() && 'correspondence.bodyRequired',
  });

export function payloadOf(draft: LetterDraft, isReply: boolean): LetterPayload {
  const { body, hasAttachment, reference, subjectTemplateId, urgency } = draft;
  return {
    body: body.trim(),
    recipients: buildRecipientsPayload(draft),
    hasAttachment,
    referencedLetterId: reference?._id ?? null,
    ...(isReply ? {} : { subjectTemplateId, urgency }),
  };
}

/** Whether the gateway holds a letter as it was sent. */
export function keepsLetter(record: Partial<LetterRecord>, letter: LetterPayload): boolean {
  const kept: Record<string, unknown> = { ...payloadOf(draftOf(record), false) };
  return Object.entries(letter).every(
    ([field, value]) => JSON.stringify(kept[field]) === JSON.stringify(value),
  );
}
