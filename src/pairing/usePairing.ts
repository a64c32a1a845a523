import { useState } from 'react';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import type { MainRoutes } from '../core/navigation/MainRoutes';
import { untold } from '../core/proofs';
import { useCodeInView } from '../core/useCodeInView';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import { isRefusal } from '../gateway/failures';
import {
  parsePairingPayload,
  requestOfRoute,
  typedPairingCode,
  type PairingRequest,
} from './pairing';

export type PairingMode = 'scan' | 'code';

const CAMERA_START_MS = 2000;

/** Codes that went out without an answer: each serves once, maybe that time. */
const unclearCodes = new Set<string>();

const openingState = (params: MainRoutes['DesktopPairing']) => {
  const pending = requestOfRoute(params);
  const mode: PairingMode = pending && !pending.pairingId ? 'code' : 'scan';
  return { mode, pending, error: '' };
};

/** One request at a time: while it waits for the answer, further codes are ignored. */
export function usePairing(params: MainRoutes['DesktopPairing']) {
  const { t } = useTranslation();
  const [state, setState] = useState(() => openingState(params));
  const [typed, setTyped] = useState('');
  const { busy, write } = useWrite('computer sign-in');
  const codes = useCodeInView();

  // A pressed notification may bring the next request while the screen is open.
  const opening = JSON.stringify([params?.pairingId, params?.code, params?.deviceName]);
  const [openedWith, setOpenedWith] = useState(opening);
  if (opening !== openedWith) {
    setOpenedWith(opening);
    if (requestOfRoute(params)) setState(openingState(params));
  }

  const scan = (text: string) => {
    const pending = codes.comes(text) ? parsePairingPayload(text) : null;
    if (pending) {
      setState((before) => (before.pending ? before : { ...before, pending, error: '' }));
    }
  };

  const cancel = () => {
    codes.holdOver(CAMERA_START_MS);
    setState((before) => ({ ...before, pending: null, error: '' }));
  };

  const chooseMode = (mode: PairingMode) => {
    codes.forget();
    setState({ mode, pending: null, error: '' });
  };

  const submitCode = () => {
    const code = typedPairingCode(typed);
    setState((before) =>
      code
        ? { ...before, pending: { code, deviceName: t('desktopPairing.unknownDevice') }, error: '' }
        : { ...before, error: t('desktopPairing.codeTooShort') },
    );
  };

  const approve = async (request: PairingRequest) => {
    const { pairingId, code } = request;
    if (!code || busy) return;
    const update = (change: { pending?: null; error: string }) =>
      setState((before) => (before.pending === request ? { ...before, ...change } : before));
    update({ error: '' });
    let error = t('desktopPairing.unclear');
    const approved = await write({
      request: () =>
        pairingId
          ? api.approveDesktopPairing(pairingId, code)
          : api.approveDesktopPairingByCode(code),
      proof: untold,
      done: t('desktopPairing.success'),
      failed: (failure) => {
        error =
          isRefusal(failure) && unclearCodes.has(code)
            ? t('desktopPairing.codeUsed')
            : failureText(failure, t('desktopPairing.failed'));
        return error;
      },
    });
    if (!approved) {
      if (error === t('desktopPairing.unclear')) unclearCodes.add(code);
      update({ error });
      return;
    }
    codes.holdOver(CAMERA_START_MS);
    update({ pending: null, error: '' });
    // The next computer's code may be under way already.
    setTyped((now) => (now === typed ? '' : now));
  };

  return {
    ...state,
    typed,
    busy,
    setTyped: (text: string) => setTyped(text.toUpperCase()),
    setMode: chooseMode,
    cancel,
    scan,
    submitCode,
    approve,
  };
}
