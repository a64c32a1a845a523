/** What a piece of work was begun for; asked after each wait, as it may be over by then. */
export interface Session {
  stillMine(): boolean;
}

/** One session follows the other; whoever holds an earlier one finds out. */
export function createSessions() {
  let running = {};
  return {
    begin(): void {
      running = {};
    },
    current(): Session {
      const own = running;
      return { stillMine: () => own === running };
    },
  };
}

const signIns = createSessions();

/** From sign-in to sign-out; renewed tokens belong to the same session. */
export const currentSession = signIns.current;

/** For the session's own code: what others still do for the last employee ends here. */
export const beginSession = signIns.begin;
