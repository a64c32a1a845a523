import { act, renderHook } from '@testing-library/react';
import { api } from '../../../gateway/api';
import { beginSession } from '../../../gateway/currentSession';
import { useLabChanges } from './useLabChanges';

jest.mock('../../../gateway/api', () => ({ api: { uploadFisheriesLabFile: jest.fn() } }));

test('a sign-out keeps the rest of the files from going out as the next employee’s', async () => {
  const upload = jest.mocked(api.uploadFisheriesLabFile);
  upload.mockImplementationOnce(async () => {
    beginSession();
    return { success: true };
  });
  const place = { folder: 'reports', listing: { reload: jest.fn() }, leaveSearch: jest.fn() };
  const { result } = renderHook(() =>
    useLabChanges(place as unknown as Parameters<typeof useLabChanges>[0], jest.fn()),
  );
  const files = ['a', 'b'].map((name) => ({ name, dataUrl: 'data:,' }));
  await act(() => result.current.uploadChosen(JSON.stringify({ files })));
  expect(upload).toHaveBeenCalledTimes(1);
});
