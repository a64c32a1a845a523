import { act, renderHook } from '@testing-library/react';
import { api } from '../../../gateway/api';
import { beginSession } from '../../../gateway/currentSession';
import { cacheFileUri, writeText } from '../../../platform/files';
import { useLabChanges } from './useLabChanges';

jest.mock('../../../gateway/api', () => ({
  api: {
    uploadFisheriesLabFile: jest.fn(),
    copyFisheriesLabPath: jest.fn(),
    listFisheriesLabFiles: jest.fn(),
  },
}));

beforeEach(() => {
  jest.mocked(api.listFisheriesLabFiles).mockResolvedValue({ data: { items: [] } });
});

function openFolder() {
  const place = { folder: 'reports', listing: { reload: jest.fn() }, leaveSearch: jest.fn() };
  return renderHook(() =>
    useLabChanges(place as unknown as Parameters<typeof useLabChanges>[0], jest.fn()),
  ).result;
}

test('a sign-out keeps the rest of the files from going out as the next employee’s', async () => {
  const upload = jest.mocked(api.uploadFisheriesLabFile);
  upload.mockImplementationOnce(async () => {
    beginSession();
    return { success: true };
  });
  const result = openFolder();
  const files = ['a', 'b'].map((name) => ({ uri: cacheFileUri(name) }));
  for (const { uri } of files) await writeText(uri, 'text');
  await act(() => result.current.uploadChosen(files));
  expect(upload).toHaveBeenCalledTimes(1);
});

test.each([
  ['is there only since the copy was asked for', false, true],
  ['was there before', true, false],
])('counts a copy whose answer was lost as made when its place %s', async (_case, before, made) => {
  let isTaken = before;
  jest.mocked(api.listFisheriesLabFiles).mockImplementation(async () => ({
    data: { items: isTaken ? [{ type: 'file', name: 'b.pdf', path: 'b.pdf' }] : [] },
  }));
  jest.mocked(api.copyFisheriesLabPath).mockImplementation(async () => {
    isTaken = true;
    throw new Error('Network request failed');
  });
  const result = openFolder();
  act(() => result.current.askTransfer('copy', { type: 'file', name: 'a.pdf', path: 'a.pdf' }));
  await act(async () => expect(await result.current.question!.onConfirm('b.pdf')).toBe(made));
});

test('a folder that the gateway fails to list takes a copy all the same', async () => {
  const failure = Object.assign(new Error('Out of order'), { status: 500 });
  jest.mocked(api.listFisheriesLabFiles).mockRejectedValue(failure);
  jest.mocked(api.copyFisheriesLabPath).mockResolvedValue({ success: true });
  const result = openFolder();
  act(() => result.current.askTransfer('copy', { type: 'file', name: 'c.pdf', path: 'c.pdf' }));
  await act(async () => expect(await result.current.question!.onConfirm('d.pdf')).toBe(true));
});
