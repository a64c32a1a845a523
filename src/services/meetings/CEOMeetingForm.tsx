import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { spacing } from '../../core/theme';
import { api } from '../../gateway/api';
import type { NewCEOMeetingRequest } from '../../gateway/endpoints/meetings';
import { SUBJECT_LENGTH } from './ceoMeeting';
import { SlotFields } from './SlotFields';
import { useFreeSlots } from './useFreeSlots';

interface CEOMeetingFormProps {
  accent: string;
  busy: boolean;
  /** True once it is on record. */
  onSubmit: (meeting: NewCEOMeetingRequest) => Promise<boolean>;
}

export function CEOMeetingForm({ accent, busy, onSubmit }: CEOMeetingFormProps) {
  const { t } = useTranslation();
  const slots = useFreeSlots(api.getCEOMeetingFreeSlots);
  const [typed, setTyped] = useState('');
  const { day, start, free } = slots;
  const subject = typed.trim();

  const submit = async () => {
    const time = { requestedDate: day, requestedSlot: start, durationMinutes: 30 };
    // Somebody else may have been quicker.
    if (!(await onSubmit({ subject, ...time }))) void free.reload();
  };

  return (
    <View pointerEvents={busy ? 'none' : 'auto'} style={styles.form}>
      <SlotFields
        slots={slots}
        accent={accent}
        dayLabel={t('ceoMeetingApp.selectDate')}
        timeLabel={t('ceoMeetingApp.selectSlot')}
        none={t('ceoMeetingApp.noSlots')}
      />
      <FormField
        multiline
        label={t('ceoMeetingApp.subjectLabel')}
        placeholder={t('ceoMeetingApp.subjectPlaceholder')}
        maxLength={SUBJECT_LENGTH.most}
        value={typed}
        onChange={setTyped}
        style={styles.subject}
      />
      <Button
        accent={accent}
        label={t('ceoMeetingApp.submit')}
        busy={busy}
        disabled={!start || subject.length < SUBJECT_LENGTH.least}
        onPress={() => void submit()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: spacing.md }, subject: { minHeight: 96 } });
