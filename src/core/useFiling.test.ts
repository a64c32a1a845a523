import { beginSession } from '../gateway/currentSession';
import { RequestFailure } from '../gateway/failures';
import { createFiling } from './useFiling';

type Fate = 'lost' | 'offline' | 'refused';

/** A gateway that lets the next requests fail as it is told to. */
function startGateway() {
  const filed = [{ _id: 'older', text: 'a' }];
  const next: (Fate | undefined)[] = [];
  const answer = async <Data>(work: () => Data) => {
    const fate = next.shift();
    if (fate === 'offline') throw new RequestFailure(fate, fate);
    if (fate === 'refused') throw Object.assign(new RequestFailure(fate, fate), { status: 400 });
    const data = work();
    if (fate === 'lost') throw new RequestFailure('slow', fate);
    return { data };
  };
  const { file } = createFiling({
    list: () => answer(() => [...filed]),
    file: (text: string) =>
      answer(() => {
        filed.push({ _id: `new-${filed.length}`, text });
        return filed.at(-1);
      }),
    isSame: ({ text }, other) => text === other,
  });
  return { file, filed, next };
}

test('a record whose answer was lost is filed once, and the same again when it is meant', async () => {
  const { file, filed, next } = startGateway();
  next.push(undefined, 'lost');
  await expect(file('a')).resolves.toBe('new-1');
  await expect(file('a')).resolves.toBe('new-2');
  expect(filed).toHaveLength(3);
});

test('while nobody can tell whether it arrived, nothing is sent again', async () => {
  const { file, filed, next } = startGateway();
  next.push(undefined, 'lost', 'offline', 'offline');
  await expect(file('a')).rejects.toThrow('lost');
  await expect(file('a')).rejects.toThrow('offline');
  await expect(file('changed')).rejects.toThrow(/پیش‌تر فرستاده شده/);
  await expect(file('a')).resolves.toBe('new-1');
  expect(filed).toHaveLength(2);
});

test('what never arrived goes out again', async () => {
  const { file, filed, next } = startGateway();
  next.push(undefined, 'offline');
  await expect(file('a')).rejects.toThrow('offline');
  next.push(undefined, 'refused');
  await expect(file('b')).rejects.toThrow('refused');
  await expect(file('c')).resolves.toBe('new-1');
  expect(filed).toHaveLength(2);
});

test('nothing goes out for the next employee', async () => {
  const { file, filed } = startGateway();
  const filing = file('a');
  beginSession();
  await expect(filing).rejects.toThrow();
  expect(filed).toHaveLength(1);
});
