import { FCard, FEmpty } from '../../core/cards';
import type { DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import { RecordRow } from '../../core/RecordRow';
import { RowCard } from '../../core/RowCard';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';

export interface FisheriesInspectionsPanelProps {
  farm: FarmRecord;
  busy: boolean;
  fmtD: (date: DateInput) => string | null;
  /** Called once the user has confirmed. */
  onDelete: (inspectionId: string) => void;
}

export function FisheriesInspectionsPanel({ farm, fmtD }: FisheriesInspectionsPanelProps) {
  const { t, i18n } = useTranslation();
  const inspections = listOf(farm.inspections);
  if (!inspections.length) {
    return (
      <FCard>
        <FEmpty icon="clipboard-outline" label={t('fisheries.inspectionRound.empty')} />
      </FCard>
    );
  }
  return (
    <RowCard>
      {inspections.map(({ _id, inspectionKind, species, inspectorName, inspectedAt }, at) => (
        <RecordRow
          key={_id ?? at}
          divided={at > 0}
          title={i18n.tValue('fisheries.inspectionKind.', inspectionKind || 'purchase')}
          details={[
            joinFacts(
              species && i18n.tValue('fisheries.species.', species, species),
              inspectorName,
            ),
          ]}
          end={fmtD(inspectedAt) ?? '—'}
        />
      ))}
    </RowCard>
  );
}
