/*
 * Shows the text of a mission order in a sheet over the screen, where it can be selected, closed
 * or sent on to printing. The parent owns both the visibility and the text; the sheet only reports
 * what was pressed. Lines that begin with a Persian letter pass through fromRight before they are
 * shown, while the others stay as they are.
 */
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { ModalToastLayer } from '../../core/toast';
import { fromRight } from '../../core/twoScripts';
import { Icon } from '../../platform/Icon';

/** Most labels are Persian in an English order too, and their lines read from the right. */
const PERSIAN_LABEL = /^[آ-ی].*/gm;

interface MissionDetailOrderModalProps {
  visible: boolean;
  orderText: string;
  /**
   * Without this right the print button is left out altogether, not just disabled.
   */
  canPrintRequest: boolean;
  /**
   * Called from the cross, the lower button and the system's back gesture, which a modal has to
   * handle itself.
   */
  onClose: () => void;
  onPrint: () => void;
}

export function MissionDetailOrderModal({
  visible,
  orderText,
  canPrintRequest,
  onClose,
  onPrint,
}: MissionDetailOrderModalProps) {
  const { t } = useTranslation();
  // A native modal covers the rest of the app, so it carries its own toast layer; a message drawn
  // by the screen below would be hidden behind it.
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      animationType="slide"
      onRequestClose={onClose}
    >
      <View style={styles.backdrop}>
        <View style={styles.box}>
          <Row style={styles.header}>
            <AppText accessibilityRole="header" style={styles.title}>
              {t('missionDetail.orderTitle')}
            </AppText>
            <Pressable {...buttonA11y(t('missionDetail.close'))} hitSlop={12} onPress={onClose}>
              <Icon name="close" size={24} color={colors.secondaryLabel} />
            </Pressable>
          </Row>
          <ScrollView style={styles.body}>
            <AppText selectable style={styles.order}>
              {orderText.trimEnd().replace(PERSIAN_LABEL, fromRight)}
            </AppText>
          </ScrollView>
          {canPrintRequest ? (
            <Button
              icon="print-outline"
              accent={colors.systemBlue}
              label={t('missionDetail.printRequest')}
              onPress={onPrint}
            />
          ) : null}
          <Button kind="plain" label={t('missionDetail.close')} onPress={onClose} />
        </View>
      </View>
      <ModalToastLayer />
    </Modal>
  );
}

/**
 * The body doesn't grow but may shrink: a short order takes just its own height, while a long one
 * scrolls within 360 points and leaves the buttons in view inside the 85% box.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: spacing.screenPadding,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: {
    maxHeight: '85%',
    gap: spacing.sm,
    padding: spacing.screenPadding,
    paddingBottom: spacing.sm,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  header: { justifyContent: 'space-between' },
  title: { ...typography.headline, fontWeight: '700' },
  body: { flexGrow: 0, flexShrink: 1, maxHeight: 360 },
  order: { ...typography.body, lineHeight: 26 },
});
