import type { Problems } from '../../../core/useDraft';
import type { SessionUser } from '../../../gateway/endpoints/authentication';
import type { ContractType, LegalRequest, NewLegalRequest } from '../../../gateway/endpoints/legal';
import type { VoiceRecording } from '../../../platform/nativeModuleTypes';
import {
  groupHasMissingRequired,
  LEGAL_INTAKE_FIELDS,
  LEGAL_INTAKE_GROUPS,
  missingRequiredIntakeKeys,
  type IntakeAnswers,
} from '../intake';
import { isRequester } from '../roles';

/** The title, a step for each group of questions, and the brief. */
export const STEP_COUNT = LEGAL_INTAKE_GROUPS.length + 2;
export const BRIEF_STEP = STEP_COUNT - 1;

export interface VoiceBrief {
  /** A data URL. */
  audioBase64: string;
  format: string;
}

/** The answers stand in it by their questions, from the first letter on. */
export interface LegalDraft extends IntakeAnswers {
  title: string;
  contractType: ContractType;
  briefText: string;
  voice?: VoiceBrief;
}

export const EMPTY_DRAFT: LegalDraft = { title: '', contractType: 'other', briefText: '' };

export function problemsOf(draft: LegalDraft): Problems<LegalDraft> {
  const unanswered = missingRequiredIntakeKeys(draft).map((key) => [
    key,
    'legal.create.answerRequired',
  ]);
  return { title: !draft.title.trim() && 'legal.create.titleRequired', ...fromEntries(unanswered) };
}
const fromEntries = (entries: string[][]): Problems<LegalDraft> => Object.fromEntries(entries);

/** The fields of a step that may be wrong. */
export const fieldsOfStep = (step: number): (keyof LegalDraft)[] =>
  step === 0 ? ['title'] : (LEGAL_INTAKE_GROUPS[step - 1]?.questions.map(({ key }) => key) ?? []);

/** The first step that can't be sent as it is. */
export function lackingStep(draft: LegalDraft): number | undefined {
  if (!draft.title.trim()) return 0;
  const group = LEGAL_INTAKE_GROUPS.findIndex((one) => groupHasMissingRequired(one, draft));
  return group < 0 ? undefined : group + 1;
}

export function newLegalRequest(draft: LegalDraft): NewLegalRequest {
  const answers = LEGAL_INTAKE_FIELDS.flatMap(({ key }) => {
    const answer = draft[key];
    return answer === undefined ? [] : [[key, answer] as const];
  });
  return {
    title: draft.title.trim(),
    contractType: draft.contractType,
    intake: Object.fromEntries(answers),
    briefText: draft.briefText.trim(),
    briefAudioData: draft.voice?.audioBase64 ?? '',
    briefAudioFormat: draft.voice?.format ?? '',
  };
}

/** The legal team's list also holds what colleagues ask for. */
export const isFiledBy =
  (user: SessionUser | null) =>
  (kept: LegalRequest, { title, contractType }: NewLegalRequest): boolean =>
    isRequester(user, kept) && kept.title === title && kept.contractType === contractType;

/** Undefined when nothing was recorded. Recorders name the format "m4a" or "audio/mp4". */
export function voiceBriefOf(recording: VoiceRecording | undefined): VoiceBrief | undefined {
  const audio = recording?.base64 || recording?.audioBase64;
  if (!audio) return undefined;
  const format = recording.format || recording.mime || 'm4a';
  const audioBase64 = audio.startsWith('data:')
    ? audio
    : `data:audio/${format.replace(/^audio\//, '')};base64,${audio}`;
  return { audioBase64, format };
}
