/*
 * Switches between the weekly budget and `HiddenModule` by a channel flag. The weekly budget holds
 * the state shared by its two views: the chosen organisation, the year and week texts, and the id
 * of the open period. The list is loaded here and not in `PeriodList`, so an open period can ask
 * for a reload through `onChange` while the list is off screen.
 */
import { useState } from 'react';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { SHOW_BUDGET_IN_APP } from '../../core/moduleChannels';
import { ScreenScrollLayout } from '../../core/ScreenScrollLayout';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { useAuth } from '../../session/AuthProvider';
import { HiddenModule } from '../../core/navigation/HiddenModule';
import { organizationChoices } from '../organizations';
import { isoWeekOf } from './budget';
import { PeriodList } from './PeriodList';
import { PeriodScreen } from './PeriodScreen';

export const BudgetScreen = () => (SHOW_BUDGET_IN_APP ? <WeeklyBudget /> : <HiddenModule />);

/** What the user's organisations plan to spend, week by week. */
function WeeklyBudget() {
  const { t } = useTranslation();
  const { user } = useAuth();
  // Only `organizations` is handed over, so the fallback to bare `organizationIds` in
  // `organizationChoices` does not come into play here.
  const organizations = organizationChoices({ organizations: user?.organizations });
  const [chosen, setChosen] = useState('');
  // Runs on mount only. On 30 December 2024 the fields begin as "2025" and "1", because that
  // Monday lies in the first ISO week of 2025.
  const [{ year, week }, setWeek] = useState(() => {
    const now = isoWeekOf(new Date());
    return { year: String(now.year), week: String(now.week) };
  });
  const [openId, setOpenId] = useState<string>();
  // Until a chip is tapped the first organisation counts, even if the user arrives after the first
  // render. With no organisation this is '', and the load below gives an empty list without a
  // request.
  const organizationId = chosen || organizations[0]?.id || '';
  const periods = useLoad(
    async () =>
      organizationId ? listOf((await api.budgetListPeriods({ organizationId, year })).data) : [],
    { key: `${organizationId} ${year}`, once: true },
  );

  // The early returns stand after the hooks, which React needs to run in the same order on each
  // render.
  if (organizations.length === 0) {
    return <ScreenScrollLayout lead={{ title: t('nav.budget'), subtitle: t('budget.noOrgs') }} />;
  }
  if (openId) {
    return (
      <PeriodScreen
        id={openId}
        onClose={() => setOpenId(undefined)}
        onChange={() => void periods.reload()}
      />
    );
  }
  return (
    <PeriodList
      periods={periods}
      organizations={organizations}
      organizationId={organizationId}
      onChooseOrganization={setChosen}
      year={year}
      week={week}
      onChangeWeek={(values) => setWeek((before) => ({ ...before, ...values }))}
      onOpen={setOpenId}
    />
  );
}
