/*
 * Shows one processing session with its totals, box weight, trucks and cartons. The session is
 * loaded once for the whole screen, and the parts below receive pieces of it together with the
 * same loaded record, so a change made in one of them can show in the others. The outer component
 * handles loading and the header, and the inner one lays out the data once it is there.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FSection } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { SoftBanner } from '../../../core/SoftBanner';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad, type Loaded } from '../../../core/useLoad';
import type { ProcessingSessionDetail } from '../../../gateway/endpoints/processingRecords';
import { truckKey } from '../../domain/processing';
import { BoxWeightCard } from './BoxWeightCard';
import { CartonList } from './CartonList';
import { CartonTotals } from './CartonTotals';
import { readSession } from './processingRecords';
import { TruckReceiptCard } from './TruckReceiptCard';
import { WaitingTruckCard } from './WaitingTruckCard';

/** One run of a factory: what it weighed, the trucks that it took in and the cartons made of them. */
export function ProcessingSessionScreen({ route }: ScreenProps<'ProcessingSession'>) {
  const { t } = useTranslation();
  const { factoryId, sessionId } = route.params;
  // The only load of the screen: trucks and cartons come with the session, not from requests of
  // their own.
  const session = useLoad(() => readSession(sessionId), { key: sessionId });
  // Before the data arrives the title is the general one. Afterwards it is the contract's name, or
  // the text for an untitled session if that is empty, so "untitled" never appears merely because
  // the load is still running.
  return (
    <LoadedScreen
      loaded={session}
      failed={t('processing.loadError')}
      lead={{
        title: session.data
          ? ownWords(session.data.contractName) || t('processing.untitled')
          : t('processing.title'),
        subtitle: formatDateTimeJalali(session.data?.occurredAt),
        icon: 'layers-outline',
        accent: F_ACCENT,
      }}
    >
      {(data) => <Session key={sessionId} factoryId={factoryId} session={data} loaded={session} />}
    </LoadedScreen>
  );
}

interface SessionProps {
  factoryId: string;
  session: ProcessingSessionDetail;
  /**
   * The source behind `session`, passed on so that the cards can write to it and show the result.
   */
  loaded: Loaded<ProcessingSessionDetail>;
}

function Session({ factoryId, session, loaded }: SessionProps) {
  const { t } = useTranslation();
  // The three lists pass through `listOf` first, so the code below can use `length` and `map`
  // without asking whether the record has them.
  const cartons = listOf(session.cartons);
  const inbound = listOf(session.inboundTrucks);
  const waiting = listOf(session.waitingTrucks);
  // The two groups of trucks treat emptiness differently: without inbound trucks a line says so
  // under the heading, while without waiting trucks the heading goes as well and nothing is left.
  // The totals get the same full list as `CartonList`, so narrowing the list further down doesn't
  // change them.
  return (
    <View style={styles.content}>
      <CartonTotals cartons={cartons} />
      <SoftBanner
        icon="desktop-outline"
        color={colors.systemOrange}
        title={t('processing.windowsOnly')}
        text={t('processing.scaleWindowsOnly')}
      />
      <BoxWeightCard session={session} loaded={loaded} />

      <FSection compact title={t('processing.inboundTrucks')} style={styles.section} />
      {inbound.length === 0 ? (
        <AppText style={styles.none}>{t('processing.noSessionTrucks')}</AppText>
      ) : (
        inbound.map((truck) => (
          <TruckReceiptCard
            key={truckKey(truck)}
            factoryId={factoryId}
            truck={truck}
            loaded={loaded}
          />
        ))
      )}

      {waiting.length > 0 ? (
        <FSection
          compact
          title={t('processing.waitingTrucks')}
          hint={t('processing.waitingHint')}
          style={styles.section}
        />
      ) : null}
      {waiting.map((truck) => (
        <WaitingTruckCard
          key={truckKey(truck)}
          sessionId={session._id}
          truck={truck}
          loaded={loaded}
        />
      ))}

      <FSection compact title={t('processing.cartonsTitle')} style={styles.section} />
      <CartonList cartons={cartons} loaded={loaded} />
    </View>
  );
}

/**
 * The gap of `content` already separates the parts, so a section heading adds only a little above
 * itself and nothing below, which keeps it close to what it introduces.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  section: { marginTop: spacing.sm, marginBottom: 0 },
  none: { ...typography.subhead, color: colors.secondaryLabel },
});
