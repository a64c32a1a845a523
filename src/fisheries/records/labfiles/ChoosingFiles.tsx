/*
 * Covers the screen with a dimmed window while the platform's file chooser is at work, and passes
 * on what it gives. Choosing ends in onChosen; a failure is told in a toast and then ends like a
 * cancel. The window doesn't hide itself: the parent has to stop rendering it in either case.
 */
import { Modal, StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { toastError } from '../../../core/toast';
import { colors, spacing } from '../../../core/theme';
import { FileChooser } from '../../../platform/fileChooser';
import type { PickedItem } from '../../../platform/photoTypes';
import { tooLarge } from './uploads';
import { Waiting } from './Waiting';

interface ChoosingFilesProps {
  /** None when the user chose nothing. */
  onChosen: (files: PickedItem[]) => void;
  /**
   * Called by the cancel button, by the system's back request, and after a failure.
   */
  onCancel: () => void;
}

/** Stands on the screen until files are chosen and read. */
export function ChoosingFiles({ onChosen, onCancel }: ChoosingFilesProps) {
  const { t } = useTranslation();
  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        <View style={styles.card}>
          <FileChooser
            label={t('fisheries.labFiles.choose')}
            opening={<Waiting text={t('fisheries.labFiles.picking')} />}
            reading={<Waiting text={t('common.loading')} />}
            onChosen={onChosen}
            onFailed={(reason) => {
              // A file over the limit gets the same message as the upload code gives; other
              // reasons get the general one. The toast comes before onCancel, which removes this
              // window.
              toastError(reason === 'too_large' ? tooLarge().message : t('common.error'));
              onCancel();
            }}
          />
          <Button kind="plain" label={t('common.cancel')} onPress={onCancel} />
        </View>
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
