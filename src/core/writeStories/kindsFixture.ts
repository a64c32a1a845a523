import { added, changed, decided, removed } from '../proofs';
import type { useWrite } from '../useWrite';
import type { Kept, SmallGateway } from './gatewayFixture';

type Records = readonly Kept[];
type Write = Parameters<ReturnType<typeof useWrite<Records>>['write']>[0];

/** How a screen writes one kind of thing. */
export interface Kind {
  /** The one record that is there from the start; without it, new ones are filed. */
  first?: Kept;
  colleague?: Partial<Kept>;
  /** The hook reads for itself. Else it stands on a list that `useLoad` keeps. */
  isForm?: boolean;
  /**
   * All that is filed looks alike in the list. Only one form is played then: whose record it is
   * can't be told across forms.
   */
  isBlind?: boolean;
  lists?: (one: Kept) => boolean;
  /** What can be pressed. */
  offers: (shown: Kept | undefined) => readonly string[];
  write: (want: string, gateway: SmallGateway) => Write;
}

const theOne = (records: Records) => records[0];
const put = (change: Partial<Kept>) => (records: Records) =>
  records.map((one) => ({ ...one, ...change }));

interface NewRecord {
  isForm?: boolean;
  isBlind?: boolean;
  takesCorrections?: boolean;
  onNewest?: boolean;
}
const newRecord = ({ isForm, isBlind, takesCorrections, onNewest }: NewRecord): Kind => ({
  isForm,
  isBlind,
  offers: () => ['A', 'B'],
  write: (value, { send }) => ({
    onNewest,
    request: () => send({ file: value }),
    correct: takesCorrections ? (over) => send({ file: value, over }) : undefined,
    proof: added(
      (now) => now,
      value,
      (one) => isBlind || one.value === value,
    ),
  }),
});

const overwrite = ({ isForm, onNewest }: { isForm?: boolean; onNewest?: boolean }): Kind => ({
  isForm,
  first: { _id: 'it', value: 'A' },
  colleague: { value: 'C' },
  offers: () => ['A', 'B'],
  write: (value, { send }) => ({
    onNewest,
    request: () => send({ change: { value } }),
    proof: changed(theOne, (one) => one.value === value),
    show: put({ value }),
  }),
});

/** With `onlyOpen` the screen lists what waits, and the write reads what became of it. */
const decision = ({ onlyOpen }: { onlyOpen?: boolean }): Kind => ({
  first: { _id: 'it', status: 'waits' },
  colleague: { status: 'expired' },
  lists: onlyOpen ? ({ status }) => status === 'waits' : undefined,
  offers: (shown) => (shown?.status === 'waits' ? ['approved', 'rejected'] : []),
  write: (status, { send, read }) => ({
    request: () => send({ change: { status }, onlyFrom: 'waits' }),
    read: onlyOpen ? read : undefined,
    proof: decided(theOne, (one) => one.status === status),
    show: onlyOpen ? () => [] : put({ status }),
  }),
});

/** A sign-up, or what goes back and forth between places. */
const toggle = (field: 'value' | 'status', places: readonly string[]): Kind => ({
  first: { _id: 'it', [field]: places[0] },
  colleague: { [field]: places.at(-1) },
  offers: (shown) => (shown ? places.filter((place) => place !== shown[field]) : []),
  write: (place, { send }) => ({
    request: () => send({ change: { [field]: place } }),
    proof: decided(theOne, (one) => one[field] === place),
    show: put({ [field]: place }),
  }),
});

const removal: Kind = {
  first: { _id: 'it', value: 'A' },
  colleague: { value: 'C' },
  offers: (shown) => (shown ? ['gone'] : []),
  write: (_gone, { send }) => ({ request: () => send({ remove: true }), proof: removed(theOne) }),
};

export const KINDS: Readonly<Record<string, Readonly<Record<string, Kind>>>> = {
  'a new record': {
    'from a form': newRecord({ isForm: true }),
    'on its list': newRecord({}),
    'that its list tells only in part': newRecord({ isForm: true, isBlind: true }),
  },
  'a new record that takes corrections': {
    'from a form': newRecord({ isForm: true, takesCorrections: true }),
    'on its list, onNewest': newRecord({ takesCorrections: true, onNewest: true }),
  },
  'a decision': {
    'on a list of all': decision({}),
    'on a list of what waits': decision({ onlyOpen: true }),
  },
  'an overwrite': {
    'from a form': overwrite({ isForm: true }),
    'on its screen': overwrite({}),
    'on its screen, onNewest': overwrite({ onNewest: true }),
  },
  'a toggle': {
    'of a sign-up': toggle('value', ['off', 'on']),
    'between places': toggle('status', ['todo', 'doing', 'ready']),
  },
  'a removal': { 'from its list': removal },
};
