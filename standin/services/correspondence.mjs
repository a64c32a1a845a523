import { refuse } from '../http.mjs';
import { initialSignatures } from '../organisation.mjs';

export function initialState() {
  return { letters: [], signatures: initialSignatures() };
}

export const routes = {
  /** @type {Answers<'getCorrespondenceUnreadCounts'>} */
  'GET /letters/unread-counts': ({ user, state }) => {
    const count = (folder) =>
      state.correspondence.letters.filter((letter) =>
        (letter.recipients ?? []).some(
          ({ userId, type, readAt }) =>
            (userId?._id ?? userId) === user._id &&
            (type === 'cc') === (folder === 'cc') &&
            !readAt,
        ),
      ).length;
    return { data: { inbox: count('inbox'), cc: count('cc') } };
  },

  /** @type {Answers<'getCorrespondenceSignature'>} */
  'GET /settings/signature': ({ user, state }) => ({
    data: { letterSignatureDataUrl: state.correspondence.signatures[user._id] ?? '' },
  }),

  /** @type {Answers<'updateCorrespondenceSignature'>} */
  'PUT /settings/signature': ({ user, state, body }) => {
    const image = body.letterSignatureDataUrl;
    const valid = image === '' || /^data:image\/png;base64,[\w+/]+=*$/.test(String(image));
    if (!valid) refuse(400, 'The signature has to be a PNG image');
    state.correspondence.signatures[user._id] = image;
    return { data: { letterSignatureDataUrl: image } };
  },
};
