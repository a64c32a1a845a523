/*
 * Shows a farm's laboratory records as cards, one for a round, or a card saying that there are
 * none. `groupLabRounds` decides which records belong together; the title, summary and pill are
 * then drawn from the round as a whole. Opening leads to the round by its own id, whereas editing
 * leads to the form of a single lab record within it.
 */
import { StyleSheet, View } from 'react-native';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { formatDateTimeJalali, type DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { joinFacts } from '../../core/joinFacts';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { spacing } from '../../core/theme';
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { groupLabRounds, labDisplayName, type LabRound } from '../domain/labs';
import { RecordCard } from '../kit/RecordCard';
import { roundPill, sampleText } from './labs/labTexts';
import { linkedPurchaseText } from './linkedInspection';

export interface FisheriesLabsPanelProps {
  farm: FarmRecord;
  /**
   * May be left out; it is used just for the text about the linked purchase, as the sending time
   * has its own formatter.
   */
  fmtD?: (date: DateInput) => string | null;
}

export function FisheriesLabsPanel({ farm, fmtD }: FisheriesLabsPanelProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const farmId = farm._id;
  const rounds = groupLabRounds(farm.labs);

  // Labs without a name are skipped before the rest are joined, so names A and B give "A + B" and
  // a missing one leaves no stray plus. If none has a name, the title falls back to one made from
  // the number of labs.
  const titleOf = ({ labs }: LabRound) =>
    labs.map(labDisplayName).filter(Boolean).map(ownWords).join(' + ') ||
    t('fisheries.labRound.roundTitle', { count: labs.length });
  // The number of labs is told from two upwards; for one lab the entry is false. Of the notes, the
  // first non-empty one among the labs speaks for the round.
  const summaryOf = (round: LabRound) =>
    joinFacts(
      formatDateTimeJalali(round.sentAt),
      round.labs.length > 1 && t('fisheries.labRound.labsCount', { count: round.labs.length }),
      linkedPurchaseText(farm, round.inspectionId, 'labRound', fmtD),
      sampleText(round),
      ownWords(round.labs.find(({ notes }) => notes)?.notes),
    );
  const open = ({ id }: LabRound) =>
    navigation.navigate('FisheriesLabRoundDetail', { farmId, roundId: id });
  // The form takes one lab record, so the first of the round is used. If the round is empty or
  // that record has no id, the round's detail screen opens instead of a form without a subject.
  const edit = (round: LabRound) => {
    const labId = idOf(round.labs[0]?._id);
    if (labId) navigation.navigate('FisheriesLabForm', { farmId, labId });
    else open(round);
  };

  return (
    <View>
      <FSection
        compact
        title={t('fisheries.labRound.listTitle')}
        hint={t('fisheries.labRound.lead')}
        icon="flask-outline"
      />
      {rounds.length ? (
        <View style={styles.cards}>
          {rounds.map((round) => (
            <RecordCard
              key={round.id}
              title={titleOf(round)}
              pill={roundPill(round)}
              summary={summaryOf(round)}
              photo={round.boxCodePhoto}
              onOpen={() => open(round)}
              actions={[
                {
                  icon: 'create-outline',
                  label: t('fisheries.labRound.edit'),
                  onPress: () => edit(round),
                },
              ]}
            />
          ))}
        </View>
      ) : (
        <FCard>
          <FEmpty icon="flask-outline" label={t('fisheries.labRound.empty')} />
        </FCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.sm } });
