export function initialState() {
  return { advances: [] };
}

export const routes = {
  /** @type {Answers<'getMyAdvanceRequests'>} */
  'GET /advance/requests': ({ user, state }) => ({
    data: state.finance.advances.filter(({ userId }) => userId === user._id),
  }),
};
