/*
 * Draws one column of the board: a header with the number of cards, the scrolling cards, and the
 * fields for adding another. What is typed is not kept here; it comes in as `draft` and each
 * change goes out through `onDraft`, so the text outlives the fields themselves. Adding, opening
 * and moving are left to the caller's callbacks. Where room is short the fields scroll along with
 * the cards, otherwise they stay below them.
 */
import type { ReactElement } from 'react';
import {
  FlatList,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type RefreshControlProps,
} from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { NumberField } from '../core/NumberField';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { colors, spacing, tint, typography } from '../core/theme';
import { useLargeText } from '../core/useLargeText';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import { Icon } from '../platform/Icon';
import { KanbanBoardCard } from './KanbanBoardCard';
import { PM_ACCENT } from './look';
import type { CardDraft } from './useBoard';

interface KanbanListColumnProps {
  list: PmList;
  accent: string;
  isExport: boolean;
  /**
   * Holds the title, the weight as typed, and `lacksKg`, which puts the complaint about a missing
   * weight under the number field.
   */
  draft: CardDraft;
  onDraft: (draft: CardDraft) => void;
  onAdd: () => void;
  onOpen: (card: PmCard, list: PmList) => void;
  onMove: (card: PmCard, list: PmList) => void;
  refreshControl: ReactElement<RefreshControlProps>;
}

/** Below it, a phone on its side, the fields for a new card would leave the others no room. */
const LOW_SCREEN = 480;

export function KanbanListColumn({
  list,
  accent,
  isExport,
  draft,
  onDraft,
  onAdd,
  onOpen,
  onMove,
  refreshControl,
}: KanbanListColumnProps) {
  const { t } = useTranslation();
  // The list may come without cards; `listOf` gives an array that can be counted and drawn in any
  // case.
  const cards = listOf(list.cards);
  const { height } = useWindowDimensions();
  // `useLargeText` is a hook and has to stay on the left of `||`. On the right it would be skipped
  // on a low window, and the order of hooks would change when the phone is turned. A height of 400
  // is low, one of 480 is not.
  const isLow = useLargeText() || height < LOW_SCREEN;
  // An element and not a component: a component defined in here would be a new type on each
  // render, and the field would be mounted again and lose the focus at every letter. Typing a
  // weight builds a draft without `lacksKg`, which takes the complaint away, while typing a title
  // spreads the old draft and lets the complaint stand.
  const newCard = (
    <View style={styles.newCard}>
      {isExport ? (
        <NumberField
          decimals
          label={t('export.quantityKg')}
          hideLabel
          placeholder={t('export.quantityKg')}
          value={draft.kg}
          onChange={(kg) => onDraft({ title: draft.title, kg })}
          error={draft.lacksKg ? t('export.requestedKgRequired') : undefined}
        />
      ) : null}
      <Row style={styles.add}>
        <View style={styles.newTitle}>
          <FormField
            label={t('projects.newCard')}
            hideLabel
            placeholder={t('projects.newCard')}
            value={draft.title}
            onChange={(title) => onDraft({ ...draft, title })}
            returnKeyType="done"
            onSubmitEditing={onAdd}
          />
        </View>
        <Pressable {...buttonA11y(t('common.add'))} onPress={onAdd} style={styles.addButton}>
          <Icon name="add" size={24} color={colors.background} />
        </Pressable>
      </Row>
    </View>
  );
  // The fields appear in exactly one of two places, as the list's footer or under the list.
  // Turning the phone moves them, and the text survives because it lives in the draft. Handled
  // taps persist, so a card or the add button in the footer reacts to the first press while the
  // keyboard is open.
  return (
    <View style={[styles.column, { borderTopColor: accent }]}>
      <Row style={styles.header}>
        <View style={styles.titles}>
          <AppText accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {ownWords(list.title)}
          </AppText>
          {list.stageKey ? (
            <AppText numberOfLines={1} style={styles.stage}>
              {stageName(list.stageKey)}
            </AppText>
          ) : null}
        </View>
        <AppText style={styles.count}>{cards.length}</AppText>
      </Row>
      <FlatList
        data={cards}
        keyExtractor={({ _id }) => String(_id)}
        renderItem={({ item }) => (
          <View style={styles.card}>
            <KanbanBoardCard
              card={item}
              list={list}
              isExport={isExport}
              onOpen={onOpen}
              onMove={onMove}
            />
          </View>
        )}
        ListEmptyComponent={<AppText style={styles.empty}>{t('projects.emptyList')}</AppText>}
        ListFooterComponent={isLow ? newCard : null}
        refreshControl={refreshControl}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.cards}
      />
      {isLow ? null : newCard}
    </View>
  );
}

/** "License Quota" of "license_quota". */
const stageName = (key: string) =>
  key.replace(/_/g, ' ').replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());

/**
 * The cards take the height that the header and the fields leave over. The count is 28 high and at
 * least 28 wide with a radius of 14, so a short number sits in a circle and a longer one widens
 * it.
 */
const styles = StyleSheet.create({
  column: {
    width: 288,
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 18,
    borderWidth: 1,
    borderTopWidth: 3,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  header: { gap: spacing.xs },
  titles: { flex: 1 },
  title: { ...typography.headline, fontWeight: '700' },
  stage: { ...typography.caption1, color: colors.tertiaryLabel },
  count: {
    ...typography.footnote,
    minWidth: 28,
    lineHeight: 28,
    paddingHorizontal: 6,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: tint(PM_ACCENT),
  },
  cards: { flex: 1 },
  card: { paddingBottom: spacing.xs },
  empty: {
    ...typography.subhead,
    padding: spacing.md,
    borderRadius: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.borderLight,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  newCard: { gap: spacing.xs },
  add: { gap: spacing.xs },
  newTitle: { flex: 1 },
  addButton: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: PM_ACCENT,
  },
});
