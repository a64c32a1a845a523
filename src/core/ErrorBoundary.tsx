/*
 * Catches what its children throw while rendering and shows a panel with a message and a retry
 * button in their place. React first derives the failed state from the error, which brings up the
 * panel, and then calls `componentDidCatch` to log it. Retrying clears the state, and the children
 * are mounted from scratch.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { failureMessage } from './failureText';
import { i18n } from './i18n';
import { colors, spacing, typography } from './theme';

interface State {
  /**
   * Kept apart from `error`, because null can be thrown too and would otherwise look like no
   * failure.
   */
  hasError: boolean;
  error: unknown;
}

/**
 * Both the initial state and what a retry returns to.
 */
const CLEAR: State = { hasError: false, error: null };

export class ErrorBoundary extends Component<{ children?: ReactNode }, State> {
  override state = CLEAR;

  static getDerivedStateFromError(error: unknown): State {
    return { hasError: true, error };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    console.error('[ErrorBoundary]', error, info.componentStack);
  }

  /**
   * An arrow function, so that `this` holds when the button calls it. Children that throw again
   * just bring the panel back.
   */
  private readonly retry = () => this.setState(CLEAR);

  override render() {
    if (!this.state.hasError) return this.props.children;
    // A class can't use hooks, so the texts come from `i18n` directly.
    const retryLabel = i18n.t('common.retry');
    return (
      <View style={styles.panel}>
        <AppText style={styles.title}>{i18n.t('errorBoundary.title')}</AppText>
        <AppText style={styles.message}>
          {failureMessage(this.state.error) || i18n.t('errorBoundary.message')}
        </AppText>
        <Pressable {...buttonA11y(retryLabel)} style={styles.button} onPress={this.retry}>
          <AppText style={styles.buttonText}>{retryLabel}</AppText>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    backgroundColor: colors.background,
  },
  title: { ...typography.title3, textAlign: 'center' },
  message: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  button: {
    minHeight: spacing.minTouchTarget,
    justifyContent: 'center',
    marginTop: spacing.xs,
    paddingHorizontal: spacing.lg,
    borderRadius: 14,
    backgroundColor: colors.systemGreen,
  },
  buttonText: { ...typography.headline, color: '#fff', textAlign: 'center' },
});
