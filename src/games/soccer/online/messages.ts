/*
 * The types of everything that passes between the app and the games service. The two event maps go
 * from an event's name to its payload, and the socket client derives its handlers and its sending
 * from them, so a wrong name or payload fails to compile.
 */
import type { TableSoccerMatchState } from '../rules/engine';
import type { Team } from '../rules/geometry';

export interface TableSoccerPlayer {
  /**
   * May come as a number or a string, so compare it as a string.
   */
  userId?: string | number;
  name?: string;
  team?: Team;
  formationId?: string;
  rematchReady?: boolean;
}

export interface TableSoccerRoom {
  code?: string;
  status?: 'waiting' | 'playing' | 'finished';
  players?: TableSoccerPlayer[];
  spectatorCount?: number;
}

/** In the service's frame, until `scaleMatchToDisplay` has brought it onto the screen's field. */
export type TableSoccerServerState = Omit<TableSoccerMatchState, 'score'> & {
  /**
   * Taken out of the match state and put back as optional: a reader has to allow for a state
   * without a score.
   */
  score?: Record<Team, number>;
  players?: TableSoccerPlayer[];
};

/** What the games service tells; "connect" and the other two of its kind come from the line itself. */
export interface TableSoccerServerEvents {
  connect: undefined;
  disconnect: string;
  connect_error: { message?: string };
  connected: { resumed?: boolean } | undefined;
  room_joined: TableSoccerRoom;
  room_updated: TableSoccerRoom;
  match_started: TableSoccerRoom;
  rematch_started: TableSoccerRoom;
  match_state: TableSoccerServerState;
  /**
   * For events typed as unknown, the news is the event itself; a handler must check the payload
   * before using it.
   */
  shot_started: unknown;
  your_turn: unknown;
  queue_joined: unknown;
  tournament_queue_joined: unknown;
  queue_left: unknown;
  match_finished: { winner: Team; score: Record<Team, number> };
  rematch_status: { players?: TableSoccerPlayer[] };
  opponent_disconnected: unknown;
  opponent_reconnected: unknown;
  opponent_left: unknown;
  spectator_joined: TableSoccerRoom;
  spectator_count: { count?: number };
  error_message: { message?: string };
}

/**
 * An event marked undefined is sent without a payload, and the client's send function then accepts
 * no further argument.
 */
export interface TableSoccerClientEvents {
  join_queue: { formationId: string };
  cancel_queue: undefined;
  create_room: { formationId: string; inviteUserId?: string; inviteName?: string };
  join_room: { code: string; formationId: string };
  join_spectate: { code: string };
  join_challenge_match: { challengeId: string; formationId: string };
  join_tournament_match: { formationId: string };
  set_formation: { formationId: string };
  /**
   * Sent just as given, so direction and power must already be in the service's measure.
   */
  shot: { discId: string; dx: number; dy: number; power: number };
  request_rematch: undefined;
  leave: undefined;
}
