/*
 * Lists all loaded factories as cards and offers an action for adding one. The loaded list goes to
 * the screen and also to each card, so a card can delete its factory from the very list that is
 * shown here.
 */
import { F_ACCENT, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ListScreen } from '../../../core/ListScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLoad } from '../../../core/useLoad';
import { FactoryCard } from './FactoryCard';
import { readFactories } from './processingRecords';

export function ProcessingHubScreen({ navigation }: ScreenProps<'ProcessingHub'>) {
  const { t } = useTranslation();
  // The single source for the rows; the cards don't load anything of their own.
  const factories = useLoad(readFactories);
  return (
    <ListScreen
      lead={{
        title: t('processing.title'),
        subtitle: t('processing.hubSub'),
        icon: 'cube-outline',
        accent: F_ACCENT,
        actionIcon: 'add',
        actionAccessibilityLabel: t('processing.createFactory'),
        // Goes without parameters, which the form takes as a request for a new factory.
        onActionPress: () => navigation.navigate('ProcessingFactoryForm'),
      }}
      list={factories}
      keyOf={({ _id }) => _id}
      failed={t('processing.loadError')}
      empty={{ label: t('processing.noFactories') }}
      top={<FSection compact title={t('processing.factories')} style={{ marginBottom: 0 }} />}
      row={(factory) => <FactoryCard factory={factory} factories={factories} />}
    />
  );
}
