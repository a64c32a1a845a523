/*
 * Draws the form for one petty cash expense on a draft that belongs to the parent. The receipt can
 * reach that draft in two ways: a gallery picture is put in here, while the camera is a screen of
 * its own whose photo returns through the parent's route. Sending and cancelling are left to the
 * parent as well.
 */
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { failureText } from '../../core/failureText';
import { FieldFrame } from '../../core/FieldFrame';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { NumberField } from '../../core/NumberField';
import { readNumber } from '../../core/numberInput';
import { spacing } from '../../core/theme';
import { toastError } from '../../core/toast';
import type { useDraft } from '../../core/useDraft';
import { pickImages } from '../../platform/photoLibrary';
import { ReceiptPhotoField } from '../../receipts/ReceiptPhotoField';
import { rials, type ExpenseDraft } from './pettyCash';

/** Readable, and still light enough to travel as text inside a request. */
const PICKED = {
  media: 'photo',
  limit: 1,
  quality: 0.85,
  maxWidth: 1920,
  maxHeight: 1920,
} as const;

interface ExpenseFormProps {
  accountId: string;
  /**
   * The whole draft object from `useDraft`, so edits made here are directly what the parent checks
   * and sends.
   */
  form: ReturnType<typeof useDraft<ExpenseDraft>>;
  busy: boolean;
  onSend: () => void;
  onCancel: () => void;
}

export function ExpenseForm({ accountId, form, busy, onSend, onCancel }: ExpenseFormProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  // Read on each render for the note under the field. NaN is not above 0, so empty or unreadable
  // text shows no note instead of a broken amount.
  const amount = readNumber(form.draft.amount);
  // Splits the field in two: the value and its setter go to the photo control, and whatever else
  // the field yields goes to the frame around it.
  const { value, onChange, ...receipt } = form.field('receipt');

  const pick = async () => {
    try {
      // If no picture comes back, `photo` is undefined and the receipt already in the draft stays.
      // Otherwise the picture is stored as a data URL, which lets it sit in the draft as plain
      // text.
      const [photo] = await pickImages({ ...PICKED, base64: true });
      if (photo?.base64) onChange(`data:image/jpeg;base64,${photo.base64}`);
    } catch (failure) {
      toastError(failureText(failure, t('common.error')));
    }
  };

  // Cancel is disabled while busy because the parent's `close` empties the draft, and a write that
  // then failed would leave nothing to send again.
  return (
    <FCard style={{ gap: spacing.sm }}>
      <FSection compact title={t('pettyCash.addExpense')} style={{ marginBottom: 0 }} />
      <NumberField
        decimals
        label={t('pettyCash.amount')}
        unit={t('pettyCash.rialUnit')}
        note={amount > 0 ? rials(amount, t) : undefined}
        {...form.field('amount')}
      />
      <FormField
        multiline
        label={t('pettyCash.description')}
        style={{ minHeight: 72 }}
        {...form.field('description')}
      />
      <FieldFrame label={t('pettyCash.receiptPhoto')} {...receipt}>
        <ReceiptPhotoField
          value={value}
          onChange={onChange}
          onCameraPress={() => navigation.navigate('ReceiptCamera', { accountId })}
          onGalleryPress={() => void pick()}
        />
      </FieldFrame>
      <Button label={t('common.send')} busy={busy} onPress={onSend} />
      <Button kind="plain" label={t('common.cancel')} disabled={busy} onPress={onCancel} />
    </FCard>
  );
}
