import { FCard, FEmpty } from '../../core/cards';
import type { DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { RecordRow } from '../../core/RecordRow';
import { RowCard } from '../../core/RowCard';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { groupLabRounds, labDisplayName } from '../domain/labs';

export interface FisheriesLabsPanelProps {
  farm: FarmRecord;
  fmtD: (date: DateInput) => string | null;
}

export function FisheriesLabsPanel({ farm, fmtD }: FisheriesLabsPanelProps) {
  const { t } = useTranslation();
  const rounds = groupLabRounds(farm.labs);
  if (!rounds.length) {
    return (
      <FCard>
        <FEmpty icon="flask-outline" label={t('fisheries.labRound.empty')} />
      </FCard>
    );
  }
  return (
    <RowCard>
      {rounds.map(({ id, sentAt, labs, sampleCode, status }, at) => (
        <RecordRow
          key={id}
          divided={at > 0}
          title={fmtD(sentAt) ?? '—'}
          details={[joinFacts(...labs.map(labDisplayName)), sampleCode]}
          end={t(`fisheries.labRound.status.${status}`)}
        />
      ))}
    </RowCard>
  );
}
