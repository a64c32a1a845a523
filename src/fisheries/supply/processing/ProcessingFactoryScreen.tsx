/*
 * Shows one factory: its settings on top and its sessions as the list below. The two are loaded
 * separately under the same factory id, so either can arrive or fail without the other. A pull to
 * refresh reloads both, and the action in the header opens the form for a new session of this
 * factory.
 */
import { F_ACCENT, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import { LoadedPart } from '../../../core/LoadedPart';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { useLoad } from '../../../core/useLoad';
import { FactorySettingsCard } from './FactorySettingsCard';
import { readFactory, readSessions } from './processingRecords';
import { SessionCard } from './SessionCard';

export function ProcessingFactoryScreen({ navigation, route }: ScreenProps<'ProcessingFactory'>) {
  const { t } = useTranslation();
  // `name` comes from the screen before and serves as the title until the factory itself is
  // loaded.
  const { factoryId, name } = route.params;
  const factory = useLoad(() => readFactory(factoryId), { key: factoryId });
  const sessions = useLoad(() => readSessions(factoryId), { key: factoryId });
  // Waits for both reloads before it is done, and returns nothing whatever they give back.
  const refresh = async () => void (await Promise.all([factory.refresh(), sessions.refresh()]));
  const failed = t('processing.loadError');
  const code = factory.data?.code;
  // Until one of them is there, the list speaks for both.
  const nothingYet = !factory.data && !sessions.data;
  // `refresh` stands after the spread, so it replaces the list's own; the other way round, a
  // refresh would leave the settings stale. The part on top appears as soon as either load has
  // data, and `LoadedPart` then speaks for the factory alone.
  return (
    <ListScreen
      lead={{
        title: ownWords(factory.data?.name || name) || t('processing.factory'),
        subtitle: code
          ? `${t('processing.fields.factoryCode')}: ${ownWords(code)}`
          : t('processing.factorySessionsHint'),
        icon: 'business-outline',
        accent: F_ACCENT,
        actionIcon: 'add',
        actionAccessibilityLabel: t('processing.newSession'),
        // No `sessionId` is passed, which is what makes the form start a new session.
        onActionPress: () => navigation.navigate('ProcessingSessionForm', { factoryId }),
      }}
      list={{ ...sessions, refresh }}
      keyOf={({ _id }) => _id}
      failed={failed}
      empty={{ label: t('processing.noSessions') }}
      top={
        nothingYet ? null : (
          <>
            <LoadedPart loaded={factory} accent={F_ACCENT} failed={failed}>
              {(record) => (
                <FactorySettingsCard key={factoryId} factory={record} loaded={factory} />
              )}
            </LoadedPart>
            <FSection compact title={t('processing.sessions')} style={{ marginBottom: 0 }} />
          </>
        )
      }
      row={(session) => <SessionCard factoryId={factoryId} session={session} />}
    />
  );
}
