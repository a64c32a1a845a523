/*
 * Draws one file or folder as a row with an icon, its name and a line of detail. The row keeps no
 * state of its own: it reports taps through two callbacks, and the screen decides what they open.
 * When marked, it is tinted and asks the surrounding scroll view to reveal it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import { useRevealed } from '../../../core/revealing';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, tinted, typography } from '../../../core/theme';
import { Icon } from '../../../platform/Icon';
import { iconOf, sizeText, type LabFile } from './labFile';

interface LabFileRowProps {
  /**
   * Its type chooses the icon's colours and the wording of the second line.
   */
  file: LabFile;
  /** In place of the size, where files of several folders stand together. */
  showPath: boolean;
  /** Marks a new one, and scrolls to it. */
  highlighted: boolean;
  /**
   * A tap on the row itself, apart from the dots at its end.
   */
  onPress: () => void;
  /**
   * Reached by a long press or by the dots, so the actions don't depend on knowing the gesture.
   */
  onMore: () => void;
}

export function LabFileRow({ file, showPath, highlighted, onPress, onMore }: LabFileRowProps) {
  const { t } = useTranslation();
  // Undefined asks for no scrolling. The number is the same at each marking, so it is the change
  // from undefined that counts.
  const view = useRevealed(highlighted ? 1 : undefined);
  const isFolder = file.type === 'folder';
  // The path wins when asked for, for folders too. Otherwise a folder gets the word for it, and a
  // file its size, or the word for a file when there is no size text.
  const detail = showPath
    ? file.path
    : isFolder
      ? t('fisheries.labFiles.folder')
      : sizeText(file.size) || t('fisheries.labFiles.file');
  // The two pressable parts stand side by side, not one inside the other, so each has its own
  // label for a screen reader and a tap on the dots doesn't open the file.
  return (
    <View ref={view}>
      <Row style={[styles.row, highlighted && tinted(F_ACCENT)]}>
        <Pressable
          {...buttonA11y([file.name, detail])}
          onPress={onPress}
          onLongPress={onMore}
          style={({ pressed }) => [styles.press, pressed && styles.pressed]}
        >
          <Row style={styles.entry}>
            <View
              style={[styles.icon, { backgroundColor: isFolder ? tint(F_ACCENT) : colors.fill }]}
            >
              <Icon name={iconOf(file)} size={20} color={isFolder ? F_ACCENT : colors.label} />
            </View>
            <View style={styles.texts}>
              <AppText numberOfLines={1} style={styles.name}>
                {ownWords(file.name)}
              </AppText>
              <AppText numberOfLines={1} style={styles.detail}>
                {ownWords(detail)}
              </AppText>
            </View>
          </Row>
        </Pressable>
        <Pressable
          {...buttonA11y([t('fisheries.detail.actionsTitle'), file.name])}
          onPress={onMore}
          style={styles.more}
        >
          <Icon name="ellipsis-horizontal" size={20} color={colors.secondaryLabel} />
        </Pressable>
      </Row>
    </View>
  );
}

/**
 * The dots keep a target of 48 by at least 48, although their icon measures 20.
 */
const styles = StyleSheet.create({
  row: {
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  press: { flex: 1 },
  pressed: { opacity: 0.7 },
  entry: { gap: spacing.sm, minHeight: 64, paddingHorizontal: 12, paddingVertical: 8 },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
  texts: { flex: 1 },
  name: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.caption1, color: colors.secondaryLabel },
  more: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
