/*
 * Stores one signature picture for each user, under the user's id, where the code for letters
 * finds it by the sender.
 */
import { refuse } from '../http.mjs';
import { initialSignatures } from '../organisation.mjs';

export function initialState() {
  return { signatures: initialSignatures() };
}

export const routes = {
  /** @type {Answers<'getCorrespondenceSignature'>} */
  'GET /settings/signature': ({ user, state }) => ({
    data: { letterSignatureDataUrl: state.correspondence.signatures[user._id] ?? '' },
  }),

  /** @type {Answers<'updateCorrespondenceSignature'>} */
  'PUT /settings/signature': ({ user, state, body }) => {
    const image = body.letterSignatureDataUrl;
    // The pattern has to match from prefix to padding, so a JPEG is refused. It judges the form
    // only; the picture isn't decoded.
    const valid = image === '' || /^data:image\/png;base64,[\w+/]+=*$/.test(String(image));
    if (!valid) refuse(400, 'The signature has to be a PNG image');
    state.correspondence.signatures[user._id] = image;
    return { data: { letterSignatureDataUrl: image } };
  },
};
