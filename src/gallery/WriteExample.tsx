/*
 * Tries approving, adding and removing a record over a line that can fail at different points.
 * Each action gives useWrite a request and a proof, which is a test of the list that tells whether
 * the change is there. The requests go through put, which alters the module's own stored list, and
 * useLoad reads that same list back.
 */
import { useState } from 'react';
import { ActionRow } from '../core/ActionRow';
import { Button } from '../core/Button';
import { ChipRow } from '../core/Chip';
import { ListScreen } from '../core/ListScreen';
import { added, decided, removed } from '../core/proofs';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { isSameId } from '../core/idOf';
import { answerLate, failLate } from './people';

interface Request {
  _id: string;
  title: string;
  status: 'pending' | 'approved';
}

const LINES = [
  { id: 'good', label: 'Good line' },
  { id: 'requestLost', label: 'Request lost' },
  { id: 'answerLost', label: 'Answer lost' },
  { id: 'cut', label: 'Cut' },
] as const;
type Line = (typeof LINES)[number]['id'];

/**
 * Lives outside the component, so changes outlast leaving the screen. It is replaced, never
 * altered in place, so lists already handed out stay as they were.
 */
let stored: readonly Request[] = [{ _id: '1', title: 'مرخصی سارا محمدی', status: 'pending' }];

const NEW = { title: 'New request' };
/**
 * Gives the proofs a way to find one record in whichever list they are handed.
 */
const byId = (id: string) => (requests: readonly Request[]) =>
  requests.find(({ _id }) => isSameId(_id, id));

/** A change, a new record and a removal, on a line that loses what it is told to lose. */
export function WriteExample() {
  const [line, setLine] = useState<Line>('good');
  const requests = useLoad(() => (line === 'cut' ? failLate() : answerLate(stored)));
  const { busy, busyKey, write } = useWrite('gallery requests', requests);

  // Where the failure falls is the point: 'cut' and 'requestLost' fail before the list changes,
  // 'answerLost' after it. Both look alike to the caller, and only the list tells them apart. On
  // 'cut' the list can't be loaded either.
  const put = async (change: readonly Request[]) => {
    if (line === 'cut' || line === 'requestLost') return failLate();
    stored = change;
    return line === 'answerLost' ? failLate() : answerLate({ success: true });
  };

  const approve = (id: string) =>
    write({
      key: id,
      request: () =>
        put(stored.map((one) => (isSameId(one._id, id) ? { ...one, status: 'approved' } : one))),
      proof: decided(byId(id), ({ status }) => status === 'approved'),
      done: 'Approved',
    });
  // The new id is made inside the request, so the proof can't know it and goes by title instead.
  const add = () =>
    write({
      key: 'new',
      request: () => put([...stored, { ...NEW, _id: String(Date.now()), status: 'pending' }]),
      proof: added(
        (now) => now,
        NEW,
        (one, { title }) => one.title === title,
      ),
      done: 'Sent',
    });
  const remove = (id: string) =>
    write({
      key: id,
      request: () => put(stored.filter(({ _id }) => !isSameId(_id, id))),
      proof: removed(byId(id)),
      done: 'Removed',
    });

  return (
    <ListScreen
      lead={{ title: 'useWrite', icon: 'cloud-upload-outline' }}
      fixed={
        <>
          <ChipRow choices={LINES} chosen={line} onChoose={setLine} />
          <Button label="Add" busy={busyKey === 'new'} disabled={busy} onPress={() => void add()} />
        </>
      }
      list={requests}
      keyOf={({ _id }) => _id}
      row={({ _id, title, status }) => (
        <ActionRow
          icon={status === 'pending' ? 'checkmark-outline' : 'trash-outline'}
          danger={status === 'approved'}
          title={status === 'pending' ? `Approve: ${title}` : `Remove: ${title}`}
          busy={isSameId(busyKey, _id)}
          onPress={() => void (status === 'pending' ? approve(_id) : remove(_id))}
        />
      )}
      empty={{ label: 'Nothing here' }}
    />
  );
}
