/*
 * Shows a searchable list in its loaded, empty and failed states. The chips pick the state,
 * useLoad fetches for it, and the search narrows what has been loaded just before ListScreen draws
 * it.
 */
import { useState } from 'react';
import { ActionRow } from '../core/ActionRow';
import { ListScreen } from '../core/ListScreen';
import { RowCard } from '../core/RowCard';
import { ChipRow } from '../core/Chip';
import { matchesSearch } from '../core/search';
import { SearchField } from '../core/SearchField';
import { useLoad } from '../core/useLoad';
import { answerLate, failLate, PEOPLE, type Person } from './people';

const STATES = [
  { id: 'rows', label: 'Rows' },
  { id: 'empty', label: 'Empty' },
  { id: 'failed', label: 'Failed' },
] as const;

export function ListExample() {
  const [state, setState] = useState<(typeof STATES)[number]['id']>('rows');
  const [query, setQuery] = useState('');
  // The state is also the key, so rows loaded for one chip aren't taken for another's.
  const people = useLoad<Person[]>(
    () => (state === 'failed' ? failLate() : answerLate(state === 'empty' ? [] : PEOPLE)),
    {
      key: state,
      // With ten people, pages grow the list 10, 20 and so on to 60, where undefined ends it. An
      // empty list has no next page either.
      more: (so) => (so.length > 0 && so.length < 60 ? answerLate(nextPage(so)) : undefined),
    },
  );
  return (
    <ListScreen
      lead={{ title: 'ListScreen', icon: 'people-outline' }}
      list={{
        ...people,
        data: people.data?.filter(({ name, phone }) => matchesSearch(query, name, phone)),
      }}
      keyOf={({ id }) => id}
      row={({ name, phone }) => (
        <RowCard>
          <ActionRow icon="person-outline" title={name} detail={phone} onPress={() => {}} />
        </RowCard>
      )}
      empty={{ label: 'Nobody', hint: 'Says what to do about it' }}
      fixed={<SearchField value={query} onChange={setQuery} />}
      top={<ChipRow choices={STATES} chosen={state} onChoose={setState} />}
    />
  );
}

/**
 * Adds the length so far to each id, so person-0 comes again as person-0-10, then person-0-20, and
 * keys stay unique.
 */
const nextPage = (so: Person[]) => [
  ...so,
  ...PEOPLE.map((person) => ({ ...person, id: `${person.id}-${so.length}` })),
];
