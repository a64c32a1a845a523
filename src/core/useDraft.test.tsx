import { act, renderHook } from '@testing-library/react';
import { useDraft } from './useDraft';

test('problems show from the first check on, the first one in view, until they are mended', () => {
  const { result } = renderHook(() =>
    useDraft({ title: '', day: '', count: 1 }, (draft) => ({
      title: !draft.title && 'common.error',
      day: !draft.day && ((t) => t('common.retry')),
    })),
  );
  const field = (name: 'title' | 'day') => result.current.field(name);
  const check = () => {
    let sound = false;
    act(() => void (sound = result.current.check()));
    return sound;
  };
  expect(field('title').error).toBeUndefined();
  expect(check()).toBe(false);
  expect(field('title')).toMatchObject({ error: 'خطا', reveal: 1 });
  expect(field('day')).toMatchObject({ error: 'تلاش مجدد', reveal: undefined });

  act(() => field('title').onChange('a'));
  expect(field('title').error).toBeUndefined();
  expect(check()).toBe(false);
  expect(field('day').reveal).toBe(2);
  act(() => result.current.change({ day: '2026-01-01' }));
  expect(check()).toBe(true);
  expect(result.current.draft).toEqual({ title: 'a', day: '2026-01-01', count: 1 });
});

test('a form in steps shows only the problems of the step that was checked', () => {
  const { result } = renderHook(() =>
    useDraft({ title: '', day: '' }, ({ title, day }) => ({
      title: !title && 'common.error',
      day: !day && 'common.retry',
    })),
  );
  act(() => result.current.field('title').onChange('a'));
  let isSound = false;
  act(() => void (isSound = result.current.check(['title'])));
  expect(isSound).toBe(true);
  expect(result.current.field('day').error).toBeUndefined();
  act(() => void (isSound = result.current.check(['day'])));
  expect(isSound).toBe(false);
  expect(result.current.field('day')).toMatchObject({ error: 'تلاش مجدد', reveal: 2 });
});
