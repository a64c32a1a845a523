import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { FEmpty } from '../../core/cards';
import { FullScreenSpinner } from '../../core/FullScreenSpinner';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { refreshWith } from '../../core/refreshWith';
import { colors } from '../../core/theme';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { TicketChat } from './TicketChat';

/** Another mission's ticket on the same screen starts without the words of the last one. */
export function MissionTicketScreen({ route }: ScreenProps<'MissionTicket'>) {
  const missionId = route.params?.missionId;
  return missionId ? <MissionTicket key={missionId} missionId={missionId} /> : <NotFound />;
}

function MissionTicket({ missionId }: { missionId: string }) {
  const { t } = useTranslation();
  const mission = useLoad(async () => (await api.getMission(missionId)).data ?? null, {
    once: true,
  });
  // Anew on a return: a notification leads to the same ticket on another screen above this one.
  const ticket = useLoad(async () => (await api.getMissionTicket(missionId)).data ?? null);
  const opening = useAllLoaded([mission], [ticket]);

  // Later, a spinner in place of the ticket would take away what is being typed.
  if (opening.loading || mission.loading) return <FullScreenSpinner />;
  if (mission.data) {
    return <TicketChat missionId={missionId} mission={mission.data} ticket={ticket} />;
  }
  const isMissing = !mission.error || (mission.error as { status?: number }).status === 404;
  return isMissing ? (
    <NotFound />
  ) : (
    <LoadedScreen
      lead={{ title: t('nav.missionTicket'), accent: colors.systemBlue }}
      loaded={{ ...refreshWith(mission, ticket), data: undefined }}
      children={() => null}
    />
  );
}

function NotFound() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <View style={styles.notFound}>
      <FEmpty
        icon="briefcase-outline"
        label={t('missionTicket.missionNotFound')}
        actionLabel={t('common.back')}
        onAction={navigation.goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notFound: { flex: 1, justifyContent: 'center', backgroundColor: colors.background },
});
