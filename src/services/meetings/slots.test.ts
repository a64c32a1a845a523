import { maxConsecutiveFrom, slotEndFromStartAndCount } from './slots';

test('a booking is as long as free half hours follow one another, up to midnight', () => {
  const free = ['09:00', '9:30', '10:00', '11:00', '23:30'];
  const longest = ['09:00', '9:30', '10:00', '10:30', '23:30'].map((start) =>
    maxConsecutiveFrom(start, free),
  );
  expect(longest).toEqual([3, 2, 1, 0, 1]);
  expect(slotEndFromStartAndCount('09:00', 3)).toBe('10:30');
  expect(slotEndFromStartAndCount('23:30', 1)).toBe('24:00');
});
