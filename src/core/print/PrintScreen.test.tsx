import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { documentShare } from '../../platform/documentShare';
import { cacheFileUri, deleteFile, readText } from '../../platform/files';
import { i18n } from '../i18n';
import { registerAppToast } from '../toast';
import type { PrintKind } from './printKind';
import { PrintScreen } from './PrintScreen';

jest.mock('../../platform/documentShare', () => ({ documentShare: jest.fn() }));

const Stack = createNativeStackNavigator();
const toast = jest.fn();
const fetch = jest.fn<ReturnType<PrintKind['fetch']>, Parameters<PrintKind['fetch']>>();
const native = { printHtml: jest.fn(), htmlToPdf: jest.fn(), shareFile: jest.fn() };

const KIND: PrintKind = {
  fetch,
  filePrefix: 'letter-',
  documentTitle: 'correspondence.printShareTitle',
  title: 'correspondence.printPreviewTitle',
  lead: 'correspondence.printPreviewLead',
  leave: 'missionDetail.close',
  accent: '#21C4B7',
};

async function mount(kind: Partial<PrintKind> = {}, id: string | undefined = '7/1') {
  const view = render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Print">
          {() => <PrintScreen kind={{ ...KIND, ...kind }} id={id} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return view;
}

const button = (name: string) => screen.getByRole('button', { name });
async function press(name: string) {
  await act(async () => void fireEvent.click(button(name)));
  // Handing over ends with the buttons back, or with the screen gone.
  await waitFor(() => expect(screen.queryAllByRole('button', { busy: true })).toEqual([]));
}
const shownPaper = () =>
  ['A4', 'A5'].filter((name) => button(name).getAttribute('aria-selected') === 'true').join();

beforeEach(async () => {
  await i18n.changeLanguage('en');
  jest.resetAllMocks();
  registerAppToast(toast);
  jest.mocked(documentShare).mockReturnValue(native);
  fetch.mockResolvedValue({ data: { html: '<p>Dear all', pageSize: 'a4' } });
});

test('the service chooses the first paper, and A5 once asked for stays', async () => {
  fetch.mockResolvedValueOnce({ data: { html: '<p>Dear all', pageSize: 'a5' } });
  await mount();
  expect(shownPaper()).toBe('A5');
  await press('A4');
  expect(shownPaper()).toBe('A4');
  await press('A4');
  await press('A5');
  expect(shownPaper()).toBe('A5');
  expect(fetch.mock.calls).toEqual([
    ['7/1', undefined],
    ['7/1', 'a4'],
    ['7/1', 'a5'],
  ]);
});

test('a document of one paper size is fetched without one', async () => {
  await mount({ onlyA4: true });
  expect(screen.queryByText('Paper size')).toBeNull();
  await press('Print');
  expect(fetch.mock.calls).toEqual([
    ['7/1', undefined],
    ['7/1', undefined],
  ]);
});

test('two quick presses print one fresh copy', async () => {
  await mount();
  fetch.mockResolvedValue({ data: { html: '<p>Newer' } });
  fireEvent.click(button('Print'));
  await press('Print');
  const file = cacheFileUri('letter-7_1-a4.html');
  expect(native.printHtml.mock.calls).toEqual([[file, 'Official letter (A4)', 'a4']]);
  expect(await readText(file)).toMatch(/<p>Newer$/);
});

test('sharing turns the page into a PDF first, and tells why it failed', async () => {
  await mount();
  native.shareFile.mockRejectedValue(new Error('No app can take this'));
  await press('Share');
  const [page, pdf] = ['html', 'pdf'].map((ending) => cacheFileUri(`letter-7_1-a4.${ending}`));
  expect(native.htmlToPdf).toHaveBeenCalledWith(page, pdf, 'a4');
  expect(native.shareFile).toHaveBeenCalledWith(pdf, 'application/pdf', 'Official letter (A4)');
  expect(toast.mock.calls).toEqual([['No app can take this', 'error', undefined]]);
  expect(button('Share')).toBeTruthy();
});

test.each([
  ['Print', { printHtml: undefined }, 'Print module missing — reinstall the app.', true],
  ['Share', { shareFile: undefined }, 'PDF share missing — reinstall the app.', false],
  ['Share', { htmlToPdf: undefined }, 'PDF share missing — reinstall the app.', false],
])('%s on a phone with %p', async (action, missing, message, writes) => {
  const file = cacheFileUri('letter-7_1-a4.html');
  await deleteFile(file);
  jest.mocked(documentShare).mockReturnValue({ ...native, ...missing });
  await mount();
  await press(action);
  expect(toast).toHaveBeenCalledWith(message, 'error', undefined);
  expect(await readText(file).then(Boolean, () => false)).toBe(writes);
});

test('nothing is printed for somebody who left meanwhile', async () => {
  const { unmount } = await mount();
  let answer = (_: Awaited<ReturnType<PrintKind['fetch']>>) => {};
  fetch.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  fireEvent.click(button('Print'));
  unmount();
  await act(async () => answer({ data: { html: '<p>Late' } }));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(native.printHtml).not.toHaveBeenCalled();
});

test('an answer without a page is a failure that can be tried again', async () => {
  fetch.mockResolvedValueOnce({ data: { html: '' } });
  await mount();
  expect(screen.getByRole('alert').textContent).toBe('Error');
  expect(screen.getAllByRole('button')).toEqual([button('Retry'), button('Close')]);
  await press('Retry');
  expect(shownPaper()).toBe('A4');
});

test('the page stays when another paper or a fresh copy cannot be had', async () => {
  await mount();
  fetch.mockRejectedValue(new Error('Out of paper'));
  await press('A5');
  await press('Print');
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['Out of paper', 'Out of paper']);
  expect(shownPaper()).toBe('A4');
});

test('without an id nothing is asked for', async () => {
  await mount({}, '');
  expect(screen.getByText('Loading…')).toBeTruthy();
  expect(fetch).not.toHaveBeenCalled();
});
