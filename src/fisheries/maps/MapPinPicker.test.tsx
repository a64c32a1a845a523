/*
 * Checks the plain picker from both sides: coordinates typed into its two fields, and the place it
 * sends to the map page. The web view is mocked, so `mockRun` collects the scripts the picker
 * would run, and `reported` collects the points given to `onChange`. Fake timers stand in for the
 * short wait after a field loses focus, and both mocks are cleared before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { i18n } from '../../core/i18n';
import { WebView } from '../../platform/webView';
import { MapPinPicker } from './MapPinPicker';

const mockRun = jest.fn();
jest.mock('../../platform/webView', () => ({
  WebView: jest.fn(({ ref }: { ref: { current: unknown } }) => {
    // Fills the ref as a mounted web view would; without a handle there the picker's optional
    // `run` call would be skipped unnoticed.
    ref.current = { run: mockRun };
    return null;
  }),
}));

const reported = jest.fn();
const field = (name: string) => screen.getByLabelText(name);

beforeEach(async () => {
  jest.useFakeTimers();
  reported.mockClear();
  mockRun.mockClear();
  await i18n.changeLanguage('en');
});
afterEach(() => jest.useRealTimers());

/** Types as a person does: into one field, then into the other, and away. */
function type(texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) {
    // Focusing the second field blurs the first, which starts its timer; the focus handler then
    // clears it, so a pair is reported once.
    act(() => field(name).focus());
    fireEvent.change(field(name), { target: { value: text } });
  }
  act(() => (document.activeElement as HTMLElement).blur());
  // Leaving the last field only starts the timer, so the report comes when it is run here.
  act(() => void jest.runOnlyPendingTimers());
}

test.each([
  [
    { Lat: '۳۵٫۷', Lng: '51,4' },
    { lat: 35.7, lng: 51.4 },
  ],
  [
    { Lat: '۳۵/۷', Lng: '۵۱،۴' },
    { lat: 35.7, lng: 51.4 },
  ],
  [{ Lat: '36.5 north' }, { lat: 36.5, lng: 50 }],
  [{ Lat: '' }, undefined],
  [{ Lat: '30' }, undefined],
])('typing %p reports %p once', (texts, point) => {
  // The longitude is text on purpose: typing 30 again must compare equal to the given 30, "50" and
  // report nothing.
  render(<MapPinPicker lat={30} lng="50" onChange={reported} />);
  type(texts as Record<string, string>);
  expect(reported.mock.calls).toEqual(point ? [[point]] : []);
});

test('a place that changes meanwhile is shown in the fields', () => {
  const { rerender } = render(
    <MapPinPicker lat={null} lng={null} onChange={reported} hint="Hint" />,
  );
  expect(screen.getByText('Hint')).toBeTruthy();
  // Only one field is filled, so there is no point to report, and the new props then replace the
  // typed 35. Zero counts as a place, hence no hint.
  type({ Lat: '35' });
  rerender(<MapPinPicker lat={0} lng={0} onChange={reported} hint="Hint" />);
  expect([field('Lat'), field('Lng')]).toMatchObject([{ value: '0' }, { value: '0' }]);
  expect(screen.queryByText('Hint')).toBeNull();
  expect(reported).not.toHaveBeenCalled();
});

test('what stands in the fields is known with each key, the place once they are left', () => {
  const typed = jest.fn();
  render(<MapPinPicker lat={36} lng={50} onChange={reported} onType={typed} />);
  act(() => field('Lat').focus());
  for (const value of ['3', '', '۳', '۳۵', '۳۵٫', '۳۵٫۷']) {
    fireEvent.change(field('Lat'), { target: { value } });
  }
  // The cleared field gives no point, and a trailing decimal sign still reads as 35.
  expect(typed.mock.calls.map(([point]) => point?.lat)).toEqual([3, undefined, 3, 35, 35, 35.7]);
  expect(reported).not.toHaveBeenCalled();
});

test('the map is given its place as soon as its page has loaded, and not before', () => {
  const { rerender } = render(<MapPinPicker lat={36} lng={50} onChange={reported} />);
  expect(mockRun).not.toHaveBeenCalled();
  // Takes `onLoad` from the latest render, as its closure holds the current page and place.
  act(() => jest.mocked(WebView).mock.lastCall![0].onLoad!());
  rerender(<MapPinPicker lat={37} lng={50} onChange={reported} />);
  expect(mockRun.mock.calls).toEqual([['place(36, 50, 13)'], ['place(37, 50, 13)']]);
});
