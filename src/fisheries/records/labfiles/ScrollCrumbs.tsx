import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { buttonA11y } from '../../../core/a11y';
import { F_ACCENT } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { Icon } from '../../../platform/Icon';

interface ScrollCrumbsProps {
  crumbs: readonly { name: string; path: string }[];
  onPressPath: (path: string) => void;
}

/** The way from the root to the folder on the screen. */
export function ScrollCrumbs({ crumbs, onPressPath }: ScrollCrumbsProps) {
  const { navChevronName } = useNavigationDirection();
  return (
    <Row style={styles.row}>
      {crumbs.map(({ name, path }, index) => {
        const current = index === crumbs.length - 1;
        return (
          <Row key={path} style={styles.crumb}>
            {index > 0 ? (
              <Icon name={navChevronName} size={14} color={colors.tertiaryLabel} />
            ) : null}
            <Pressable
              {...buttonA11y(name, { selected: current })}
              onPress={() => onPressPath(path)}
              style={styles.press}
            >
              <AppText style={[styles.name, current && styles.current]}>{name}</AppText>
            </Pressable>
          </Row>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap' },
  crumb: { maxWidth: '100%' },
  press: {
    flexShrink: 1,
    minWidth: spacing.minTouchTarget,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
  },
  name: { ...typography.subhead, color: colors.secondaryLabel },
  current: { fontWeight: '700', color: F_ACCENT },
});
