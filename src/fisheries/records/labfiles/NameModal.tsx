/*
 * A bottom sheet that asks for one line of text and hands it to the question's own onConfirm. The
 * question decides whether the sheet is open and what it says; the form inside keeps the typed
 * text. The sheet closes after a confirm that answers true, and can't be dismissed while busy.
 */
import { useState } from 'react';
import { BottomSheet } from '../../../core/BottomSheet';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';

export interface NameQuestion {
  title: string;
  hint?: string;
  /**
   * Read when the form mounts. A question that replaces another without closing in between keeps
   * the text already typed.
   */
  initialValue: string;
  /** True once it is done. */
  onConfirm: (name: string) => Promise<boolean>;
}

interface NameModalProps {
  /**
   * Undefined closes the sheet and unmounts the form, so the next question starts with its own
   * value.
   */
  question: NameQuestion | undefined;
  busy: boolean;
  onClose: () => void;
}

/** Asks for a name or a path. */
export function NameModal({ question, busy, onClose }: NameModalProps) {
  return (
    <BottomSheet
      visible={question !== undefined}
      keepOpen={busy}
      onClose={() => !busy && onClose()}
      title={question?.title}
      hint={question?.hint}
    >
      {question ? <NameForm question={question} busy={busy} onClose={onClose} /> : null}
    </BottomSheet>
  );
}

function NameForm({ question, busy, onClose }: NameModalProps & { question: NameQuestion }) {
  const { t } = useTranslation();
  const [name, setName] = useState(question.initialValue);
  // Spaces around the text are not sent, and text of spaces alone keeps the save button disabled.
  const typed = name.trim();
  const confirm = async () => {
    // What was typed stays for another try.
    if (typed && (await question.onConfirm(typed))) onClose();
  };
  return (
    <>
      <FormField
        hideLabel
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        label={question.title}
        value={name}
        onChange={setName}
        disabled={busy}
        onSubmitEditing={() => void confirm()}
      />
      <Button
        label={t('common.save')}
        accent={F_ACCENT}
        busy={busy}
        disabled={!typed}
        onPress={() => void confirm()}
      />
      <Button kind="plain" label={t('common.cancel')} disabled={busy} onPress={onClose} />
    </>
  );
}
