import { secureStore } from '../../platform/secureStore';
import { setChatPreview } from './previewCache';

const KEY = 'velm-chat-preview-v1';

test('what a room opens first joins the stored texts, and none of them stays open', async () => {
  localStorage.setItem(KEY, JSON.stringify({ old: 'سلام', both: 'earlier' }));
  setChatPreview('both', ` ${'🐟'.repeat(200)} `);
  setChatPreview('new', 'hello');
  let stored: string | null = null;
  while (!stored?.includes('hello')) {
    await new Promise((resolve) => setTimeout(resolve, 10));
    stored = await secureStore.getItem(KEY);
  }
  expect(JSON.parse(stored)).toEqual({ old: 'سلام', both: '🐟'.repeat(120), new: 'hello' });
  expect(localStorage.getItem(KEY)).not.toContain('hello');
});
