/*
 * Offers the places a card can be moved to: one step back, one step on, or any list of the board
 * by name. It moves nothing itself but reports the id of the wanted list, and the caller decides
 * when to close. While the caller is busy each of these choices is disabled, so a second move
 * cannot be started from here before the first has ended.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { AppText } from '../core/AppText';
import { BottomSheet } from '../core/BottomSheet';
import { Button } from '../core/Button';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { isSameId } from '../core/idOf';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { RowCard } from '../core/RowCard';
import { colors, spacing, typography } from '../core/theme';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { Icon } from '../platform/Icon';
import { neighboursOf } from './boardLists';
import { PM_ACCENT } from './look';

interface MoveSheetProps {
  visible: boolean;
  card: PmCard;
  /** Where the card is. */
  listId: Id;
  /**
   * Their order matters: it decides which lists count as the step before and the step after.
   */
  lists: readonly PmList[];
  busy: boolean;
  onMove: (listId: Id) => void;
  onClose: () => void;
}

export function MoveSheet({ visible, card, listId, lists, busy, onMove, onClose }: MoveSheetProps) {
  const { t } = useTranslation();
  const { isRtl, navChevronName } = useNavigationDirection();
  // A side without a neighbour gets no button. In the first of three lists there is only the next
  // step, which then fills the whole row because each step has `flex: 1`.
  const { previous, next } = neighboursOf(lists, listId);
  // The row runs from the right in a right-to-left language, so the two arrows trade places there.
  // `as const` keeps the literal names that the button's `icon` asks for.
  const [back, forward] = isRtl
    ? (['arrow-forward-circle', 'arrow-back-circle'] as const)
    : (['arrow-back-circle', 'arrow-forward-circle'] as const);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      withClose
      title={t('projects.moveCard')}
      hint={ownWords(card.title)}
    >
      <Row style={styles.steps}>
        {previous ? (
          <View style={styles.step}>
            <Button
              kind="outlined"
              icon={back}
              label={t('projects.prevStep')}
              disabled={busy}
              onPress={() => onMove(previous._id)}
            />
          </View>
        ) : null}
        {next ? (
          <View style={styles.step}>
            <Button
              accent={PM_ACCENT}
              icon={forward}
              iconLast
              label={t('projects.nextStep')}
              disabled={busy}
              onPress={() => onMove(next._id)}
            />
          </View>
        ) : null}
      </Row>
      <AppText style={styles.caption}>{t('projects.moveToList')}</AppText>
      <RowCard>
        {lists.map(({ _id, title = '' }, index) => {
          // Ids are compared with `isSameId` and not with `===`. The card's present list stays in
          // view but cannot be pressed, and it carries a caption in place of the chevron.
          const isCurrent = isSameId(_id, listId);
          // The title falls back to an empty string when it is undefined, so the label is a string
          // even for a list without a name. The first row has no divider above it.
          return (
            <ActionRow
              key={_id}
              icon="albums-outline"
              color={PM_ACCENT}
              title={ownWords(title)}
              label={title}
              divided={index > 0}
              disabled={busy || isCurrent}
              onPress={() => onMove(_id)}
            >
              {isCurrent ? (
                <AppText style={styles.current}>{t('projects.currentList')}</AppText>
              ) : (
                <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
              )}
            </ActionRow>
          );
        })}
      </RowCard>
      {busy ? <ActivityIndicator color={PM_ACCENT} /> : null}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  steps: { gap: spacing.xs },
  step: { flex: 1 },
  caption: { ...typography.footnote, color: colors.secondaryLabel },
  current: { ...typography.footnote, color: colors.secondaryLabel },
});
