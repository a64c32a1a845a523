/*
 * Presses writes through `useWrite` against a small gateway held in memory, and checks which
 * message appears and how often the request really goes out. A test sets the fate of the line,
 * presses, and may change the line and press again; the hook has to work out from the list whether
 * a request without an answer was carried out. Each write pairs a `request` with a `proof` that
 * looks for its effect in that list. The gateway's records live outside the mounted hooks, so
 * several forms can share them.
 */
import { act, renderHook } from '@testing-library/react';
import { beginSession } from '../gateway/currentSession';
import { RequestFailure } from '../gateway/failures';
import { added, decided, removed, untold, type Proof } from './proofs';
import { registerAppToast } from './toast';
import { useWrite } from './useWrite';

interface Payment {
  _id: string;
  status: string;
  amount?: number;
}
/**
 * 'cut' fails before the work is done and 'lost' after it, both with the same offline error, so
 * the caller can't tell them apart without reading the list. 'refused' fails with a 409 and does
 * nothing; 'empty' does the work but answers with a bare object.
 */
type Fate = 'fine' | 'empty' | 'refused' | 'lost' | 'cut';

const shown = jest.fn();
beforeEach(() => {
  beginSession();
  shown.mockClear();
  registerAppToast((message, kind) => shown(kind, message));
});
afterEach(() => registerAppToast(null));

const offline = () => new RequestFailure('offline', 'Network error.');

/** A gateway with one payment that waits, on a line that treats the next requests as it is told to. */
function startGateway() {
  // Looked at on every request and read, so a test can change the line between two presses of the
  // same write.
  const line = { fate: 'fine' as Fate, readable: true };
  let kept: Payment[] = [{ _id: 'a', status: 'waits' }];
  const onLine = (work: () => void) =>
    jest.fn(async () => {
      if (line.fate === 'cut') throw offline();
      if (line.fate === 'refused')
        throw Object.assign(new RequestFailure('refused', 'Too late'), { status: 409 });
      work();
      if (line.fate === 'lost') throw offline();
      return line.fate === 'empty' ? {} : { success: true };
    });
  const pay = (status: string, amount?: number) => {
    // Builds new records and a new list, so that a list handed out earlier keeps showing the
    // former state.
    kept = kept.map((one) => (one._id === 'a' ? { ...one, status, amount } : one));
  };
  const read = async () => {
    if (!line.readable) throw offline();
    return kept;
  };
  const mount = () => {
    // `data` is fixed at the moment of mounting, while `read` and `newest` give the current
    // records. Only `read` fails on an unreadable line. Tests of a screen that lags behind rely on
    // this difference.
    const loaded = { data: kept, read, newest: async () => kept };
    return renderHook(() => useWrite('payments', loaded)).result;
  };
  return {
    line,
    mount,
    pay,
    // Each call makes a request mock of its own, so a count of calls belongs to that one write and
    // not to the gateway.
    paying: (amount: number) => ({
      request: onLine(() => pay('paid', amount)),
      proof: decided(
        (payments: readonly Payment[]) => payments.find(({ _id }) => _id === 'a'),
        (payment) => payment.status === 'paid' && payment.amount === amount,
      ),
    }),
    adding: (amount: number, photo?: string) => ({
      request: onLine(() => {
        // The id comes from the length before the addition: with the one payment from the start,
        // the first new record is 'new-1'.
        kept = [...kept, { _id: `new-${kept.length}`, status: 'waits', amount }];
      }),
      proof: added(
        (payments: readonly Payment[]) => payments,
        { amount, photo },
        (one, filled) => one.amount === filled.amount,
      ),
    }),
    removing: () => ({
      request: onLine(() => {
        // Empties the whole list, whatever has been added before.
        kept = [];
      }),
      proof: removed((payments: readonly Payment[]) => payments[0]),
    }),
    // Its request changes nothing in the list, so no reading could tell whether it arrived.
    paging: () => ({ request: onLine(() => {}), proof: untold as Proof<Payment[]> }),
    count: () => kept.length,
  };
}

type Gateway = ReturnType<typeof startGateway>;
type Write = Parameters<ReturnType<Gateway['mount']>['current']['write']>[0];

/**
 * Presses once and returns what the user was told: 'done' for any success, otherwise the text of
 * the error. It takes the first toast since the press, so a write that tells nothing fails here at
 * the destructuring.
 */
async function press(hook: ReturnType<Gateway['mount']>, write: Write) {
  shown.mockClear();
  await act(async () => void (await hook.current.write({ ...write, done: 'Done' })));
  const [kind, text] = shown.mock.calls[0] as [string, string];
  return kind === 'success' ? 'done' : text;
}

/**
 * "The internet is not available": the request is known not to have been carried out.
 */
const NETWORK = /اینترنت در دسترس نیست/;
/**
 * "It is not known whether it was done": the answer was lost and the list couldn't be read either.
 */
const UNCLEAR = /معلوم نیست انجام شده/;
/**
 * "Has changed in the meantime": the record is no longer as it was, and not by this write.
 */
const OVERTAKEN = /در این فاصله تغییر کرده/;
/**
 * "The previous item has been recorded": an earlier, different entry turned out to have arrived.
 */
const EARLIER = /مورد قبلی ثبت شده است/;

const setLine =
  (fate: Fate, readable = true) =>
  ({ line }: Gateway) =>
    void Object.assign(line, { fate, readable });

/** How the line is, which write is pressed, what is told, and how often it has been sent since. */
test.each<[string, [(gateway: Gateway) => void, string | RegExp, number][]]>([
  ['answered', [[setLine('fine'), 'done', 1]]],
  ['refused', [[setLine('refused'), /Too late/, 1]]],
  ['answered by nothing', [[setLine('empty'), 'done', 1]]],
  ['answered by nothing, with a list that can’t be read', [[setLine('empty', false), 'done', 1]]],
  ['lost and done', [[setLine('lost'), 'done', 1]]],
  [
    'lost and not done',
    [
      [setLine('cut'), NETWORK, 1],
      [setLine('fine'), 'done', 2],
    ],
  ],
  [
    'lost and unreadable',
    [
      [setLine('lost', false), UNCLEAR, 1],
      [setLine('fine', false), UNCLEAR, 1],
      [setLine('fine'), 'done', 1],
    ],
  ],
])('%s', async (_name, presses) => {
  for (const kind of ['paying', 'adding', 'removing'] as const) {
    beginSession();
    const gateway = startGateway();
    const hook = gateway.mount();
    // One write serves all presses of a row, so `sent` is a running total. In 'lost and
    // unreadable' it stays at 1 through three presses: the later two only look, and the third
    // finds the effect. In 'lost and not done' the list shows that nothing happened, so the second
    // press sends again and makes it 2.
    const write = gateway[kind](5);
    for (const [prepare, told, sent] of presses) {
      prepare(gateway);
      expect(await press(hook, write)).toEqual(
        typeof told === 'string' ? told : expect.stringMatching(told),
      );
      expect(write.request).toHaveBeenCalledTimes(sent);
    }
  }
});

test('done otherwise by somebody else', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  const write = gateway.paying(5);
  gateway.line.fate = 'cut';
  // Takes the place of the line for one call: somebody else's refusal is recorded and the answer
  // is lost. The payment has left 'waits', but not for 'paid' with 5, so it can't be this write's
  // doing.
  write.request.mockImplementationOnce(async () => {
    gateway.pay('refused');
    throw offline();
  });
  expect(await press(hook, write)).toMatch(OVERTAKEN);
});

test('a step that takes its record out of sight', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  const { request } = gateway.removing();
  // No state of the record can satisfy this proof; with 'gone', only its absence counts as
  // success.
  const proof = decided(
    (payments: readonly Payment[]) => payments[0],
    () => false,
    'gone',
  );
  gateway.line.fate = 'cut';
  // The record is still in the list after the cut, which shows that the request didn't arrive.
  expect(await press(hook, { request, proof })).toMatch(NETWORK);
  gateway.line.fate = 'lost';
  expect(await press(hook, { request, proof })).toBe('done');
  // This one never arrived, so it was somebody else's doing.
  const other = startGateway();
  const theirs = other.mount();
  other.line.fate = 'cut';
  await press(theirs, { request: other.removing().request, proof });
  other.line.fate = 'fine';
  // Called directly, past the hook, as another person's removal would be.
  await other.removing().request();
  expect(await press(theirs, { request, proof })).toMatch(OVERTAKEN);
  // Nor was what had gone before the press, which the screen doesn't know yet.
  const late = startGateway();
  // Mounted before the removal, so its `data` still holds the payment while `newest` already gives
  // an empty list.
  const stale = late.mount();
  await late.removing().request();
  late.line.fate = 'cut';
  expect(await press(stale, { onNewest: true, request, proof })).toMatch(OVERTAKEN);
  // The two calls are the cut and the lost one at the start; neither press told of as overtaken
  // has sent anything.
  expect(request).toHaveBeenCalledTimes(2);
  // Nobody could look after the first press, so it may have been either's.
  const third = startGateway();
  const unseen = third.mount();
  Object.assign(third.line, { fate: 'cut', readable: false });
  await press(unseen, { request: third.removing().request, proof });
  Object.assign(third.line, { fate: 'fine', readable: true });
  await third.removing().request();
  // "It is not known whether this item arrived": the record is gone as before, but without a
  // reading after the first press nobody can be named for it.
  expect(await press(unseen, { request, proof })).toMatch(/معلوم نیست این مورد رسیده/);
});

test('its whole record deleted meanwhile', async () => {
  const gateway = startGateway();
  const gone = Object.assign(new RequestFailure('refused', 'Not found'), { status: 404 });
  const { request, proof } = gateway.paying(5);
  const hook = gateway.mount();
  // A 404 in answer to the request itself is told as "no longer found".
  request.mockRejectedValueOnce(gone);
  expect(await press(hook, { request, proof })).toMatch(/دیگر پیدا نشد/);
  gateway.line.fate = 'cut';
  // Here the request only gets cut, and it is the closer look that meets the 404, so the record
  // counts as changed by others.
  const write = { request, proof, read: () => Promise.reject(gone) };
  expect(await press(hook, write)).toMatch(OVERTAKEN);
});

test.each<[string, Payment[], string | RegExp]>([
  ['tells', [{ _id: 'a', status: 'paid', amount: 5 }], 'done'],
  ['can’t tell', [], /معلوم نیست این مورد رسیده/],
])('gone from what the screen shows, and a closer look %s', async (_name, found, told) => {
  const gateway = startGateway();
  setLine('lost')(gateway);
  const proof = decided(
    (payments: readonly Payment[]) => payments.find(({ _id }) => _id === 'a'),
    ({ status }) => status === 'paid',
    'untold',
  );
  const { request } = gateway.paying(5);
  // The write brings its own `read`, which decides here. An empty result proves nothing under
  // 'untold', whereas under 'gone' it would have meant success.
  const outcome = await press(gateway.mount(), { request, proof, read: async () => found });
  expect(outcome).toEqual(typeof told === 'string' ? told : expect.stringMatching(told));
});

test('what is unclear stays on the screen, to be pressed again', async () => {
  const gateway = startGateway();
  const reload = jest.fn();
  const data: readonly Payment[] = [{ _id: 'a', status: 'waits' }];
  const list = { data, newest: async () => data, read: async () => data, reload };
  const hook = renderHook(() => useWrite('payments', list)).result;
  const { request, proof } = gateway.paying(5);
  const read = jest.fn(async () => [{ _id: 'a', status: 'paid', amount: 5 }]);
  // The first look fails and the next one finds the payment paid, so the second press can end well
  // without another request.
  read.mockRejectedValueOnce(offline());
  gateway.line.fate = 'lost';
  expect(await press(hook as ReturnType<Gateway['mount']>, { request, proof, read })).toMatch(
    UNCLEAR,
  );
  // A reload might take away the very thing that has to be pressed again, so none may happen while
  // the outcome is unclear.
  expect(reload).not.toHaveBeenCalled();
  expect(await press(hook as ReturnType<Gateway['mount']>, { request, proof, read })).toBe('done');
  expect(request).toHaveBeenCalledTimes(1);
});

test('changed between two tries', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  setLine('lost', false)(gateway);
  await press(hook, gateway.paying(4));
  setLine('fine')(gateway);
  // The lost write has already paid 4. A correction to 3 finds a payment that no longer waits and
  // doesn't match, so it must not go out.
  const corrected = gateway.paying(3);
  expect(await press(hook, corrected)).toMatch(OVERTAKEN);
  expect(corrected.request).not.toHaveBeenCalled();

  setLine('lost', false)(gateway);
  await press(hook, gateway.adding(4));
  setLine('fine')(gateway);
  // The entry of 4 did arrive, so the first press with 3 only says so and the count stays at 2.
  // Pressing once more, now that the user knows, adds the 3.
  expect(await press(hook, gateway.adding(3))).toMatch(EARLIER);
  expect(gateway.count()).toBe(2);
  expect(await press(hook, gateway.adding(3))).toBe('done');

  // The record doesn't tell its photo, so it may be the former one.
  setLine('lost', false)(gateway);
  await press(hook, gateway.adding(7, 'blurred'));
  setLine('fine')(gateway);
  // The proof compares amounts alone, so both entries of 7 look alike in the list; the differing
  // photo must keep the new one from being reported as done.
  expect(await press(hook, gateway.adding(7, 'sharp'))).toMatch(EARLIER);
});

test.each([500, undefined])(
  'a list that the gateway refuses to read (%s) doesn’t keep a record from being added',
  async (status) => {
    const failure = Object.assign(new RequestFailure('refused', 'Out of order'), { status });
    // The hook also takes a bare reading function in place of a loaded list; this one always
    // fails.
    const hook = renderHook(() => useWrite('payments', () => Promise.reject(failure))).result;
    const write = startGateway().adding(5);
    expect(await press(hook as ReturnType<Gateway['mount']>, write)).toBe('done');
  },
);

test('a change that the list doesn’t tell of isn’t taken for one that has arrived', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  const fill = (note: string) => {
    const { request } = gateway.adding(4);
    // Leaves out the note, so the record found in the list fits 'monthly' and 'weekly' equally
    // well.
    const isAlike = (one: Payment, filled: { amount: number }) => one.amount === filled.amount;
    const proof = added((now: readonly Payment[]) => now, { amount: 4, note }, isAlike);
    return press(hook, { request, proof });
  };
  setLine('lost', false)(gateway);
  await fill('monthly');
  setLine('fine')(gateway);
  expect(await fill('weekly')).toMatch(EARLIER);
  // One payment from the start and the 'monthly' one: 'weekly' has not been sent.
  expect(gateway.count()).toBe(2);
});

test('a new record that takes corrections gets those made after a lost answer', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  const correct = jest.fn(async (_id: string) => ({ success: true }));
  const fill = (amount: number) => press(hook, { ...gateway.adding(amount), correct });
  setLine('lost', false)(gateway);
  await fill(4);
  setLine('fine')(gateway);
  // Only the first correction fails, which shows that the next press corrects the same record
  // again instead of adding another.
  correct.mockRejectedValueOnce(offline());
  expect(await fill(3)).toMatch(NETWORK);
  expect(await fill(2)).toBe('done');
  // Both corrections carry the id of the record that the lost request created, and the count stays
  // at 2 because the request for adding isn't repeated.
  expect(correct.mock.calls).toEqual([['new-1'], ['new-1']]);
  expect(gateway.count()).toBe(2);
});

test('what is unclear outlives its form, and stands in the way of nothing else', async () => {
  const gateway = startGateway();
  setLine('lost', false)(gateway);
  await press(gateway.mount(), gateway.adding(4));
  setLine('fine', false)(gateway);
  // Another form with another amount is sent even though the 4 is still unclear and the list can't
  // be read.
  expect(await press(gateway.mount(), gateway.adding(3))).toBe('done');
  setLine('fine')(gateway);
  const again = gateway.adding(4);
  expect(await press(gateway.mount(), again)).toBe('done');
  // The third form has never sent anything itself, yet it is told 'done': what was unclear is
  // remembered outside the mounted hook and found in the list.
  expect(again.request).not.toHaveBeenCalled();

  const hook = gateway.mount();
  setLine('lost', false)(gateway);
  // A separate `key` keeps the unclear 5 of one button from holding up the 6 of another on the
  // same hook.
  await press(hook, { ...gateway.adding(5), key: 'one button' });
  setLine('fine')(gateway);
  expect(await press(hook, { ...gateway.adding(6), key: 'another' })).toBe('done');
});

test('what is still under way goes out once, also from a form that was opened anew', async () => {
  const gateway = startGateway();
  const forms = [gateway.mount(), gateway.mount()];
  const filled = gateway.adding(5);
  const removal = gateway.removing();
  for (const write of [filled, removal]) {
    // Both forms press before the first request has ended, and the two presses share a single
    // call.
    await act(async () => void (await Promise.all(forms.map((hook) => hook.current.write(write)))));
    expect(write.request).toHaveBeenCalledTimes(1);
  }
});

test('what leaves nothing behind is said to be unknown, and goes out again', async () => {
  const gateway = startGateway();
  const hook = gateway.mount();
  gateway.line.fate = 'lost';
  const write = gateway.paging();
  // Unlike an addition or a removal, this can't be looked up afterwards, so the uncertainty is
  // told and the next press sends it again.
  expect(await press(hook, write)).toMatch(/معلوم نیست این مورد رسیده/);
  gateway.line.fate = 'empty';
  expect(await press(hook, write)).toBe('done');
  expect(write.request).toHaveBeenCalledTimes(2);
  // With the status of a success, but the gateway says itself that it did nothing.
  write.request.mockResolvedValueOnce({ success: false, error: 'Not at work' } as never);
  expect(await press(hook, write)).toMatch(/Not at work/);
});
