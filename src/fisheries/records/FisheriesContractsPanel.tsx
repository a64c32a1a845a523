import { FCard, FEmpty } from '../../core/cards';
import type { DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { RecordRow } from '../../core/RecordRow';
import { RowCard } from '../../core/RowCard';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { groupContractRounds } from '../domain/contracts';
import { inTons } from '../kit/units';

export interface FisheriesContractsPanelProps {
  farm: FarmRecord;
  busy: boolean;
  /** Called once the user has confirmed. */
  onDeleteContract?: (contractId: string) => void;
  fmtD: (date: DateInput) => string | null;
  canWrite?: boolean;
}

export function FisheriesContractsPanel({ farm, fmtD }: FisheriesContractsPanelProps) {
  const { t } = useTranslation();
  const rounds = groupContractRounds(farm.contracts);
  if (!rounds.length) {
    return (
      <FCard>
        <FEmpty icon="create-outline" label={t('fisheries.contractRound.empty')} />
      </FCard>
    );
  }
  return (
    <RowCard>
      {rounds.map(({ id, contractCode, createdAt, agreedTons, status }, at) => (
        <RecordRow
          key={id}
          divided={at > 0}
          title={contractCode || t('fisheries.contractRound.noCode')}
          details={[joinFacts(fmtD(createdAt) ?? '', inTons(agreedTons))]}
          end={t(`fisheries.contractRound.status.${status}`)}
        />
      ))}
    </RowCard>
  );
}
