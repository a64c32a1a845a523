import { service } from '../service';
import { path, type Id } from '../url';

const sport = service('sport');

export const sportEndpoints = {
  getSportSessions: <T>() => sport.get<T>(path`/sessions`),
  registerSportSession: <T>(id: Id) => sport.post<T>(path`/sessions/${id}/register`),
  cancelSportRegistration: <T>(id: Id) => sport.delete<T>(path`/sessions/${id}/register`),
};
