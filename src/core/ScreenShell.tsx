import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from './theme';

interface ScreenShellProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Keeps the content clear of the status bar; true when absent. */
  padTop?: boolean;
}

export function ScreenShell({ children, style, padTop = true }: ScreenShellProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.shell, padTop && top > 0 && { paddingTop: top }, style]}>{children}</View>
  );
}

export function withScreenShell<Props extends object>(
  Screen: ComponentType<Props>,
  { padTop = true }: { padTop?: boolean } = {},
): ComponentType<Props> {
  function WithShell(props: Props) {
    return (
      <ScreenShell padTop={padTop}>
        <Screen {...props} />
      </ScreenShell>
    );
  }
  WithShell.displayName = `WithShell(${Screen.displayName || Screen.name || 'Screen'})`;
  return WithShell;
}

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: colors.background },
});
