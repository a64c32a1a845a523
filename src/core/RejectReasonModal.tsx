import { useState } from 'react';
import { View } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { Button } from './Button';
import { FormField } from './FormField';
import { useTranslation } from './i18n';
import { colors } from './theme';

interface RejectReasonModalProps {
  visible: boolean;
  /** The caller's request is running. */
  busy: boolean;
  /** Gets the reason without the space around it; it may be empty. */
  onConfirm: (reason: string) => void;
  onClose: () => void;
  /** The texts of a rejection when absent. */
  title?: string;
  hint?: string;
  placeholder?: string;
  confirmLabel?: string;
  /** A six-digit hex colour for the button. */
  accent?: string;
}

/**
 * Asks for words to go with a decision. It never closes by itself, so that they are still there
 * when the request fails.
 */
export function RejectReasonModal({
  visible,
  busy,
  onConfirm,
  onClose,
  title,
  hint,
  placeholder,
  confirmLabel,
  accent = colors.systemRed,
}: RejectReasonModalProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      // A touch beside it would lose what was typed.
      keepOpen
      title={title || t('common.reject')}
      hint={hint ?? t('common.rejectReasonHint')}
    >
      <ReasonForm
        busy={busy}
        onConfirm={onConfirm}
        onClose={onClose}
        label={title || t('common.reject')}
        placeholder={placeholder ?? t('common.rejectReasonPlaceholder')}
        confirmLabel={confirmLabel ?? t('common.reject')}
        accent={accent}
      />
    </BottomSheet>
  );
}

type ReasonFormProps = Required<
  Pick<
    RejectReasonModalProps,
    'busy' | 'onConfirm' | 'onClose' | 'placeholder' | 'confirmLabel' | 'accent'
  >
> & { label: string };

/** Apart from the sheet, which builds it anew for each request: the next one starts empty. */
function ReasonForm({
  busy,
  onConfirm,
  onClose,
  label,
  placeholder,
  confirmLabel,
  accent,
}: ReasonFormProps) {
  const { t } = useTranslation();
  const [reason, setReason] = useState('');
  return (
    <>
      <FormField
        multiline
        hideLabel
        label={placeholder || label}
        placeholder={placeholder}
        value={reason}
        onChange={setReason}
        disabled={busy}
        style={{ minHeight: 90 }}
      />
      <View style={busy && { opacity: 0.6 }}>
        <Button
          label={confirmLabel}
          accent={accent}
          busy={busy}
          onPress={() => onConfirm(reason.trim())}
        />
      </View>
      <Button kind="plain" label={t('common.cancel')} disabled={busy} onPress={onClose} />
    </>
  );
}
