import type { MovingBodies } from '../drawing/TableSoccerLivePieces';
import type { TableSoccerBody, TableSoccerMatchState } from '../rules/engine';

/** What people read of a match, apart from where its pieces are. */
export type MatchFacts = Pick<TableSoccerMatchState, 'phase' | 'turn' | 'winner' | 'goldenGoal'> & {
  home: number;
  away: number;
};

/**
 * Carries a match to what draws it. The match changes in place many times a second; the pieces
 * follow every `changed`, while the screen around them is drawn again only for new facts.
 */
export class MatchFeed implements MovingBodies {
  #match: TableSoccerMatchState | null;
  #facts: MatchFacts | null;
  readonly #listeners = new Set<() => void>();

  constructor(match: TableSoccerMatchState | null = null) {
    this.#match = match;
    this.#facts = match && factsOf(match);
  }

  get match(): TableSoccerMatchState | null {
    return this.#match;
  }

  get bodies(): readonly TableSoccerBody[] {
    return this.#match?.bodies ?? [];
  }

  readonly selectedId = (): string | null => this.#match?.selectedId ?? null;
  readonly facts = (): MatchFacts | null => this.#facts;

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
    };
  };

  show(match: TableSoccerMatchState | null): void {
    this.#match = match;
    this.changed();
  }

  changed(): void {
    const facts = this.#match && factsOf(this.#match);
    if (!areEqual(facts, this.#facts)) this.#facts = facts;
    for (const listener of [...this.#listeners]) listener();
  }
}

const factsOf = ({
  phase,
  turn,
  winner,
  goldenGoal,
  score,
}: TableSoccerMatchState): MatchFacts => ({
  phase,
  turn,
  winner,
  goldenGoal,
  home: score.home,
  away: score.away,
});

function areEqual(a: MatchFacts | null, b: MatchFacts | null): boolean {
  if (!a || !b) return a === b;
  return (Object.keys(a) as (keyof MatchFacts)[]).every((name) => a[name] === b[name]);
}
