/*
 * Creates a factory or renames an existing one, with one form for both. The route decides: without
 * a `factoryId` the screen opens an empty form, otherwise it reads the factory first. Each case
 * has its own component that owns the write, while the shared form holds the draft, checks it and
 * hands over a finished body. Both leave the screen only after a successful write, so a failure
 * keeps the form and its text open.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { added } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { useDraft } from '../../../core/useDraft';
import { useLoad } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { readAtPress } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import type { FactoryName, ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { holds } from '../../domain/edits';
import { codeOf, factoryBody, factoryProblems, nameOf } from './factoryForm';
import { readFactories, readFactory } from './processingRecords';
import { useEdit } from '../../kit/useEdit';

/** For one more factory, or for the name of an existing one. */
export function ProcessingFactoryFormScreen({ route }: ScreenProps<'ProcessingFactoryForm'>) {
  const { t } = useTranslation();
  // A missing id, or missing parameters altogether, becomes '', which stands for "new" in the rest
  // of this screen.
  const { factoryId = '' } = route.params ?? {};
  // For a new factory the loader returns an empty record without any request, so both cases can
  // pass through the same `LoadedScreen`. That record is never shown, because `NewFactory` doesn't
  // take it.
  const factory = useLoad<ProcessingFactory>(
    async () => (factoryId ? readFactory(factoryId) : { _id: '' }),
    { key: factoryId, once: true },
  );
  // The pattern in the subtitle picks out only examples made of small Latin letters, an arrow and
  // capitals, such as "ab→AB"; the text around them is left alone. The key on `StoredFactory`
  // gives a different factory a fresh form instead of the previous draft.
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
        factoryId ? <StoredFactory key={factoryId} factory={stored} /> : <NewFactory />
      }
    </LoadedScreen>
  );
}

function NewFactory() {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  // Reads the whole list, since a factory that has no id yet can only be recognised among the
  // others by its contents.
  const { busy, write } = useWrite('factories', readFactories);
  const save = async (factory: FactoryName) => {
    const created = await write({
      request: () => api.createProcessingFactory(factory),
      // Sends the same body as an update to a factory that already has an id, instead of creating
      // another one.
      correct: (id) => api.updateProcessingFactory(id, factory),
      proof: added((all) => all, factory, holds),
      done: t('processing.factoryCreated'),
      failed: t('processing.saveError'),
    });
    // A failed write returns something falsy, so the form stays open for another try.
    if (created) goBack();
  };
  return <FactoryForm busy={busy} onSave={save} />;
}

function StoredFactory({ factory }: { factory: ProcessingFactory }) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { _id: factoryId } = factory;
  // The edit compares like with like: `nameOf` picks the same fields from the factory as opened
  // and from any later reading of it.
  const editOf = useEdit();
  const { busy, write } = useWrite(
    `factory ${factoryId}`,
    readAtPress(() => readFactory(factoryId)),
  );
  const save = async (edited: FactoryName) => {
    const saved = await write({
      ...editOf({
        opened: nameOf(factory),
        edited,
        pick: nameOf,
        // Sends what the edit passes in, not `edited` itself, so the edit decides what goes out.
        send: (name) => api.updateProcessingFactory(factoryId, name),
      }),
      done: t('processing.factoryUpdated'),
      failed: t('processing.saveError'),
    });
    if (saved) goBack();
  };
  return <FactoryForm factory={factory} busy={busy} onSave={save} />;
}

interface FactoryFormProps {
  /** None for a new one. */
  factory?: ProcessingFactory;
  busy: boolean;
  /**
   * Gets a body that has passed the checks; the form itself writes nothing.
   */
  onSave: (factory: FactoryName) => Promise<void>;
}

function FactoryForm({ factory, busy, onSave }: FactoryFormProps) {
  const { t } = useTranslation();
  // The missing record alone marks a new factory; it decides the checks, the autofocus and the
  // label of the button.
  const isNew = !factory;
  // `englishName` starts empty for a stored factory too, as only its name and code are taken from
  // the record. The stored code is therefore handed to `codeOf` and `factoryBody` along with the
  // draft.
  const { draft, field, check } = useDraft(
    { name: factory?.name ?? '', englishName: '' },
    factoryProblems(isNew),
  );

  // The code field is disabled and has an empty `onChange`, because its value is derived from the
  // draft on each render and is not part of it. A dash stands in while there is no code.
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
          onPress={() => {
            // Uses the same draft and stored code as the field above, so what is shown and what is
            // saved start from the same input.
            if (check()) void onSave(factoryBody(draft, factory?.code));
          }}
        />
      </FCard>
    </FormFocusProvider>
  );
}

/**
 * Keeps Latin text running from the left even when the app's layout runs from the right.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  fromLeft: { textAlign: 'left', writingDirection: 'ltr' },
});
