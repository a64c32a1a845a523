import { useState } from 'react';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import type { Loaded } from '../../../core/useLoad';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { mayEditAssets } from '../../domain/access';
import { toDraftPond } from '../../domain/ponds';
import { Refused } from '../../kit/Refused';
import { useFarmForm } from '../../kit/useFarm';
import { PondFormCard } from './PondFormCard';
import { pondIn } from './pondList';

/** Adds a pond to a farm, or changes one. */
export function FisheriesPondFormScreen({ route, navigation }: ScreenProps<'FisheriesPondForm'>) {
  const { t } = useTranslation();
  const { farmId, pondIndex = '' } = route.params;
  const isEdit = pondIndex !== '';
  const { loaded, ready, farm, access } = useFarmForm(farmId);
  const [formNumber, setFormNumber] = useState(0);
  const position = isEdit ? Number(pondIndex) : listOf(farm?.ponds).length;
  const number = t('fisheries.pondNumberLocked', { n: position + 1 });
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(isEdit ? 'fisheries.editPond' : 'fisheries.addPond'),
        subtitle: farm && number,
        icon: 'water-outline',
        accent: F_ACCENT,
        actionIcon: 'add',
        actionAccessibilityLabel: t('fisheries.addAnotherPond'),
        onActionPress: () =>
          isEdit
            ? navigation.replace('FisheriesPondForm', { farmId })
            : setFormNumber(formNumber + 1),
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) => (
        <PermittedForm
          key={`${farmId} ${pondIndex} ${formNumber}`}
          farm={farm}
          loaded={loaded}
          position={position}
          isEdit={isEdit}
          mayEdit={mayEditAssets(farm, access)}
        />
      )}
    </LoadedScreen>
  );
}

interface PermittedFormProps {
  farm: FarmRecord;
  loaded: Loaded<FarmRecord>;
  position: number;
  isEdit: boolean;
  mayEdit: boolean;
}

function PermittedForm({ farm, loaded, position, isEdit, mayEdit }: PermittedFormProps) {
  const { t } = useTranslation();
  const [opened] = useState(() => {
    const pond = isEdit ? listOf(farm.ponds)[position] : {};
    return pond && toDraftPond(pond, position);
  });
  if (!mayEdit) return <Refused reason={t('fisheries.pondsCreateDenied')} />;
  if (!opened || (isEdit && !pondIn(farm, opened))) {
    return <Refused reason={t('fisheries.pondNotFound')} />;
  }
  return <PondFormCard farmId={farm._id} loaded={loaded} opened={opened} isNew={!isEdit} />;
}
