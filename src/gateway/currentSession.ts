/** What a piece of work was begun for; asked after each wait, as it may be over by then. */
export interface Session {
  stillMine(): boolean;
  /** Fails once it is over, between two requests of which the second would go out as the next one's. */
  assertMine(): void;
  /** For those who would otherwise wait on for nobody. */
  ended: Promise<void>;
  /** For last words: called while requests still go out as this session's. */
  onEnd(speak: () => void): () => void;
}

/** One session follows the other; whoever holds an earlier one finds out. */
export function createSessions() {
  let running = start();

  function start() {
    let end = () => {};
    const ended = new Promise<void>((resolve) => (end = resolve));
    const speakers = new Set<() => void>();
    const session: Session = {
      stillMine: () => session === running.session,
      assertMine: () => {
        if (!session.stillMine()) throw new Error('The session is over.');
      },
      ended,
      onEnd(speak) {
        speakers.add(speak);
        return () => void speakers.delete(speak);
      },
    };
    return {
      session,
      end() {
        speakers.forEach((speak) => speak());
        end();
      },
    };
  }

  return {
    begin(): void {
      running.end();
      running = start();
    },
    current: (): Session => running.session,
  };
}

const signIns = createSessions();

/** From sign-in to sign-out; renewed tokens belong to the same session. */
export const currentSession = signIns.current;

/** For the session's own code: what others still do for the last employee ends here. */
export const beginSession = signIns.begin;
