import { api } from '../../gateway/api';
import type { MissionRequest } from '../../gateway/endpoints/missionRequests';
import { buildMissionRequest, emptyDraft } from './draft';
import { outgoingMission } from './outgoingMission';

test('a request whose answer was lost is filed once, with the last words', async () => {
  const request = buildMissionRequest({ ...emptyDraft([]), subject: 'Ponds', city: 'Rasht' });
  const filed: MissionRequest[] = [];
  jest.spyOn(api, 'createMission').mockImplementation(async (body) => {
    filed.push(body);
    throw new Error('lost');
  });
  const update = jest.spyOn(api, 'updateMission').mockResolvedValue({});
  jest
    .spyOn(api, 'getMissions')
    .mockRejectedValueOnce(new Error('offline'))
    .mockImplementation(async () => ({
      data: filed.map(({ missionType: _, ...body }) => ({
        ...body,
        ...{ _id: 'm1', creatorId: { _id: 'sara' }, status: 'SUBMITTED' },
      })),
    }));

  const send = outgoingMission('sara');
  await expect(send(request)).rejects.toThrow('lost');
  const changed = { ...request, subject: 'Ponds and nets' };
  await send(changed);
  expect(filed).toEqual([request]);
  expect(update.mock.calls).toEqual([['m1', changed]]);
});
