import { useState } from 'react';
import { useTranslation } from '../../../core/i18n';
import { added, changed } from '../../../core/proofs';
import { useDraft } from '../../../core/useDraft';
import { api } from '../../../gateway/api';
import { holds } from '../../domain/edits';
import {
  byId,
  commercialData,
  emptyShipment,
  exportBody,
  shipmentProblems,
  type Writing,
} from './shipments';

/**
 * The form of a new shipment, whose values outlast its closing. A shipment goes out in two
 * requests: where only the second one fails, the shipment is there, and the form asks for no more
 * than its commercial data.
 */
export function useNewShipment({ write }: Writing) {
  const { t } = useTranslation();
  const form = useDraft(emptyShipment(), shipmentProblems);
  const [isOpen, setOpen] = useState(false);
  /** The id of a shipment that lacks its commercial data. */
  const [unfinished, setUnfinished] = useState('');

  const save = async () => {
    const { draft } = form;
    if (!form.check()) return;
    const shipment = exportBody(draft);
    const commercial = commercialData(draft);
    const saving = { key: 'create', failed: t('fisheries.saveError') };
    const saved = t('fisheries.saved');
    let id = unfinished;
    if (!id) {
      const created = await write({
        ...saving,
        request: () => api.createFisheriesExport(shipment),
        proof: added((all) => all, shipment, holds),
        done: commercial ? undefined : saved,
      });
      if (!created) return;
      id = created.id;
    }
    if (id && commercial) {
      setUnfinished(id);
      const finished = await write({
        ...saving,
        request: () => api.updateFisheriesExport(id, commercial),
        proof: changed(
          (all) => all.find(byId(id)),
          (now) => holds(now, commercial),
        ),
        done: saved,
      });
      if (!finished) return;
    }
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
