/*
 * Shows a farm's contracts as a list of cards, or a card saying that there are none. The stored
 * contracts are first gathered into rounds, and a card's title, opening, editing, copying and
 * deletion all go by the round's `head` record. Nothing is written here: editing and copying lead
 * to the contract form, and a deletion is handed to the parent after the question. What a card
 * offers depends on `canWrite`, on whether the round is signed and on whether the parent takes
 * deletions.
 */
import { StyleSheet, View } from 'react-native';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { confirmRemoval } from '../../core/confirm';
import type { DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { joinFacts } from '../../core/joinFacts';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { spacing } from '../../core/theme';
import { toastError } from '../../core/toast';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { groupContractRounds, type ContractRound } from '../domain/contracts';
import { formatGroupedNumber } from '../domain/numbers';
import { RecordCard } from '../kit/RecordCard';
import { inTons } from '../kit/units';
import { contractPill, fishTypeText, totalPriceText } from './contracts/contractTexts';
import { linkedPurchaseText } from './linkedInspection';

export interface FisheriesContractsPanelProps {
  farm: FarmRecord;
  /**
   * Holds back the delete action alone; copying and editing stay open during a write.
   */
  busy: boolean;
  /** Called once the user has confirmed. */
  onDeleteContract?: (contractId: string) => void;
  fmtD: (date: DateInput) => string | null;
  /** Undefined until it is known. */
  canWrite: boolean | undefined;
}

export function FisheriesContractsPanel({
  farm,
  busy,
  onDeleteContract,
  fmtD,
  canWrite,
}: FisheriesContractsPanelProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const farmId = farm._id;
  // A round whose head yields no id is left out, because the card's actions and its detail screen
  // address the record by that id.
  const rounds = groupContractRounds(farm.contracts).filter(({ head }) => idOf(head._id));

  // The start date stands for the round; the expiry date takes its place when `fmtD` gives null
  // for the start, and an empty text when it gives null for both.
  const summaryOf = (round: ContractRound) =>
    joinFacts(
      ownWords(totalPriceText(round)),
      inTons(formatGroupedNumber(round.agreedTons)),
      fishTypeText(round.fishType),
      fmtD(round.startedAt) ?? fmtD(round.expiresAt) ?? '',
      ownWords(round.head.createdByName),
      linkedPurchaseText(farm, round.inspectionId, 'contractRound', fmtD),
      ownWords(round.head.notes),
    );
  // One of the two statuses is enough to lock the round, so a head marked signed locks it even if
  // the round's own status says otherwise.
  const isSigned = ({ head, status }: ContractRound) =>
    status === 'signed' || head.status === 'signed';
  // Checks the signature itself rather than relying on `locked`, so a press on a signed round
  // brings the explanation and never the form.
  const edit = (round: ContractRound) => {
    if (isSigned(round)) toastError(t('fisheries.contractRound.signedLocked'));
    else {
      const contractId = idOf(round.head._id);
      navigation.navigate('FisheriesContractForm', { farmId, contractId });
    }
  };
  const askToDelete = ({ head }: ContractRound) =>
    confirmRemoval(t('fisheries.deleteContractConfirm'), () => onDeleteContract?.(idOf(head._id)));
  // Copying is offered for signed rounds too: it passes `copyFromId` without a `contractId`, so
  // the form starts a new contract and leaves this one alone.
  const actionsOn = (round: ContractRound) => [
    {
      icon: 'copy-outline' as const,
      label: t('fisheries.contractRound.copyAsNew'),
      onPress: () =>
        navigation.navigate('FisheriesContractForm', { farmId, copyFromId: idOf(round.head._id) }),
    },
    {
      icon: 'create-outline' as const,
      label: t('fisheries.contractRound.edit'),
      locked: isSigned(round),
      onPress: () => edit(round),
    },
    ...(onDeleteContract
      ? [
          {
            icon: 'trash-outline' as const,
            label: t('common.delete'),
            danger: true,
            disabled: busy,
            onPress: () => askToDelete(round),
          },
        ]
      : []),
  ];

  // While `canWrite` is still undefined the heading keeps its ordinary lead, yet the cards have no
  // actions. The view-only lead needs an explicit false.
  return (
    <View>
      <FSection
        compact
        title={t('fisheries.contractRound.listTitle')}
        hint={t(`fisheries.contractRound.${canWrite === false ? 'viewOnlyLead' : 'lead'}`)}
        icon="create-outline"
      />
      {rounds.length ? (
        <View style={styles.cards}>
          {rounds.map((round) => (
            <RecordCard
              key={round.id}
              title={round.head.contractCode || t('fisheries.contractRound.noCode')}
              pill={contractPill(round)}
              summary={summaryOf(round)}
              onOpen={() =>
                navigation.navigate('FisheriesRecordDetail', {
                  farmId,
                  kind: 'contract',
                  recordId: idOf(round.head._id),
                })
              }
              actions={canWrite ? actionsOn(round) : []}
            />
          ))}
        </View>
      ) : (
        <FCard>
          <FEmpty icon="create-outline" label={t('fisheries.contractRound.empty')} />
        </FCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.sm } });
