/*
 * Drives the whole board screen through a real navigator, with the calls to the gateway replaced
 * by spies. The tests press and type as a user would, and decide through the spies when a request
 * is answered, refused or lost. They check that a task is neither sent twice nor shown twice, that
 * typed text is kept, and that a move can be tried again. The spies are shared, so their answers
 * and counts are reset before each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { i18n } from '../core/i18n';
import type { MainRoutes } from '../core/navigation/MainRoutes';
import { registerAppToast } from '../core/toast';
import { api } from '../gateway/api';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import { ProjectBoardScreen } from './ProjectBoardScreen';

const Stack = createNativeStackNavigator<Pick<MainRoutes, 'ProjectBoard'>>();
const toast = jest.fn();
const createPmCard = jest.spyOn(api, 'createPmCard');
const movePmCard = jest.spyOn(api, 'movePmCard');
const getPmBoard = jest.spyOn(api, 'getPmBoard');
// Set once and not reset below, so the figures fail in all the tests and the board has to appear
// without them.
jest.spyOn(api, 'getPmBoardStats').mockRejectedValue(new Error('Out of order'));

/**
 * Two lists in a fixed order, with ids 1 and 2. The export type is what makes the weight field
 * appear and a weight necessary.
 */
const boardWith = (quota: PmCard[], customs: PmCard[] = []) => {
  const lists: PmList[] = [
    { _id: 1, title: 'Quota', cards: quota },
    { _id: 2, title: 'Customs', cards: customs },
  ];
  return { data: { board: { name: 'Trout', boardType: 'export' }, lists } };
};
const TROUT: PmCard = { _id: 'trout', title: 'Trout for Oman' };

async function mount() {
  render(
    <NavigationContainer
      initialState={{ routes: [{ name: 'ProjectBoard', params: { boardId: 'b' } }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="ProjectBoard" component={ProjectBoardScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the answered promises of the first load run and their state changes reach the screen
  // before the test goes on.
  await act(async () => {});
}

/**
 * Both columns have a button and fields of the same name. The first match belongs to "Quota",
 * which is why the added cards go to list 1.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getAllByRole('button', { name })[0]!));
const field = (name: string) => screen.getAllByLabelText<HTMLInputElement>(name)[0]!;
const type = (name: string, value: string) =>
  act(async () => void fireEvent.change(field(name), { target: { value } }));

/** An answer that comes when it is told to. */
function later<Answer>() {
  let answer: (value: Answer) => void = () => {};
  let fail: (reason: unknown) => void = () => {};
  const promise = new Promise<Answer>((resolve, reject) => ([answer, fail] = [resolve, reject]));
  return {
    promise,
    answer: (value: Answer) => act(async () => answer(value)),
    fail: (reason: unknown) => act(async () => fail(reason)),
  };
}

beforeEach(async () => {
  await i18n.changeLanguage('en');
  registerAppToast(toast);
  toast.mockReset();
  createPmCard.mockReset();
  movePmCard.mockReset();
  // After the reset the default is an empty board; a test that needs a card on it sets its own
  // answer.
  getPmBoard.mockReset().mockResolvedValue(boardWith([]));
});

test('a task goes out once, the next one beside it, and what is typed meanwhile stays', async () => {
  await mount();
  await type('New task title…', 'Trout');
  await press('Add');
  expect(screen.getAllByText('Weight in kg required for export cards.')).toHaveLength(1);

  // Both answers are held back, so the presses below happen while the requests are still under
  // way.
  const [first, second] = [later<{ data: PmCard }>(), later<{ data: PmCard }>()];
  createPmCard.mockReturnValueOnce(first.promise).mockReturnValue(second.promise);
  // Persian digits and decimal sign, which have to arrive at the gateway as the number 12.5.
  await type('Quantity (kg)', '۱۲٫۵');
  await press('Add');
  await press('Add');
  await type('New task title…', 'Salmon');
  await press('Add');
  // Three presses make two calls: the second "Trout" press is swallowed, while "Salmon" goes out
  // before the first answer has come. Its weight was not typed again and is still 12.5.
  expect(createPmCard.mock.calls).toEqual([
    [1, { title: 'Trout', requestedKg: 12.5 }],
    [1, { title: 'Salmon', requestedKg: 12.5 }],
  ]);
  // The board read from now on holds the same card that the answer brings, and it must still
  // appear only once.
  getPmBoard.mockResolvedValue(boardWith([TROUT]));
  await first.answer({ data: TROUT });
  expect(screen.getAllByText('Trout for Oman')).toHaveLength(1);
  expect(field('New task title…').value).toBe('Salmon');
  await second.fail(new Error('Network error'));
});

test('a task whose answer was lost is found, and not added again', async () => {
  await mount();
  await type('New task title…', 'Trout for Oman');
  await type('Quantity (kg)', '5');
  createPmCard.mockRejectedValue(new Error('Network error'));
  // Set after mounting, so it hits the read that follows the failed request. The screen then
  // cannot tell whether the task was added.
  getPmBoard.mockRejectedValueOnce(new Error('Network error'));
  await press('Add');
  expect(toast).toHaveBeenCalledTimes(1);
  getPmBoard.mockResolvedValue(boardWith([TROUT]));
  await press('Add');
  // Still one call after the second press: the task was found on the board by then, and the field
  // was emptied as after a success.
  expect(createPmCard).toHaveBeenCalledTimes(1);
  expect(screen.getAllByText('Trout for Oman')).toHaveLength(1);
  expect(field('New task title…').value).toBe('');
});

test('a refused move is told and can be tried again, and no older board brings the task back', async () => {
  getPmBoard.mockResolvedValueOnce(boardWith([TROUT]));
  await mount();
  await press('Move task: Trout for Oman');
  // What a press has just opened takes none for a moment.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 350)));
  // A refusal with a status and a message; the message is what the toast has to show.
  movePmCard.mockRejectedValueOnce(Object.assign(new Error('Stage is closed'), { status: 409 }));
  await press('Next step');
  expect(toast.mock.lastCall?.[0]).toBe('Stage is closed');

  movePmCard.mockResolvedValue({ success: true });
  // The move succeeds but no read does, so the card can reach its new list only through what the
  // screen itself remembers.
  getPmBoard.mockRejectedValue(new Error('Network error'));
  await press('Next step');
  expect(movePmCard).toHaveBeenLastCalledWith('trout', { listId: 2 });
  expect(screen.queryByRole('button', { name: 'Next step' })).toBeNull();
  const [quota, customs] = ['Quota', 'Customs'].map((title) => screen.getByText(title));
  const card = screen.getByText('Trout for Oman');
  // The result is a bit mask: 4 when the card comes after the heading in the document, 0 when not.
  // A card after both headings is in the second column, since the cards of "Quota" come before the
  // heading "Customs".
  const follows = (one: HTMLElement) =>
    one.compareDocumentPosition(card) & Node.DOCUMENT_POSITION_FOLLOWING;
  expect([follows(quota!), follows(customs!)].every(Boolean)).toBe(true);
});
