import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { colors, tinted } from '../core/theme';

interface ChatAvatarProps {
  label?: string;
  isGroup?: boolean;
  size?: number;
}

export function ChatAvatar({ label, isGroup = false, size = 44 }: ChatAvatarProps) {
  const color = isGroup ? colors.systemBlue : colors.systemGreen;
  return (
    <View
      aria-hidden
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, tinted(color)]}
    >
      <AppText allowFontScaling={false} style={[styles.letters, { color, fontSize: size * 0.34 }]}>
        {isGroup ? 'G' : initialsOf(label)}
      </AppText>
    </View>
  );
}

/** Joined, two Persian letters would read as a word. */
const APART = '\u200C';

export function initialsOf(label = ''): string {
  const letters = label
    .trim()
    .split(/\s+/, 2)
    .map((word) => Array.from(word)[0] ?? '');
  const joined = letters.join(/[^\u0600-\u06FF]/.test(letters.join('')) ? '' : APART);
  return joined.toUpperCase() || '?';
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  letters: { fontWeight: '700', textAlign: 'center' },
});
