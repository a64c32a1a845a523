import { todayGregorianTehran } from '../core/dates';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';

/** An answer that holds for the employee's day while no newer one can be had. */
function ofToday<Answer extends object>(ask: () => Promise<Answer>) {
  let held: { answer: Answer; isOfNow: () => boolean } | undefined;

  /** The last one of today, without asking. */
  const last = () => (held?.isOfNow() ? held.answer : undefined);

  async function read(): Promise<Answer> {
    const session = currentSession();
    const day = todayGregorianTehran();
    try {
      const answer = await ask();
      // All that is left of a page that came in place of an answer.
      if (Object.keys(answer).length === 0) return last() ?? answer;
      const isOfNow = () => session.stillMine() && day === todayGregorianTehran();
      if (session.stillMine()) held = { answer, isOfNow };
      return answer;
    } catch (error) {
      const answer = last();
      if (answer) return answer;
      throw error;
    }
  }

  return { read, last };
}

/** What tracking has to know also without a network: offline nobody is on leave all of a sudden. */
export const leaveToday = ofToday(() => api.getMyActiveLeave());
export const missionToday = ofToday(() => api.getMyActiveMission());
export const settingsToday = ofToday(() => api.getMySettings());
export const systemSettingsToday = ofToday(() => api.getSystemSettings());
export const workPlacesToday = ofToday(() => api.getWorkPlaces());
export const checksToday = ofToday(() => api.getMyTodayChecks());
export const userToday = ofToday(() => api.getMe());
