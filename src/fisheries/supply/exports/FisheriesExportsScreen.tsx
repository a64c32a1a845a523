import { useState } from 'react';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import { listOf } from '../../../core/listOf';
import { SegmentTabs } from '../../../core/SegmentTabs';
import { useLoad } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import { NewShipment } from './NewShipment';
import { ShipmentCard } from './ShipmentCard';
import { isListed, type ShipmentFilter } from './shipments';

/** The organisation's shipments to Russia, each with everything that is still to be done for it. */
export function FisheriesExportsScreen() {
  const { t } = useTranslation();
  const list = useLoad(async () => listOf((await api.listFisheriesExports()).data), {
    once: true,
  });
  // What our own step has changed must not look like a colleague's work to the next one.
  const [isBehind, setBehind] = useState(false);
  const writing = useWrite('exports', {
    ...list,
    data: isBehind ? undefined : list.data,
    reload: async () => {
      setBehind(true);
      await list.read().then(
        () => setBehind(false),
        () => {},
      );
    },
  });
  const [filter, setFilter] = useState<ShipmentFilter>('all');
  const [expanded, setExpanded] = useState('');
  const [sealNumbers, setSealNumbers] = useState<Readonly<Record<string, string>>>({});

  return (
    <ListScreen
      lead={{
        title: t('fisheries.export.title'),
        subtitle: t('fisheries.export.subtitle'),
        icon: 'boat-outline',
        accent: F_ACCENT,
      }}
      list={{ ...list, data: list.data?.filter((shipment) => isListed(shipment, filter)) }}
      keyOf={({ _id }) => _id}
      failed={t('fisheries.loadError')}
      empty={{ label: t('fisheries.export.empty') }}
      top={
        <>
          <NewShipment writing={writing} />
          <SegmentTabs
            accent={F_ACCENT}
            active={filter}
            onChange={setFilter}
            tabs={[
              { id: 'all', label: t('fisheries.ui.segAll') },
              { id: 'active', label: t('fisheries.ui.segActive') },
              { id: 'done', label: t('fisheries.ui.segDone') },
            ]}
          />
        </>
      }
      row={(shipment) => {
        const { _id } = shipment;
        return (
          <ShipmentCard
            shipment={shipment}
            expanded={isSameId(_id, expanded)}
            onToggle={() => setExpanded(isSameId(_id, expanded) ? '' : _id)}
            writing={writing}
            sealNumber={sealNumbers[_id] ?? shipment.sealNumber ?? ''}
            onSealNumber={(text) => setSealNumbers((all) => ({ ...all, [_id]: text }))}
          />
        );
      }}
    />
  );
}
