import { initialFisheriesProfiles } from '../organisation.mjs';

export function initialState() {
  return { profiles: initialFisheriesProfiles() };
}

export const routes = {
  'GET /me': ({ user, state }) => {
    const { profiles } = state.fisheries;
    const { id, isOffice, capabilities } = profiles.find((profile) => profile.id === user._id);
    return {
      data: {
        id,
        isOffice,
        myCapabilities: Object.fromEntries(capabilities.map((name) => [name, true])),
        inspectorPool: profiles
          .filter(({ isInspector }) => isInspector)
          .map((inspector) => ({ userId: inspector.id, name: inspector.name })),
      },
    };
  },
};
