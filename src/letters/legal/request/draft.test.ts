import { isFiledBy, lackingStep, newLegalRequest, voiceBriefOf, type LegalDraft } from './draft';

const DRAFT: LegalDraft = {
  title: ' Feed ',
  contractType: 'purchase',
  briefText: ' soon ',
  subjectGoal: 'feed for trout ',
  partiesCapacity: 'two farms',
  financialTerms: 'in cash',
  executionDelivery: 'at the farm',
};

test.each([
  [{}, undefined],
  [{ title: ' ', executionDelivery: '' }, 0],
  [{ executionDelivery: 'no' }, 3],
  [{ executionDelivery: undefined, partiesCapacity: ' ' }, 1],
])('with %j the step to mend is %j', (change, expected) => {
  expect(lackingStep({ ...DRAFT, ...change })).toBe(expected);
});

test('a request holds the touched answers as typed, and empty texts for no recording', () => {
  const { intake, ...rest } = newLegalRequest({ ...DRAFT, guaranteesRisks: '' });
  expect(intake).toEqual({
    subjectGoal: 'feed for trout ',
    partiesCapacity: 'two farms',
    financialTerms: 'in cash',
    executionDelivery: 'at the farm',
    guaranteesRisks: '',
  });
  expect(rest).toEqual({
    title: 'Feed',
    contractType: 'purchase',
    briefText: 'soon',
    briefAudioData: '',
    briefAudioFormat: '',
  });
});

test("a colleague's request of the same name is not one's own", () => {
  const request = newLegalRequest(DRAFT);
  const kept = { _id: 'a', title: 'Feed', contractType: 'purchase', requesterId: 7 } as const;
  expect(isFiledBy({ id: '7' })(kept, request)).toBe(true);
  expect(isFiledBy({ id: '8' })(kept, request)).toBe(false);
});

test.each([
  [{ base64: 'QQ==' }, 'data:audio/m4a;base64,QQ=='],
  [{ audioBase64: 'QQ==', mime: 'audio/mp4' }, 'data:audio/mp4;base64,QQ=='],
  [{ base64: 'data:audio/webm;base64,QQ==', format: 'm4a' }, 'data:audio/webm;base64,QQ=='],
  [{ base64: '', format: 'm4a' }, undefined],
  [undefined, undefined],
])('the recording %j plays as %s', (recording, address) => {
  expect(voiceBriefOf(recording)?.audioBase64).toBe(address);
});
