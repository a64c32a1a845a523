import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type AccessibilityProps } from 'react-native';
import { AppText } from '../../core/AppText';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import { ChatAvatar } from '../ChatAvatar';

interface ColleagueRowProps {
  name: string;
  detail?: string;
  /** For a row that is pressed itself. */
  press?: AccessibilityProps & { disabled?: boolean; onPress: () => void };
  /** Stands at the row's end. */
  end: ReactNode;
}

export function ColleagueRow({ name, detail, press, end }: ColleagueRowProps) {
  const content = (
    <Row style={styles.row}>
      <ChatAvatar label={name} size={40} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {ownWords(name)}
        </AppText>
        {detail ? (
          <AppText numberOfLines={1} style={styles.detail}>
            {ownWords(detail)}
          </AppText>
        ) : null}
      </View>
      {end}
    </Row>
  );
  return (
    <RowCard style={styles.card}>
      {press ? (
        <Pressable {...press} style={({ pressed }) => pressed && styles.pressed}>
          {content}
        </Pressable>
      ) : (
        content
      )}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18 },
  pressed: { backgroundColor: colors.fill },
  row: { gap: spacing.sm, minHeight: 60, paddingHorizontal: 14, paddingVertical: spacing.xs },
  texts: { flex: 1 },
  name: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.caption1, color: colors.secondaryLabel },
});
