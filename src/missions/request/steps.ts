import type { MissionChoices } from './useMissionChoices';
import type { MissionForm } from './useMissionDraft';

/** What each step of the form works on. */
export interface StepProps {
  form: MissionForm;
  choices: MissionChoices;
}
