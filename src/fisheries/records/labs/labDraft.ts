import type { LabChanges, LabRecord } from '../../../gateway/endpoints/fisheryRecords';
import { numberText } from '../../domain/numbers';

export const labDraft = (lab: LabRecord): LabChanges => ({
  result: lab.result || 'pending',
  notes: lab.notes || '',
  resultPhoto: lab.resultPhoto || '',
  sampleCode: numberText(lab.sampleCode),
  farmVetPhone: numberText(lab.farmVetPhone),
  boxCodePhoto: lab.boxCodePhoto || '',
});

export const labChanges = (draft: LabChanges): LabChanges => ({
  ...draft,
  sampleCode: draft.sampleCode.trim(),
  farmVetPhone: draft.farmVetPhone.trim(),
});
