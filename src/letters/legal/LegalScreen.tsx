import { AppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { colors } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useAuth } from '../../session/AuthProvider';
import { readRequests } from './readRequests';
import { RequestCard } from './RequestCard';
import { isLegalTeamUser } from './roles';

/** The contract requests of the employee, or everybody's for the legal team. */
export function LegalScreen({ navigation }: ScreenProps<'Legal'>) {
  const { t } = useTranslation();
  const isTeam = isLegalTeamUser(useAuth().user);
  const requests = useLoad(readRequests, { events: [AppEvent.LEGAL] });
  const openForm = () => navigation.navigate('LegalCreate');

  return (
    <ListScreen
      lead={{
        title: t('legal.title'),
        subtitle: t(isTeam ? 'legal.teamInbox' : 'legal.myRequests'),
        icon: 'scale-outline',
        accent: colors.systemIndigo,
        actionIcon: 'add',
        onActionPress: openForm,
        actionAccessibilityLabel: t('legal.newRequest'),
      }}
      list={requests}
      failed={t('legal.loadError')}
      empty={{
        label: t('legal.empty'),
        actionLabel: t('legal.newRequest'),
        onAction: openForm,
      }}
      keyOf={({ _id }) => _id}
      row={(request) => (
        <RequestCard
          request={request}
          withRequester={isTeam}
          onPress={() => navigation.navigate('LegalDetail', { id: String(request._id) })}
        />
      )}
    />
  );
}
