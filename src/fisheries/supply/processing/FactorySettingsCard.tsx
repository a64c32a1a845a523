/*
 * Edits the numeric settings of a factory in a card of its own, apart from the form for its name.
 * The fields come from `SETTINGS`, and the draft starts from the stored factory. Saving goes in a
 * fixed order: check the draft, build an edit from the opened and the typed settings, write it,
 * and forget the typed text only once the write has succeeded.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { spacing } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { SETTINGS, settingsBody, settingsDraft, settingsOf, settingsProblems } from './factoryForm';
import { useTyped } from './useTyped';
import { useEdit } from '../../kit/useEdit';

interface FactorySettingsCardProps {
  factory: ProcessingFactory;
  loaded: Loaded<ProcessingFactory>;
}

export function FactorySettingsCard({ factory, loaded }: FactorySettingsCardProps) {
  const { t } = useTranslation();
  const { draft, field, check, forget } = useTyped(settingsDraft(factory), settingsProblems);
  const editOf = useEdit();
  // The id is part of the name, so the settings of two factories never write under the same one.
  const { busy, write } = useWrite(`factory ${factory._id} settings`, loaded);

  const save = async () => {
    // Stops before an edit is built, so an invalid draft is never sent.
    if (!check()) return;
    const edit = editOf({
      opened: settingsOf(factory),
      edited: settingsBody(draft),
      pick: settingsOf,
      send: (settings) => api.updateProcessingFactory(factory._id, settings),
    });
    const saved = await write({
      ...edit,
      done: t('processing.settingsSaved'),
      failed: t('processing.saveError'),
      // Lays the edit over the newest settings and then over the newest record, so fields such as
      // the name, which this card doesn't edit, are kept.
      show: (now) => ({ ...now, ...edit.put(settingsOf(now)) }),
    });
    // After a failed write the typed text stays, and the user can press save again.
    if (saved) forget();
  };

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <FSection compact icon="settings-outline" title={t('processing.factorySettings')} />
        {SETTINGS.map((name) => (
          <TypedNumberField key={name} label={t(`processing.${name}`)} {...field(name)} />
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
