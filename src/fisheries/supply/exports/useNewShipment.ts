import { useState } from 'react';
import { useTranslation } from '../../../core/i18n';
import { toastError } from '../../../core/toast';
import { useDraft } from '../../../core/useDraft';
import { useFiling } from '../../../core/useFiling';
import { api } from '../../../gateway/api';
import { holds, sendOnce } from '../../kit/sendOnce';
import {
  commercialData,
  emptyShipment,
  exportBody,
  isSameShipment,
  readShipment,
  unreadableIn,
  type Writing,
} from './shipments';

/**
 * The form of a new shipment, whose values outlast its closing. A shipment goes out in two
 * requests: where only the second one fails, the shipment is there, and the form asks for no more
 * than its commercial data.
 */
export function useNewShipment({ write }: Writing, reload: () => Promise<void>) {
  const { t } = useTranslation();
  const form = useDraft(emptyShipment());
  const [isOpen, setOpen] = useState(false);
  /** The id of a shipment that lacks its commercial data. */
  const [unfinished, setUnfinished] = useState('');
  const file = useFiling({
    file: api.createFisheriesExport,
    list: api.listFisheriesExports,
    isSame: isSameShipment,
  });

  const save = async () => {
    const { draft } = form;
    const unreadable = unreadableIn(draft, t);
    if (unreadable) {
      toastError(unreadable);
      return;
    }
    const commercial = commercialData(draft);
    const saved = await write(async () => {
      const id = unfinished || (await file(exportBody(draft)));
      if (!id || !commercial) return;
      try {
        await sendOnce(
          () => api.updateFisheriesExport(id, commercial),
          async () => holds(await readShipment(id), commercial),
        );
      } catch (failure) {
        setUnfinished(id);
        await reload();
        throw failure;
      }
    }, 'create');
    if (!saved) return;
    setUnfinished('');
    setOpen(false);
  };

  return {
    form,
    isOpen,
    setOpen,
    save,
    isUnfinished: unfinished !== '',
    /** Leaves the unfinished one as it is. */
    startAnother: () => setUnfinished(''),
  };
}
