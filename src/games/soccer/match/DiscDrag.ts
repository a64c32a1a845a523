import { feedbackSelectDisc } from '../../feedback';
import type { DiscDragHandlers } from '../drawing/TableSoccerDiscHitLayer';
import type { LiveAimControl } from '../drawing/TableSoccerLiveAim';
import type { AiShot } from '../rules/computer';
import type { TableSoccerMatchState } from '../rules/engine';
import { aimFromDrag, shotFromDrag } from '../rules/slingshot';
import type { MatchFeed } from './MatchFeed';

interface DiscDragOptions {
  feed: MatchFeed;
  aim: { readonly current: LiveAimControl | null };
  mayAim: (match: TableSoccerMatchState) => boolean;
  /** Whoever plays the match may still refuse it. */
  shoot: (shot: AiShot) => void;
}

/** Turns the pull of a finger on a disc into a shot. */
export class DiscDrag implements DiscDragHandlers {
  readonly #options: DiscDragOptions;
  /** A drag that may end in a shot. */
  #armed = false;
  #pendingShot: AiShot | null = null;

  constructor(options: DiscDragOptions) {
    this.#options = options;
  }

  readonly onDragStart = (discId: string) => {
    // A drag whose match ended under the finger may have left its shot behind.
    this.#pendingShot = null;
    const { match } = this.#options.feed;
    if (!match || !this.#options.mayAim(match)) return;
    this.#armed = true;
    feedbackSelectDisc();
    this.#select(discId);
  };

  readonly onDragMove = (discId: string, x: number, y: number) => {
    // Who pulls while the pieces still roll must see the aim once the turn has come.
    if (!this.#armed) this.onDragStart(discId);
    const disc = this.#armed && this.#discOf(discId);
    if (!disc) return;
    const shot = shotFromDrag(disc, x, y);
    this.#pendingShot = shot && { discId, ...shot };
    this.#options.aim.current?.show(aimFromDrag(disc, x, y));
  };

  readonly onDragEnd = (discId: string, x: number, y: number) => {
    const disc = this.#discOf(discId);
    const released = disc && shotFromDrag(disc, x, y);
    const shot = this.#pendingShot ?? (released && { discId, ...released });
    this.letGo();
    if (shot) this.#options.shoot(shot);
    this.#select(null);
  };

  readonly onDragCancel = () => {
    if (!this.#armed) return;
    this.letGo();
    this.#select(null);
  };

  letGo(): void {
    this.#armed = false;
    this.#pendingShot = null;
    this.#options.aim.current?.hide();
  }

  #discOf(discId: string) {
    return this.#options.feed.bodies.find(({ id }) => id === discId);
  }

  #select(discId: string | null) {
    const { feed } = this.#options;
    if (feed.match) feed.match.selectedId = discId;
    feed.changed();
  }
}
