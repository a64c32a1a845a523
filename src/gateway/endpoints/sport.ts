import { service } from '../service';
import { path, type Id } from '../url';

const sport = service('sport');

export const sportEndpoints = {
  getSportSessions: () => sport.get(path`/sessions`),
  registerSportSession: (id: Id) => sport.post(path`/sessions/${id}/register`),
  cancelSportRegistration: (id: Id) => sport.delete(path`/sessions/${id}/register`),
};
