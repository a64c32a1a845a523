import type { MissionDraft } from './draft';
import type { MissionChoices } from './useMissionChoices';
import type { ChangeDraft } from './useMissionDraft';

/** What each step of the form works on. */
export interface StepProps {
  draft: MissionDraft;
  change: ChangeDraft;
  choices: MissionChoices;
}
