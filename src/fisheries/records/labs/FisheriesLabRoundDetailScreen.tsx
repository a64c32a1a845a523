import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard, FEmpty, FPill, FSection } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { useTranslation } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { joinFacts } from '../../../core/joinFacts';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { useMainNavigation, type ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { Photo } from '../../../core/Photo';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { groupLabRounds, labDisplayName, type LabRound } from '../../domain/labs';
import { RecordCard } from '../../kit/RecordCard';
import { useFarm } from '../../kit/useFarm';
import { linkedPurchaseText } from '../linkedInspection';
import { resultPill, roundPill, sampleCodeText, sampleText, vetPhoneText } from './labTexts';

/** What went to the laboratories together, and what each of them found. */
export function FisheriesLabRoundDetailScreen({ route }: ScreenProps<'FisheriesLabRoundDetail'>) {
  const { t } = useTranslation();
  const { farmId, roundId } = route.params;
  const { loaded, farm } = useFarm(farmId);
  const round = useRound(farm, roundId);
  return (
    <LoadedScreen
      lead={{
        title: t('fisheries.labRound.detailTitle'),
        subtitle: loaded.data?.name,
        icon: 'flask-outline',
        accent: F_ACCENT,
      }}
      loaded={loaded}
      failed={t('fisheries.loadError')}
    >
      {(record) => (
        <View style={styles.content}>
          {round ? (
            <LabRoundView farm={record} round={round} />
          ) : (
            <FEmpty icon="flask-outline" label={t('fisheries.labRound.empty')} />
          )}
        </View>
      )}
    </LoadedScreen>
  );
}

/** An old round is named after the time of its records, which their first result may change. */
function useRound(farm: FarmRecord | undefined, roundId: string): LabRound | undefined {
  const [known, setKnown] = useState('');
  const rounds = groupLabRounds(farm?.labs);
  const round =
    rounds.find(({ id }) => id === roundId) ??
    rounds.find(({ labs }) => labs.some((lab) => isSameId(lab, known)));
  const labId = idOf(round?.labs[0]);
  if (labId && labId !== known) setKnown(labId);
  return round;
}

function LabRoundView({ farm, round }: { farm: FarmRecord; round: LabRound }) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const lines = [
    joinFacts(
      formatDateTimeJalali(round.sentAt),
      linkedPurchaseText(farm, round.inspectionId, 'labRound'),
    ),
    sampleCodeText(round),
    vetPhoneText(round),
  ].filter(Boolean);
  return (
    <>
      <FCard style={styles.card}>
        <SideBySide style={styles.head}>
          <AppText style={styles.title}>
            {t('fisheries.labRound.labsCount', { count: round.labs.length })}
          </AppText>
          <FPill {...roundPill(round)} />
        </SideBySide>
        {lines.map((line) => (
          <AppText key={line} style={styles.line}>
            {line}
          </AppText>
        ))}
        {round.boxCodePhoto ? (
          <Photo uri={round.boxCodePhoto} label={t('fisheries.labRound.boxCodePhoto')} />
        ) : null}
      </FCard>
      <FSection
        compact
        title={t('fisheries.labRound.labsInRound')}
        icon="beaker-outline"
        style={styles.section}
      />
      {round.labs.map((lab, index) => (
        <RecordCard
          key={idOf(lab._id) || index}
          title={ownWords(labDisplayName(lab))}
          pill={resultPill(lab)}
          summary={joinFacts(
            sampleText(lab),
            ownWords(lab.notes),
            t('fisheries.labRound.tapToEditResult'),
          )}
          photo={lab.boxCodePhoto}
          onOpen={() =>
            navigation.navigate('FisheriesLabForm', { farmId: farm._id, labId: idOf(lab._id) })
          }
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  card: { gap: spacing.xs },
  head: { gap: spacing.sm },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
  line: { ...typography.footnote, color: colors.secondaryLabel },
  section: { marginTop: spacing.sm, marginBottom: 0 },
});
