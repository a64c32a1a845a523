import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import type { LoadStatus } from '../../../core/useLoad';
import { mayEditAssets } from '../../domain/access';
import { Refused } from '../../kit/Refused';
import { useFarm } from '../../kit/useFarm';
import { AssetForm } from './AssetForm';

export function FisheriesInventoryFormScreen({ route }: ScreenProps<'FisheriesInventoryForm'>) {
  const { t } = useTranslation();
  const { farmId } = route.params;
  const { loaded, farm, access } = useFarm(farmId, { once: true });
  // Rights are unknown, not missing, until the profile has come.
  const ready: LoadStatus<unknown> = farm ? access.profile : loaded;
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
      {() => {
        if (!farm) return null;
        return mayEditAssets(farm, access) ? (
          <AssetForm key={farmId} farmId={farmId} lines={farm.inventory?.lines} />
        ) : (
          <Refused reason={t('fisheries.inventory.createDenied')} />
        );
      }}
    </LoadedScreen>
  );
}
