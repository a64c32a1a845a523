import { useCallback, useEffect, useRef, useState } from 'react';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import { recordOf } from '../../../gateway/failures';
import { listedIn, type LabFile } from './labFile';

interface Listing {
  path: string;
  breadcrumbs: readonly { name: string; path: string }[];
  items: readonly LabFile[];
}

async function list(folder: string): Promise<Listing> {
  const listing = await recordOf(api.listFisheriesLabFiles(folder));
  const path = listing.path ?? folder;
  return { path, breadcrumbs: listing.breadcrumbs ?? [], items: listedIn(path, listing.items) };
}

interface Found {
  items: readonly LabFile[];
}

/** The folder that the user is in, and what a search below it has found. */
export function useLabFolder() {
  const [folder, setFolder] = useState('');
  const wanted = useRef(folder);
  const [opening, setOpening] = useState<string>();
  const [query, setQuery] = useState('');
  const [found, setFound] = useState<Found>();
  /** A search that was left behind says nothing any more. */
  const searches = useRef(0);

  const listing = useLoad(() => list(wanted.current));
  const { data, error, refresh } = listing;

  useEffect(() => {
    if (!data) return;
    wanted.current = data.path;
    setFolder(data.path);
  }, [data]);
  useEffect(() => {
    if (!error || !data) return;
    // The former folder stays on the screen, so that is where uploads have to go.
    wanted.current = data.path;
    setFolder(data.path);
  }, [error, data]);

  const leaveSearch = useCallback(() => {
    searches.current += 1;
    setQuery('');
    setFound(undefined);
  }, []);

  const open = async (path: string) => {
    leaveSearch();
    wanted.current = path;
    setFolder(path);
    setOpening(path);
    await refresh();
    setOpening((now) => (now === path ? undefined : now));
  };

  const search = async () => {
    const words = query.trim();
    const turn = ++searches.current;
    if (!words) return setFound(undefined);
    const { items } = await recordOf(api.searchFisheriesLabFiles(words, wanted.current));
    if (turn === searches.current) setFound({ items: listedIn(folder, items) });
  };

  return {
    folder,
    listing: {
      ...listing,
      refreshing: listing.refreshing && opening === undefined,
      /** Whoever pulls wants to see the folder itself. */
      refresh: () => {
        setFound(undefined);
        return refresh();
      },
    },
    loading: !found && (listing.loading || opening !== undefined),
    open,
    query,
    setQuery,
    found,
    search,
    leaveSearch,
  };
}
