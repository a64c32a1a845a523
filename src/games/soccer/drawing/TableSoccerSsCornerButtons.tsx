/*
 * Puts two buttons in the lower corners of the parent, both with the same action. They are
 * positioned absolutely and returned without a wrapper, so the offsets count from the parent's
 * edges.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { useTranslation } from '../../../core/i18n';
import { colors } from '../../../core/theme';
import { Icon } from '../../../platform/Icon';

interface TableSoccerSsCornerButtonsProps {
  /**
   * Should keep its identity between renders of the parent, or memo can't spare this component a
   * new drawing.
   */
  onMenu: () => void;
  bottom?: number;
  left?: number;
  right?: number;
}

/** The way back to the menu, under either thumb. */
export const TableSoccerSsCornerButtons = memo(function TableSoccerSsCornerButtons({
  onMenu,
  bottom = 10,
  left = 12,
  right = 12,
}: TableSoccerSsCornerButtonsProps) {
  const { t } = useTranslation();
  // Shared by both buttons, so label, touch margin and action can't drift apart; only icon and
  // side differ. The margin of 8 makes 50 by 50 react like 66 by 66.
  const button = {
    ...buttonA11y(t('tableSoccer.backToMenu')),
    hitSlop: 8,
    onPress: onMenu,
  };
  return (
    <>
      <Pressable {...button} style={[styles.button, { bottom, left }]}>
        <Icon name="menu" size={24} color="#fff" />
      </Pressable>
      <Pressable {...button} style={[styles.button, { bottom, right }]}>
        <Icon name="football-outline" size={24} color="#fff" />
      </Pressable>
    </>
  );
});

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: '#1E8F5C',
    borderWidth: 1,
    borderColor: colors.borderLight,
    boxShadow: `0px 4px 10px ${colors.shadowStrong}`,
  },
});
