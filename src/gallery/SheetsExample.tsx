/*
 * Opens each kind of sheet from a button of its own. One state value names the sheet that is open,
 * and each sheet compares it with its own name, so two can't be visible at once.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../core/AppText';
import { BottomSheet } from '../core/BottomSheet';
import { Button } from '../core/Button';
import { ChoiceSheet } from '../core/ChoiceSheet';
import { RejectReasonModal } from '../core/RejectReasonModal';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { spacing } from '../core/theme';
import { useSend } from '../core/useSend';
import { failLate, PEOPLE } from './people';

const CHOICES = PEOPLE.map(({ id, name, job }) => ({ id, label: name, detail: job }));
/**
 * Each name is a button's label, its key and the value that open is compared with, so a name
 * changed here must change in the sheet's visible test too.
 */
const SHEETS = ['BottomSheet', 'ChoiceSheet', 'RejectReasonModal'] as const;

export function SheetsExample() {
  const contentPadding = useContentPadding();
  // Undefined means that no sheet is open, which is also what close sets.
  const [open, setOpen] = useState<(typeof SHEETS)[number]>();
  const [chosen, setChosen] = useState('');
  // The rejection is sent with failLate, so confirming it shows busy and then a failure. Nothing
  // here closes the modal afterwards: that is left to its onClose.
  const { busy, send } = useSend();
  const close = () => setOpen(undefined);
  return (
    <ScreenScrollLayout
      lead={{ title: 'Sheets', icon: 'albums-outline' }}
      contentContainerStyle={contentPadding}
    >
      <View style={{ gap: spacing.sm, paddingTop: spacing.md }}>
        {SHEETS.map((sheet) => (
          <Button key={sheet} kind="tinted" label={sheet} onPress={() => setOpen(sheet)} />
        ))}
      </View>
      <BottomSheet
        visible={open === 'BottomSheet'}
        onClose={close}
        title="BottomSheet"
        withClose
        hint="For anything that needs no screen of its own"
      >
        <AppText>متن برگه</AppText>
        <Button label="OK" onPress={close} />
      </BottomSheet>
      <ChoiceSheet
        visible={open === 'ChoiceSheet'}
        onClose={close}
        title="ChoiceSheet"
        choices={CHOICES}
        chosen={chosen}
        onChoose={setChosen}
      />
      <RejectReasonModal
        visible={open === 'RejectReasonModal'}
        busy={busy}
        onClose={close}
        onConfirm={() => void send(failLate)}
      />
    </ScreenScrollLayout>
  );
}
