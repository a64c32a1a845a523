import { render, screen } from '@testing-library/react';
import { ScreenScrollLayout } from './ScreenScrollLayout';

test.each<[object, string]>([
  [{ padding: 16, paddingBottom: 40 }, '0px 16px 40px 16px'],
  [{ padding: 16, paddingHorizontal: 8 }, '0px 8px 16px 8px'],
  [{ paddingTop: 30, paddingBottom: 5 }, '0px 0px 5px 0px'],
])('content of %o starts under the header', (style, expected) => {
  render(
    <ScreenScrollLayout contentContainerStyle={style}>
      <i>content</i>
    </ScreenScrollLayout>,
  );
  const drawn = getComputedStyle(screen.getByText('content').parentElement!);
  const sides = [drawn.paddingTop, drawn.paddingRight, drawn.paddingBottom, drawn.paddingLeft];
  expect(sides.map((side) => side || '0px').join(' ')).toBe(expected);
});
