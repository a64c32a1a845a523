import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from './theme';

export function FullScreenSpinner({ color = colors.systemGreen }: { color?: string }) {
  return (
    <View style={styles.screen}>
      <ActivityIndicator size="large" color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
});
