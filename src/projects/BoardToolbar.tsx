/*
 * Draws the sticky head of a board: its title and description, a pill for its type, the card
 * counts and, on export boards, the kilograms available. Everything comes from the caller, and
 * parts whose data is missing are left out, so it can be drawn while the board still loads. Taps
 * on the menu and on the stock row go back through `onMenu` and `onInventory`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FPill } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { joinFacts } from '../core/joinFacts';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { ScreenLead } from '../core/ScreenLead';
import { ScreenStickyHeader } from '../core/ScreenScrollLayout';
import { colors, spacing, tint, typography } from '../core/theme';
import type { PmBoard, PmBoardStats, PmInventory } from '../gateway/endpoints/projectManagement';
import { Icon } from '../platform/Icon';
import { kilograms } from './kilograms';
import { accentOf, PM_ACCENT } from './look';

interface BoardToolbarProps {
  board: PmBoard['board'];
  /** Until the board says its own. */
  name?: string;
  /**
   * Without it the counts are hidden, not shown as 0.
   */
  stats?: PmBoardStats;
  /** Of export boards. */
  inventory?: PmInventory | null;
  onMenu: () => void;
  /**
   * Reachable only on an export board that has an inventory, as the row to press is drawn only
   * then.
   */
  onInventory: () => void;
}

/**
 * The title is the board's own name, else `name`, else a general text. An empty board name counts
 * as missing, because `||` is used.
 */
export function BoardToolbar({
  board,
  name,
  stats,
  inventory,
  onMenu,
  onInventory,
}: BoardToolbarProps) {
  const { t } = useTranslation();
  // False while the board is missing, which also keeps the stock row away.
  const isExport = board?.boardType === 'export';
  // Built once for both the visible text and the accessibility label, so the two can't drift
  // apart. It is also built without an inventory, but then isn't shown.
  const available = `${t('export.available')}: ${kilograms(t, inventory?.availableKg)}`;
  // The defaults cover stats that lack a count. With 12 cards and none of high priority, only the
  // 12 are stated; the second fact needs a count above 0.
  const { totalCards = 0, highPriorityCards = 0 } = stats ?? {};
  return (
    <ScreenStickyHeader>
      <ScreenLead
        title={ownWords(board?.name || name) || t('projects.board')}
        subtitle={ownWords(board?.description) || t('projects.boardSubtitle')}
        showBack
        actionIcon="ellipsis-vertical"
        actionVariant="outline"
        actionAccessibilityLabel={t('projects.boardMenu')}
        onActionPress={onMenu}
      />
      <View style={styles.facts}>
        <Row style={styles.row}>
          {board ? (
            <FPill
              label={t(isExport ? 'export.boardTypeExport' : 'export.boardTypeKanban')}
              color={accentOf(board)}
            />
          ) : null}
          {stats ? (
            <AppText style={styles.stats}>
              {joinFacts(
                `${totalCards} ${t('projects.statCards')}`,
                highPriorityCards > 0 && `${highPriorityCards} ${t('projects.statHigh')}`,
              )}
            </AppText>
          ) : null}
        </Row>
        {isExport && inventory ? (
          <Pressable {...buttonA11y(available)} onPress={onInventory}>
            <Row style={styles.available}>
              <Icon name="layers-outline" size={18} color={PM_ACCENT} />
              <AppText style={styles.availableText}>{available}</AppText>
              <Icon name="chevron-down" size={16} color={PM_ACCENT} />
            </Row>
          </Pressable>
        ) : null}
      </View>
    </ScreenStickyHeader>
  );
}

/**
 * The two texts with `flex: 1` take the width their neighbours leave, which pushes the chevron to
 * the end of the stock row. That row's minimum height keeps it large enough to tap.
 */
const styles = StyleSheet.create({
  facts: { gap: spacing.xs, paddingBottom: spacing.sm },
  row: { gap: spacing.xs },
  stats: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
  available: {
    gap: spacing.xs,
    minHeight: spacing.minTouchTarget,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: tint(PM_ACCENT),
  },
  availableText: { ...typography.subhead, flex: 1, fontWeight: '700', color: PM_ACCENT },
});
