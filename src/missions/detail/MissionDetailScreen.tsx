import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { FullScreenSpinner } from '../../core/FullScreenSpinner';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { ExpensesTab } from '../expenses/ExpensesTab';
import { loadMissionTaxiExpenseDraft, type MissionTab } from '../expenses/expenseDrafts';
import { useExpenseForm } from '../expenses/useExpenseForm';
import type { ReceiptUpload } from '../routes';
import { MissionDetailSegmentTabs } from './MissionDetailSegmentTabs';
import { missionRights } from './rights';
import { offeredTabs } from './tabs';

const TAB_LABELS = {
  overview: 'missionDetail.tabOverview',
  actions: 'missionDetail.tabActions',
  expenses: 'missionDetail.tabExpenses',
} as const satisfies Record<MissionTab, string>;

/** Another mission on the same screen starts anew, without the tab and the words of the last one. */
export function MissionDetailScreen({ route }: ScreenProps<'MissionDetail'>) {
  const { missionId, receiptUpload } = route.params ?? {};
  if (!missionId) return <FullScreenSpinner />;
  return <MissionDetail key={missionId} missionId={missionId} receiptUpload={receiptUpload} />;
}

interface MissionDetailProps {
  missionId: string;
  receiptUpload?: ReceiptUpload;
}

async function readMission(id: string): Promise<MissionRecord> {
  const { data } = await api.getMission(id);
  if (!data) throw new Error();
  return data;
}

function MissionDetail({ missionId, receiptUpload }: MissionDetailProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const loaded = useLoad(() => readMission(missionId));
  const { busy, send } = useSend();
  const [tab, showTab] = useState(
    () => loadMissionTaxiExpenseDraft(missionId)?.activeTab ?? 'overview',
  );
  const form = useExpenseForm({ missionId, tab, showTab, receiptUpload });

  if (loaded.loading) return <FullScreenSpinner />;
  return (
    <LoadedScreen
      loaded={loaded}
      lead={{
        title: t('nav.missionDetail'),
        subtitle: loaded.data?.subject || loaded.data?.city,
        icon: 'briefcase',
        accent: colors.systemOrange,
      }}
    >
      {(mission) => {
        const rights = missionRights(user, mission);
        const tabs = offeredTabs(mission, rights, form.isOpen);
        const shown = tabs.includes(tab) ? tab : 'overview';
        return (
          <View style={{ gap: spacing.md }}>
            <MissionDetailSegmentTabs
              tabs={tabs.map((id) => ({ id, label: t(TAB_LABELS[id]) }))}
              active={shown}
              onChange={showTab}
            />
            {shown === 'overview' ? (
              <FCard>
                <AppText>{mission.subject}</AppText>
              </FCard>
            ) : null}
            {shown === 'expenses' ? (
              <ExpensesTab
                mission={mission}
                rights={rights}
                form={form}
                busy={busy}
                runBusy={send}
                reload={loaded.reload}
              />
            ) : null}
          </View>
        );
      }}
    </LoadedScreen>
  );
}
