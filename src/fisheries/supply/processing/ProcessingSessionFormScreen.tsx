/*
 * Creates a session of a factory, or edits and deletes an existing one. The route's `sessionId`
 * picks the case, and each case owns its writes, while one shared form keeps the draft and reports
 * a checked body upwards. A new session leads on to its own screen after saving; an edited or
 * deleted one leads back. The form knows nothing of requests, so it can serve both.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { Chip } from '../../../core/Chip';
import { formatDateTimeJalali } from '../../../core/dates';
import { confirmRemoval } from '../../../core/confirm';
import { FieldFrame } from '../../../core/FieldFrame';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { NumberField } from '../../../core/NumberField';
import { added, removed } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import { useLoad } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { readAtPress } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import type {
  ProcessingSession,
  ProcessingSessionBody,
} from '../../../gateway/endpoints/processingRecords';
import { ifThere } from '../../../gateway/failures';
import { PROCESS_KINDS, PRODUCT_TYPES } from '../../domain/processing';
import { readSession, readSessions } from './processingRecords';
import { isSameSession, sessionBody, sessionDraft, sessionProblems } from './sessionForm';
import { useEdit } from '../../kit/useEdit';

/** For one more run of a factory, or for what is said of an existing one. */
export function ProcessingSessionFormScreen({ route }: ScreenProps<'ProcessingSessionForm'>) {
  const { t } = useTranslation();
  // A missing `sessionId` becomes '', which means a new session below.
  const { factoryId, sessionId = '' } = route.params;
  // A new session gets an empty record without a request, just so that the loading screen has
  // something to pass on.
  const session = useLoad<ProcessingSession>(
    async () => (sessionId ? readSession(sessionId) : { _id: '' }),
    { key: sessionId, once: true },
  );
  // The keys tie each form to its id, so a change of route starts with a new draft rather than the
  // one typed for another session or factory.
  return (
    <LoadedScreen
      isForm
      loaded={session}
      failed={t('processing.loadError')}
      lead={{
        title: t(sessionId ? 'processing.editSession' : 'processing.createSession'),
        subtitle: t('processing.sessionSettings'),
        icon: 'layers-outline',
        accent: F_ACCENT,
      }}
    >
      {(stored) =>
        sessionId ? (
          <ExistingSession key={sessionId} factoryId={factoryId} session={stored} />
        ) : (
          <NewSession key={factoryId} factoryId={factoryId} />
        )
      }
    </LoadedScreen>
  );
}

function NewSession({ factoryId }: { factoryId: string }) {
  const { goBack, replaceWith } = useLeaveScreen();
  const { t } = useTranslation();
  // Works against the sessions of this factory, because a new one has to be recognised in that
  // list.
  const { busy, write } = useWrite(`sessions of ${factoryId}`, () => readSessions(factoryId));
  // `isSameSession` compares the sent body with the listed sessions, as there is no id to go by
  // before the first answer.
  const save = async (session: ProcessingSessionBody) => {
    const created = await write({
      request: () => api.createProcessingSession(factoryId, session),
      // With an id at hand the same body is sent as an update, so no second session is created.
      correct: (id) => api.updateProcessingSession(id, session),
      proof: added((all) => all, session, isSameSession),
      done: t('processing.sessionSaved'),
      failed: t('processing.saveError'),
    });
    // Three outcomes: with an id, the form is replaced by the new session's screen, so going back
    // doesn't return to a filled form; a success without an id can only go back; a failure does
    // neither and keeps the form.
    if (created?.id) replaceWith('ProcessingSession', { factoryId, sessionId: created.id });
    else if (created) goBack();
  };
  return <SessionForm busy={busy} onSave={save} />;
}

interface ExistingSessionProps {
  factoryId: string;
  session: ProcessingSession;
}

function ExistingSession({ factoryId, session }: ExistingSessionProps) {
  const { goBack } = useLeaveScreen();
  const { t } = useTranslation();
  const { _id: sessionId } = session;
  // Saving concerns this one session, so it is read by itself and not through the factory's list.
  const { busy, write } = useWrite(
    `session ${sessionId}`,
    readAtPress(() => readSession(sessionId)),
  );
  const editOf = useEdit();
  // A second writer, because a deletion is proved by the session's absence from the factory's
  // list. It also has a busy flag of its own, which lets the form tell saving from deleting.
  const removal = useWrite(
    `sessions of ${factoryId}`,
    readAtPress(() => readSessions(factoryId)),
  );

  const save = async (edited: ProcessingSessionBody) => {
    // `opened` and `edited` have both been through `sessionBody`, so they have the same shape and
    // a mere difference in notation between record and form doesn't look like a change.
    const saved = await write({
      ...editOf({
        opened: bodyOf(session),
        edited,
        pick: bodyOf,
        send: (body) => api.updateProcessingSession(sessionId, body),
      }),
      done: t('processing.sessionSaved'),
      failed: t('processing.saveError'),
    });
    // Only a successful save leaves the screen; otherwise the draft stays as typed.
    if (saved) goBack();
  };
  // Takes the name from the form, not from the record, so the question shows what the user sees at
  // that moment, even if it isn't saved. An empty name becomes a dash.
  const askToDelete = (name: string) =>
    confirmRemoval(t('processing.confirmDeleteSession', { name: name || '—' }), async () => {
      const deleted = await removal.write({
        key: sessionId,
        // Deletes by id, so unsaved text in the form, the name included, has no influence on which
        // session goes.
        request: () => ifThere(api.deleteProcessingSession(sessionId)),
        proof: removed((all) => all.find(({ _id }) => isSameId(_id, sessionId))),
        done: t('processing.sessionDeleted'),
        failed: t('processing.saveError'),
      });
      // The form would otherwise stay open on a session that is gone.
      if (deleted) goBack();
    });

  return (
    <SessionForm
      session={session}
      busy={busy}
      deleting={removal.busy}
      onSave={save}
      onDelete={askToDelete}
    />
  );
}

/**
 * Turns a stored session into a body by way of the draft, the same path that the form's own values
 * take. Any change to `sessionDraft` or `sessionBody` thus affects both sides of the comparison
 * alike.
 */
const bodyOf = (session: ProcessingSession) => sessionBody(sessionDraft(session));

interface SessionFormProps {
  /** None for a new one. */
  session?: ProcessingSession;
  busy: boolean;
  /**
   * Kept apart from `busy`: each flag marks its own button and disables the other, so a save and a
   * deletion can't be started over one another.
   */
  deleting?: boolean;
  onSave: (session: ProcessingSessionBody) => Promise<void>;
  /** Given the name as it stands in the form. */
  onDelete?: (name: string) => void;
}

/**
 * Without a session this is the form for a new one, and without `onDelete` it has no delete
 * button. The draft is taken from `sessionDraft` in both cases, which also accepts no session at
 * all.
 */
function SessionForm({ session, busy, deleting = false, onSave, onDelete }: SessionFormProps) {
  const { t } = useTranslation();
  const { draft, change, field, check } = useDraft(sessionDraft(session), sessionProblems);
  // Empty when there is no time to show, and then the note says that the time is set
  // automatically.
  const recordedAt = formatDateTimeJalali(session?.occurredAt);
  // The chips aren't bound through `field` like the text inputs: a press changes one key of the
  // draft, and the active chip is the one whose value equals the draft's. Pressing the active chip
  // sets the same value again, so a choice can't be cleared here.
  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <AppText style={styles.note}>
          {recordedAt
            ? `${t('processing.recordedAt')}: ${recordedAt}`
            : t('processing.sessionTimeAuto')}
        </AppText>
        <FormField label={t('processing.fields.contractName')} {...field('contractName')} />
        <FormField label={t('processing.fields.farmContractNo')} {...field('farmContractNo')} />
        <FormField
          label={t('processing.fields.processingContractNo')}
          {...field('processingContractNo')}
        />
        <FieldFrame label={t('processing.fields.productType')}>
          <Row style={styles.chips}>
            {PRODUCT_TYPES.map(({ value, labelKey }) => (
              <Chip
                key={value}
                accent={F_ACCENT}
                label={t(labelKey)}
                active={value === draft.productType}
                onPress={() => change({ productType: value })}
              />
            ))}
          </Row>
        </FieldFrame>
        <FieldFrame label={t('processing.fields.kind')}>
          <Row style={styles.chips}>
            {PROCESS_KINDS.map(({ value, labelKey }) => (
              <Chip
                key={value}
                accent={F_ACCENT}
                label={t(labelKey)}
                active={value === draft.kind}
                onPress={() => change({ kind: value })}
              />
            ))}
          </Row>
        </FieldFrame>
        <NumberField
          decimals
          label={t('processing.fields.boxWeightKg')}
          {...field('boxWeightKg')}
        />
        <Button
          accent={F_ACCENT}
          label={t(session ? 'common.save' : 'processing.createSession')}
          busy={busy}
          disabled={deleting}
          onPress={() => {
            // The check comes first, so `sessionBody` only turns a valid draft into a body to be
            // saved.
            if (check()) void onSave(sessionBody(draft));
          }}
        />
        {onDelete ? (
          <Button
            kind="plain"
            accent={colors.systemRed}
            label={t('processing.deleteSession')}
            busy={deleting}
            disabled={busy}
            onPress={() => onDelete(draft.contractName)}
          />
        ) : null}
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
});
