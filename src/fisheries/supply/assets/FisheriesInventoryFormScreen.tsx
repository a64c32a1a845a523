/*
 * Loads the farm named by the route and shows the form for its assets, or a refusal to those who
 * may not edit them. The check waits for the loaded farm, because it needs the farm as well as the
 * access.
 */
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { mayEditAssets } from '../../domain/access';
import { Refused } from '../../kit/Refused';
import { useFarmForm } from '../../kit/useFarm';
import { AssetForm } from './AssetForm';

export function FisheriesInventoryFormScreen({ route }: ScreenProps<'FisheriesInventoryForm'>) {
  const { t } = useTranslation();
  const { farmId } = route.params;
  const { ready, access } = useFarmForm(farmId);
  // AssetForm reads its lines once, when it mounts. The key gives another farm a new form instead
  // of the rows of the one before.
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t('fisheries.inventory.editTitle'),
        subtitle: t('fisheries.inventory.editHint'),
        icon: 'cube-outline',
        accent: F_ACCENT,
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) =>
        mayEditAssets(farm, access) ? (
          <AssetForm key={farmId} farmId={farmId} lines={farm.inventory?.lines} />
        ) : (
          <Refused reason={t('fisheries.inventory.createDenied')} />
        )
      }
    </LoadedScreen>
  );
}
