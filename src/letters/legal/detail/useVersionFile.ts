import { useEffect, useRef, useState } from 'react';
import { failureText } from '../../../core/failureText';
import { useTranslation } from '../../../core/i18n';
import { toastError } from '../../../core/toast';
import { api } from '../../../gateway/api';
import type { ContractVersion } from '../../../gateway/endpoints/legal';
import { openAddress } from '../../../platform/linking';

/** Opens the version that was pressed last: a picture here, a link outside the app. */
export function useVersionFile(
  requestId: string,
  onPicture: (version: ContractVersion, picture: string) => void,
) {
  const { t } = useTranslation();
  const [openingId, setOpeningId] = useState<string>();
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const open = async (version: ContractVersion) => {
    const turn = ++newest.current;
    const isWanted = () => turn === newest.current;
    setOpeningId(version._id);
    try {
      const { data } = await api.getLegalContractVersionFile(requestId, version._id);
      if (!isWanted()) return;
      const file = data?.fileData;
      if (!file) toastError(t('legal.detail.noFile'));
      else if (file.startsWith('data:image')) onPicture(version, file);
      else if (/^https?:/i.test(file)) await openAddress(file);
      else toastError(t('legal.detail.openFileHint'));
    } catch (failure) {
      if (isWanted()) toastError(failureText(failure, t('legal.detail.openFailed')));
    } finally {
      if (isWanted()) setOpeningId(undefined);
    }
  };

  return { openingId, open };
}
