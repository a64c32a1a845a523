import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { SessionCard } from './SessionCard';

const readSessions = async () => listOf((await api.getSportSessions()).data);

export function SportScreen() {
  const { t, i18n } = useTranslation();
  const sessions = useLoad(readSessions, {
    key: i18n.language,
    once: true,
  });
  return (
    <ListScreen
      lead={{ title: t('sport.title'), subtitle: t('sport.subtitle'), icon: 'football-outline' }}
      list={sessions}
      keyOf={({ _id }) => _id}
      row={(session) => <SessionCard session={session} sessions={sessions} />}
      failed={t('sport.loadError')}
      empty={{ label: t('sport.empty') }}
    />
  );
}
