import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { spacing } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { useDraft } from '../../../core/useDraft';
import { useFiling } from '../../../core/useFiling';
import { useLoad } from '../../../core/useLoad';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { FactoryName, ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { holds, sendOnce } from '../../kit/sendOnce';
import { codeOf, factoryBody, factoryProblems } from './factoryForm';
import { readFactory } from './processingRecords';

/** For one more factory, or for the name of an existing one. */
export function ProcessingFactoryFormScreen({ route }: ScreenProps<'ProcessingFactoryForm'>) {
  const { t } = useTranslation();
  const { factoryId = '' } = route.params ?? {};
  const factory = useLoad<ProcessingFactory>(
    async () => (factoryId ? readFactory(factoryId) : { _id: '' }),
    { key: factoryId, once: true },
  );
  return (
    <LoadedScreen
      isForm
      loaded={factory}
      failed={t('processing.loadError')}
      lead={{
        title: t(factoryId ? 'processing.editFactory' : 'processing.createFactory'),
        // A Persian line would tear the examples apart.
        subtitle: t('processing.factoryCodeHint').replace(/[a-z]+→[A-Z]+/g, fromLeft),
        icon: 'business-outline',
        accent: F_ACCENT,
      }}
    >
      {(stored) =>
        factoryId ? (
          <FactoryForm
            key={factoryId}
            factory={stored}
            save={(body) =>
              sendOnce(
                () => api.updateProcessingFactory(factoryId, body),
                async () => holds(await readFactory(factoryId), body),
              )
            }
          />
        ) : (
          <NewFactoryForm />
        )
      }
    </LoadedScreen>
  );
}

function NewFactoryForm() {
  const file = useFiling({
    file: api.createProcessingFactory,
    list: api.listProcessingFactories,
    isSame: (filed, body) => filed.name === body.name && filed.code === body.code,
  });
  return <FactoryForm save={file} />;
}

interface FactoryFormProps {
  /** None for a new one. */
  factory?: ProcessingFactory;
  save: (body: FactoryName) => Promise<unknown>;
}

function FactoryForm({ factory, save }: FactoryFormProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, send } = useSend();
  const isNew = !factory;
  const { draft, field, check } = useDraft(
    { name: factory?.name ?? '', englishName: '' },
    factoryProblems(isNew),
  );

  const submit = async () => {
    if (!check()) return;
    const saved = await send(() => save(factoryBody(draft, factory?.code)), {
      done: t(isNew ? 'processing.factoryCreated' : 'processing.factoryUpdated'),
      failed: t('processing.saveError'),
    });
    if (saved) goBack();
  };

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <FormField
          autoFocus={isNew}
          label={t('processing.factoryNameFa')}
          placeholder={t('processing.factoryNamePlaceholder')}
          {...field('name')}
        />
        <FormField
          label={t('processing.factoryNameEn')}
          placeholder="Factory"
          autoCapitalize="words"
          autoCorrect={false}
          style={styles.fromLeft}
          {...field('englishName')}
        />
        <FormField
          disabled
          label={t('processing.fields.factoryCode')}
          value={codeOf(draft, factory?.code) || '—'}
          onChange={() => {}}
          style={styles.fromLeft}
        />
        <Button
          accent={F_ACCENT}
          label={t(isNew ? 'processing.createFactory' : 'common.save')}
          busy={busy}
          onPress={() => void submit()}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  fromLeft: { textAlign: 'left', writingDirection: 'ltr' },
});
