/*
 * Takes a room code and tidies it at each keystroke, so what is shown is what gets sent. The
 * keyboard's submit key and the button share one way out, `send`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { toLatinDigits } from '../../../core/digits';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { SideBySide } from '../../../core/SideBySide';
import { spacing } from '../../../core/theme';

interface RoomCodeFieldProps {
  action: string;
  disabled: boolean;
  onCode: (code: string) => void;
}

export function RoomCodeField({ action, disabled, onCode }: RoomCodeFieldProps) {
  const { t } = useTranslation();
  // Blanks go before the cut to six characters: " ab12cd" becomes "AB12CD", while cutting first
  // would lose the "D".
  const [code, setCode] = useState('');
  // The submit key knows nothing of the button's `disabled`, so it is checked here too. An empty
  // or short code is passed on as it is.
  const send = () => {
    if (!disabled) onCode(code);
  };
  return (
    <SideBySide style={styles.line}>
      <View style={styles.field}>
        <FormField
          hideLabel
          label={t('tableSoccer.roomCode')}
          placeholder={t('tableSoccer.enterCode')}
          value={code}
          // A copied code comes with blanks around it.
          onChange={(typed) => setCode(toLatinDigits(typed).trim().toUpperCase().slice(0, 6))}
          autoCapitalize="characters"
          autoCorrect={false}
          onSubmitEditing={send}
          skipFocusChain
        />
      </View>
      <Button label={action} disabled={disabled} onPress={send} />
    </SideBySide>
  );
}

const styles = StyleSheet.create({
  line: { gap: spacing.xs },
  field: { flex: 1 },
});
