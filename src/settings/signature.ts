import { api } from '../gateway/api';
import { answered } from '../gateway/failures';

/** The user's signature as the address of a picture; empty while there is none. */
export const readSignature = async (): Promise<string> =>
  (await answered(api.getCorrespondenceSignature())).data?.letterSignatureDataUrl?.trim() ?? '';
