/*
 * Draws one ticket message as a bubble, with the author and time in a header row above the
 * selectable text. It keeps no state: the content comes from the message, and the side it sits on
 * from the app's direction.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { MissionTicketMessage } from '../../gateway/endpoints/missions';
import { formatMissionDateTime, nameOf } from '../detail/display';

/**
 * The parent renders again on every keystroke in its composer. Memo lets a bubble skip that as
 * long as it gets the same message object.
 */
export const TicketMessage = memo(function TicketMessage({
  message: { fromUserId, createdAt, body },
}: {
  message: MissionTicketMessage;
}) {
  // Only the direction picks the side, not the sender, so all bubbles of a thread line up on one
  // edge.
  const { isRtl } = useNavigationDirection();
  return (
    <View style={[styles.bubble, { alignSelf: isRtl ? 'flex-end' : 'flex-start' }]}>
      <Row style={styles.header}>
        <AppText style={styles.author}>{nameOf(fromUserId)}</AppText>
        <AppText style={styles.time}>{formatMissionDateTime(createdAt)}</AppText>
      </Row>
      <AppText selectable style={typography.callout}>
        {ownWords(body)}
      </AppText>
    </View>
  );
});

/**
 * The header may wrap, so a long name moves the time to a second line.
 */
const styles = StyleSheet.create({
  bubble: {
    maxWidth: '82%',
    gap: 4,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  header: { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  author: { ...typography.footnote, fontWeight: '700', color: colors.systemBlue },
  time: { ...typography.caption1, color: colors.tertiaryLabel },
});
