export function initialState() {
  return { missions: [] };
}

export const routes = {
  /** @type {Answers<'getMyActiveMission'>} */
  'GET /missions/my-active': ({ user, state }) => ({ data: activeMission(state, user._id) }),
};

/** The mission that the employee is on now, or null. */
export function activeMission(state, userId) {
  const mission = state.attendance.missions.find(
    ({ creatorId, status }) => status === 'IN_PROGRESS' && (creatorId?._id ?? creatorId) === userId,
  );
  return mission ?? null;
}
