/*
 * Reads the mission named in the route and hands it to the tabs, together with the loader so that
 * they can refresh it. Until there is a mission, a spinner or the loader's own failure screen
 * stands in for them.
 */
import { FullScreenSpinner } from '../../core/FullScreenSpinner';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { colors } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { readMission } from '../mission';
import type { ReceiptUpload } from '../routes';
import { MissionTabs } from './MissionTabs';

/** Another mission on the same screen starts anew, without the tab and the words of the last one. */
export function MissionDetailScreen({ route }: ScreenProps<'MissionDetail'>) {
  const { missionId, receiptUpload } = route.params ?? {};
  if (!missionId) return <FullScreenSpinner />;
  return <MissionDetail key={missionId} missionId={missionId} receiptUpload={receiptUpload} />;
}

interface MissionDetailProps {
  missionId: string;
  receiptUpload: ReceiptUpload | undefined;
}

function MissionDetail({ missionId, receiptUpload }: MissionDetailProps) {
  const { t } = useTranslation();
  // The id can't change during this component's life, because the key above mounts a new one.
  const loaded = useLoad(() => readMission(missionId));
  const { data: mission } = loaded;
  const lead = {
    title: t('nav.missionDetail'),
    subtitle: mission?.subject || mission?.city,
    icon: 'briefcase',
    accent: colors.systemOrange,
  } as const;
  // The tabs unmount whenever this holds, and their state goes with them.
  if (loaded.loading) return <FullScreenSpinner />;
  // Asks for the data, not for an error: a failed refresh that still has a mission keeps the tabs.
  if (!mission) return <LoadedScreen lead={lead} loaded={loaded} children={() => null} />;
  return (
    <MissionTabs
      missionId={missionId}
      mission={mission}
      loaded={loaded}
      lead={lead}
      receiptUpload={receiptUpload}
    />
  );
}
