/*
 * Fills the screen with a large spinner in its middle. With `failed` it goes on turning, but in
 * red and with the error text as its accessibility label instead of the loading one.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslation } from './i18n';
import { colors } from './theme';

export function FullScreenSpinner({ failed = false }: { failed?: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={styles.screen}>
      <ActivityIndicator
        size="large"
        color={failed ? colors.systemRed : colors.systemGreen}
        accessibilityLabel={t(failed ? 'common.error' : 'common.loading')}
      />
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
