import { useState } from 'react';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import type { MainRoutes } from '../core/navigation/MainRoutes';
import { toastError, toastSuccess } from '../core/toast';
import { api } from '../gateway/api';
import {
  parsePairingPayload,
  requestOfRoute,
  typedPairingCode,
  type PairingRequest,
} from './pairing';

export type PairingMode = 'scan' | 'code';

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
  const [busy, setBusy] = useState(false);

  // A pressed notification may bring the next request while the screen is open.
  const opening = JSON.stringify([params?.pairingId, params?.code, params?.deviceName]);
  const [openedWith, setOpenedWith] = useState(opening);
  if (opening !== openedWith) {
    setOpenedWith(opening);
    if (requestOfRoute(params)) setState(openingState(params));
  }

  const scan = (text: string) => {
    const pending = parsePairingPayload(text);
    if (pending) {
      setState((before) => (before.pending ? before : { ...before, pending, error: '' }));
    }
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
    if (!code) return;
    const update = (change: { pending?: null; error: string }) =>
      setState((before) => (before.pending === request ? { ...before, ...change } : before));
    setBusy(true);
    update({ error: '' });
    try {
      if (pairingId) await api.approveDesktopPairing(pairingId, code);
      else await api.approveDesktopPairingByCode(code);
      toastSuccess(t('desktopPairing.success'));
      update({ pending: null, error: '' });
      setTyped('');
    } catch (failure) {
      const error = failureText(failure, t('desktopPairing.failed'));
      update({ error });
      toastError(error);
    } finally {
      setBusy(false);
    }
  };

  return {
    ...state,
    typed,
    busy,
    setTyped: (text: string) => setTyped(text.toUpperCase()),
    setMode: (mode: PairingMode) => setState({ mode, pending: null, error: '' }),
    cancel: () => setState((before) => ({ ...before, pending: null, error: '' })),
    scan,
    submitCode,
    approve,
  };
}
