import { useState } from 'react';
import { listOf } from '../../../core/listOf';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { TableSoccerColleague } from '../../../gateway/endpoints/games';

const MIN_LENGTH = 2;

interface Search {
  /** Asking for the same name once more is another search. */
  turn: number;
  name: string;
}

/** Colleagues to play with, found by the search button; only the newest search's answer counts. */
export function useColleagueSearch() {
  const [text, setText] = useState('');
  const [{ turn, name }, setSearch] = useState<Search>({ turn: 0, name: '' });
  const found = useLoad<readonly TableSoccerColleague[]>(
    async () => (name ? listOf((await api.searchTableSoccerColleagues(name)).data) : []),
    { key: turn, once: true },
  );
  const ask = (next: string) => setSearch((last) => ({ turn: last.turn + 1, name: next }));
  return {
    text,
    setText,
    found,
    hasSearched: name !== '',
    search: () => {
      const typed = text.trim();
      if (typed.length >= MIN_LENGTH) ask(typed);
    },
    clear: () => {
      setText('');
      ask('');
    },
  };
}
