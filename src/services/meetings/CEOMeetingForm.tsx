import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { failureText } from '../../core/failureText';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { added } from '../../core/proofs';
import { spacing } from '../../core/theme';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import { isRefusal } from '../../gateway/failures';
import { isRequestedAs, readCEOMeetings, SUBJECT_LENGTH } from './ceoMeeting';
import { SlotFields } from './SlotFields';
import { useFreeSlots } from './useFreeSlots';

interface CEOMeetingFormProps {
  accent: string;
  reload: () => Promise<void>;
  onRequested: () => void;
}

export function CEOMeetingForm({ accent, reload, onRequested }: CEOMeetingFormProps) {
  const { t } = useTranslation();
  const slots = useFreeSlots(api.getCEOMeetingFreeSlots);
  const [typed, setTyped] = useState('');
  const { write, busy } = useWrite('CEO meeting', readCEOMeetings);
  const { day, start, free } = slots;
  const subject = typed.trim();

  const submit = async () => {
    const time = { requestedDate: day, requestedSlot: start, durationMinutes: 30 };
    const meeting = { subject, ...time };
    const requested = await write({
      request: () => api.createCEOMeetingRequest(meeting),
      proof: added((now) => now, meeting, isRequestedAs),
      done: t('ceoMeetingApp.submitSuccess'),
      failed: (failure) => {
        // Somebody else may have been quicker.
        if (isRefusal(failure)) void free.reload();
        return failureText(failure, t('ceoMeetingApp.submitError'));
      },
    });
    // An earlier one may turn out to have arrived.
    void reload();
    if (requested) onRequested();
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
