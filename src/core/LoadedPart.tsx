import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, type RefreshControlProps } from 'react-native';
import { RefreshControl } from '../platform/RefreshControl';
import { FEmpty } from './cards';
import { failureText } from './failureText';
import { useTranslation } from './i18n';
import { colors, spacing } from './theme';
import type { LoadStatus } from './useLoad';

interface LoadedPartProps<Data> {
  loaded: LoadStatus<Data>;
  /** A six-digit hex colour. */
  accent?: string;
  /** Draws the data; only called once there is some. */
  children: (data: Data) => ReactNode;
}

/**
 * What was loaded, or in its place a spinner, or why it couldn't be had with "Retry". A later
 * failure leaves the data as it is.
 */
export function LoadedPart<Data>({ loaded, accent, children }: LoadedPartProps<Data>) {
  return loaded.data === undefined ? (
    <NotLoaded loaded={loaded} accent={accent} />
  ) : (
    children(loaded.data)
  );
}

type NotLoadedProps = Pick<LoadedPartProps<unknown>, 'loaded' | 'accent'>;

export function NotLoaded({ loaded, accent = colors.systemGreen }: NotLoadedProps) {
  const { t } = useTranslation();
  return loaded.error === undefined ? (
    <ActivityIndicator
      size="large"
      color={accent}
      accessibilityLabel={t('common.loading')}
      style={styles.spinner}
    />
  ) : (
    <FEmpty
      icon="cloud-offline-outline"
      accent={accent}
      label={failureText(loaded.error, t('common.error'))}
      actionLabel={t('common.retry')}
      onAction={() => void loaded.refresh()}
    />
  );
}

/** For the `refreshControl` of a scrolling element. */
export function pullToRefresh(
  { refreshing, refresh }: Pick<LoadStatus<unknown>, 'refreshing' | 'refresh'>,
  accent: string = colors.systemGreen,
): ReactElement<RefreshControlProps> {
  return (
    <RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} tintColor={accent} />
  );
}

const styles = StyleSheet.create({ spinner: { padding: spacing.xl } });
