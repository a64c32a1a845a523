import { Modal, StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { colors, spacing } from '../../../core/theme';
import { FileChooser } from '../../../platform/fileChooser';
import { Waiting } from './Waiting';

interface ChoosingFilesProps {
  onMessage: (text: string) => void;
  onCancel: () => void;
}

/** Stands on the screen for as long as the system's file chooser is open. */
export function ChoosingFiles({ onMessage, onCancel }: ChoosingFilesProps) {
  const { t } = useTranslation();
  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        <View style={styles.card}>
          <Waiting text={t('fisheries.labFiles.picking')} />
          <Button kind="plain" label={t('common.cancel')} onPress={onCancel} />
        </View>
        <FileChooser onMessage={onMessage} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.lg,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: {
    minWidth: 240,
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
});
