import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { spacing } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { settingsBody, settingsDraft, settingsOf } from './factoryForm';
import { useTyped } from './useTyped';
import { useEdit } from '../../kit/useEdit';

const FIELDS = ['unloadMinutesPerTruck', 'glazePercent', 'bodyLossPercent'] as const;

interface FactorySettingsCardProps {
  factory: ProcessingFactory;
  loaded: Loaded<ProcessingFactory>;
}

export function FactorySettingsCard({ factory, loaded }: FactorySettingsCardProps) {
  const { t } = useTranslation();
  const { draft, change, forget } = useTyped(settingsDraft(factory));
  const editOf = useEdit();
  const { busy, write } = useWrite(`factory ${factory._id} settings`, loaded);

  const save = async () => {
    const edited = settingsBody(draft);
    if (!edited) {
      toastError(t('processing.saveError'));
      return;
    }
    const edit = editOf({
      opened: settingsOf(factory),
      edited,
      pick: settingsOf,
      send: (settings) => api.updateProcessingFactory(factory._id, settings),
    });
    const saved = await write({
      ...edit,
      done: t('processing.settingsSaved'),
      failed: t('processing.saveError'),
      show: (now) => ({ ...now, ...edit.put(settingsOf(now)) }),
    });
    if (saved) forget();
  };

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <FSection compact icon="settings-outline" title={t('processing.factorySettings')} />
        {FIELDS.map((name) => (
          <TypedNumberField
            key={name}
            label={t(`processing.${name}`)}
            value={draft[name]}
            onChange={(text) => change({ [name]: text })}
          />
        ))}
        <Button
          accent={F_ACCENT}
          label={t('processing.saveSettings')}
          busy={busy}
          onPress={() => void save()}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
