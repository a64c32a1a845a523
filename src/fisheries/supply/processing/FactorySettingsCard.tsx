import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { spacing } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { saveEdit } from '../../domain/edits';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { settingsBody, settingsDraft } from './factoryForm';
import { readFactory } from './processingRecords';
import { useTyped } from './useTyped';

const FIELDS = ['unloadMinutesPerTruck', 'glazePercent', 'bodyLossPercent'] as const;

interface FactorySettingsCardProps {
  factory: ProcessingFactory;
  onSaved: (changes: Partial<ProcessingFactory>) => void;
}

export function FactorySettingsCard({ factory, onSaved }: FactorySettingsCardProps) {
  const { t } = useTranslation();
  const { draft, change, forget } = useTyped(settingsDraft(factory));
  const { busy, send } = useSend();

  const save = async () => {
    const opened = settingsBody(settingsDraft(factory));
    const edited = settingsBody(draft);
    if (!opened || !edited) {
      toastError(t('processing.saveError'));
      return;
    }
    const work = async () => {
      const settings = await saveEdit({
        opened,
        edited,
        read: async () => settingsBody(settingsDraft(await readFactory(factory._id))),
        send: (body) => api.updateProcessingFactory(factory._id, body),
      });
      onSaved(settings);
    };
    const options = { done: t('processing.settingsSaved'), failed: t('processing.saveError') };
    if (await send(work, options)) forget();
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
