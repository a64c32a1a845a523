/*
 * Shows the loading and sending helpers at work on one sample person. One load fills the screen, a
 * second one fails inside the card, and the buttons send with success or in vain, so that each
 * state can be seen.
 */
import { useState } from 'react';
import { ActionRow } from '../core/ActionRow';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard } from '../core/cards';
import { confirmDelete } from '../core/confirm';
import { LoadedPart } from '../core/LoadedPart';
import { LoadedScreen } from '../core/LoadedScreen';
import { useLoad } from '../core/useLoad';
import { useSend } from '../core/useSend';
import { answerLate, failLate, PEOPLE } from './people';

export function DetailExample() {
  const [failing, setFailing] = useState(false);
  // The key changes from "false" to "true" with the state, which makes the hook load again, this
  // time with a failure. Nothing here sets it back.
  const person = useLoad(() => (failing ? failLate() : answerLate(PEOPLE[2]!)), {
    key: String(failing),
  });
  // Fails by design, to show that a failed part leaves the rest of the card standing.
  const part = useLoad<string>(failLate);
  // One sender serves both buttons: busy disables the two together, while busyKey picks the one
  // that shows progress.
  const { busy, busyKey, send } = useSend();
  return (
    <LoadedScreen lead={{ title: 'LoadedScreen', icon: 'person-outline' }} loaded={person}>
      {({ name, phone }) => (
        <FCard style={{ gap: 12, marginTop: 16 }}>
          <AppText>{name}</AppText>
          <AppText>{phone}</AppText>
          <Button
            label="Send"
            busy={busyKey === 'send'}
            disabled={busy}
            onPress={() => void send(() => answerLate(1), { key: 'send', done: 'Sent' })}
          />
          <Button
            kind="tinted"
            label="Send in vain"
            busy={busyKey === 'fail'}
            disabled={busy}
            onPress={() => void send(failLate, { key: 'fail' })}
          />
          <Button kind="plain" label="Fail the first load" onPress={() => setFailing(true)} />
          <ActionRow
            danger
            icon="trash-outline"
            title="confirmDelete"
            onPress={() => confirmDelete({ title: name, message: 'Delete?', seconds: 2 })}
          />
          <LoadedPart loaded={part} failed="LoadedPart">
            {(text) => <AppText>{text}</AppText>}
          </LoadedPart>
        </FCard>
      )}
    </LoadedScreen>
  );
}
