import { api } from '../gateway/api';

/** The user's signature as the address of a picture; empty while there is none. */
export const readSignature = async (): Promise<string> =>
  (await api.getCorrespondenceSignature()).data?.letterSignatureDataUrl?.trim() ?? '';
