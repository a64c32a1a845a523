import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { api } from '../gateway/api';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import {
  DATA_ASSISTANT_VISIBLE_IN_APP,
  filterAccessibleGroups,
  HOME_MODULE_GROUPS,
  type HomeModuleGroup,
} from './catalogue';
import {
  applyHomeLayout,
  clearHomeLayout,
  defaultLayoutForUser,
  loadHomeLayout,
  mergeLayoutWithCatalog,
  saveHomeLayout,
  type HomeLayout,
} from './homeLayout';

interface HomeLayoutValue {
  /** None while nobody is signed in and before the first load. */
  layout: HomeLayout | null;
  ready: boolean;
  /** What the home screen shows, in the user's order. */
  groupsForHome: readonly HomeModuleGroup[];
  /** All the user may see, in catalogue order. */
  catalogGroups: readonly HomeModuleGroup[];
  reload: () => Promise<HomeLayout>;
  /** Shows the layout at once, then stores it; fails when that fails. */
  persist: (layout: HomeLayout) => Promise<void>;
  resetLayout: () => Promise<HomeLayout>;
}

const HomeLayoutContext = createContext<HomeLayoutValue | null>(null);

export function useHomeLayout(): HomeLayoutValue {
  const value = useContext(HomeLayoutContext);
  if (!value) throw new Error('useHomeLayout must be used inside HomeLayoutProvider');
  return value;
}

export function HomeLayoutProvider({ children }: { children: ReactNode }) {
  const { user } = useAuth();
  const daCanChat = useAssistantChatRight(sessionUserId(user));
  const [layout, setLayout] = useState<HomeLayout | null>(null);
  // A load that was overtaken by a change or a sign-out must not bring the old layout back.
  const newest = useRef(0);

  const reload = useCallback(async () => {
    const turn = ++newest.current;
    const merged = mergeLayoutWithCatalog(await loadHomeLayout(), user, daCanChat);
    if (turn === newest.current) setLayout(merged);
    return merged;
  }, [user, daCanChat]);

  useEffect(() => {
    if (user) {
      void reload();
      return;
    }
    newest.current += 1;
    setLayout(null);
  }, [user, reload]);

  const persist = useCallback(async (next: HomeLayout) => {
    newest.current += 1;
    setLayout(next);
    await saveHomeLayout(next);
  }, []);

  const resetLayout = useCallback(async () => {
    await clearHomeLayout();
    newest.current += 1;
    const next = defaultLayoutForUser(user, daCanChat);
    setLayout(next);
    return next;
  }, [user, daCanChat]);

  const catalogGroups = useMemo(
    () => filterAccessibleGroups(HOME_MODULE_GROUPS, { user, daCanChat }),
    [user, daCanChat],
  );
  const groupsForHome = useMemo(
    () => applyHomeLayout(catalogGroups, layout),
    [catalogGroups, layout],
  );
  const value = useMemo(
    () => ({
      layout,
      ready: layout !== null,
      groupsForHome,
      catalogGroups,
      reload,
      persist,
      resetLayout,
    }),
    [layout, groupsForHome, catalogGroups, reload, persist, resetLayout],
  );
  return <HomeLayoutContext value={value}>{children}</HomeLayoutContext>;
}

/** Asked once for each employee who signs in, and only where the app offers the assistant. */
function useAssistantChatRight(userId: string): boolean {
  const [allowedId, setAllowedId] = useState('');
  useEffect(() => {
    if (!DATA_ASSISTANT_VISIBLE_IN_APP || !userId) return;
    let mounted = true;
    api.daGetCapabilities().then(
      (answer) => mounted && setAllowedId(answer.data?.canChat ? userId : ''),
      () => {},
    );
    return () => {
      mounted = false;
    };
  }, [userId]);
  return userId !== '' && allowedId === userId;
}
