import type { TableSoccerMatchState } from '../rules/engine';
import { PHASE } from '../rules/geometry';
import type { MatchFeed } from './MatchFeed';

/** How often the service tells of rolling pieces. */
const STATE_MS = 50;

/** Shows a newer state; rolling pieces get there evenly, not in twenty jerks a second. */
export function glideTo(feed: MatchFeed, match: TableSoccerMatchState): void {
  const before = new Map(feed.bodies.map((body) => [body.id, body]));
  const moves = match.bodies.flatMap((body) => {
    const from = before.get(body.id);
    return from ? [{ body, from: { x: from.x, y: from.y }, to: { x: body.x, y: body.y } }] : [];
  });
  const place = (share: number) => {
    for (const { body, from, to } of moves) {
      body.x = from.x + (to.x - from.x) * share;
      body.y = from.y + (to.y - from.y) * share;
    }
  };
  const rolls = match.phase === PHASE.SIMULATING && moves.length > 0;
  if (rolls) place(0);
  feed.show(match);
  if (!rolls) return;

  let startedAt: number | undefined;
  const onFrame = (now: number) => {
    // A newer state goes on from where the pieces are.
    if (feed.match !== match) return;
    startedAt ??= now;
    const share = Math.min(1, (now - startedAt) / STATE_MS);
    place(share);
    feed.changed();
    if (share < 1) requestAnimationFrame(onFrame);
  };
  requestAnimationFrame(onFrame);
}
