import type { LabChanges, LabRecord } from '../../../gateway/endpoints/fisheryRecords';

export const labDraft = (lab: LabRecord): LabChanges => ({
  result: lab.result || 'pending',
  notes: lab.notes || '',
  resultPhoto: lab.resultPhoto || '',
  sampleCode: lab.sampleCode || '',
  farmVetPhone: lab.farmVetPhone || '',
  boxCodePhoto: lab.boxCodePhoto || '',
});

export const labChanges = (draft: LabChanges): LabChanges => ({
  ...draft,
  sampleCode: draft.sampleCode.trim(),
  farmVetPhone: draft.farmVetPhone.trim(),
});
