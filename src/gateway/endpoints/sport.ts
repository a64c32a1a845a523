import { service } from '../service';
import { path, type Id } from '../url';

const sport = service('sport');

/** A session in the sports hall, as it stands for the user who asks. */
export interface SportSession {
  _id: string;
  sportType?: string;
  dateKey?: string;
  date?: string;
  note?: string;
  filled?: number;
  capacity?: number;
  registrants?: { userId?: string; name?: string }[];
  iAmRegistered?: boolean;
  /** The user may still withdraw. */
  canCancel?: boolean;
  registrationOpen?: boolean;
  /** Who signs up now can't withdraw any more. */
  pastCancelDeadline?: boolean;
  isFull?: boolean;
}

export const sportEndpoints = {
  getSportSessions: () => sport.get<SportSession[]>(path`/sessions`),
  registerSportSession: (id: Id) => sport.post(path`/sessions/${id}/register`),
  cancelSportRegistration: (id: Id) => sport.delete(path`/sessions/${id}/register`),
};
