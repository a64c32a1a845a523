import { injectPreviewPayload } from './feedViewer';

test('a document goes to the viewer whole, in pieces, until its window closes', async () => {
  const run = jest.fn();
  const base64 = 'x'.repeat(400_000);
  await injectPreviewPayload({ run }, 'word', base64, () => true);
  const calls = run.mock.calls.map(([script]: [string]) => script);
  expect(calls).toHaveLength(5);
  expect(calls.join('').match(/x/g)).toHaveLength(base64.length);
  expect(calls.at(-1)).toBe('window.__flushPreview("word")');

  run.mockClear();
  await injectPreviewPayload({ run }, 'word', base64, () => run.mock.calls.length < 2);
  expect(run).toHaveBeenCalledTimes(2);
});
