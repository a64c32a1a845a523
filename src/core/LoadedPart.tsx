import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { RefreshControl } from '../platform/RefreshControl';
import { FEmpty } from './cards';
import { failureText } from './failureText';
import { useTranslation } from './i18n';
import { ownText } from './ownText';
import { SoftBanner } from './SoftBanner';
import { colors, spacing } from './theme';
import type { LoadStatus } from './useLoad';

interface LoadedPartProps<Data> {
  loaded: LoadStatus<Data>;
  /** A six-digit hex colour. */
  accent?: string;
  /** Said of a failure that says nothing itself. */
  failed?: string;
  /** Draws the data; only called once there is some. */
  children: (data: Data) => ReactNode;
}

/**
 * What was loaded, or in its place a spinner, or why it couldn't be had with "Retry". A later
 * failure leaves the data as it is and says so above it.
 */
export function LoadedPart<Data>({ loaded, accent, failed, children }: LoadedPartProps<Data>) {
  return loaded.data === undefined ? (
    <NotLoaded loaded={loaded} accent={accent} failed={failed} />
  ) : (
    <>
      <NotRefreshed loaded={loaded} failed={failed} />
      {children(loaded.data)}
    </>
  );
}

interface NotLoadedProps extends Omit<LoadedPartProps<unknown>, 'children' | 'loaded'> {
  loaded: Pick<LoadStatus<unknown>, 'error' | 'refresh'>;
}

const OLD = ['آنچه می‌بینید شاید تازه نباشد.', 'What you see may be out of date.'] as const;

/** Says that what stands below it couldn't be read anew. */
export function NotRefreshed({
  loaded,
  failed,
}: Pick<LoadedPartProps<unknown>, 'loaded' | 'failed'>) {
  const { t } = useTranslation();
  if (loaded.data === undefined || loaded.error === undefined) return null;
  const reason = failureText(loaded.error, failed ?? t('common.error'));
  return (
    <View style={styles.notRefreshed}>
      <SoftBanner
        icon="cloud-offline-outline"
        color={colors.systemRed}
        text={loaded.isOld === false ? reason : `${reason}\n${ownText(OLD)}`}
        action={{ label: t('common.retry'), onPress: () => void loaded.refresh() }}
      />
    </View>
  );
}

export function NotLoaded({ loaded, accent = colors.systemGreen, failed }: NotLoadedProps) {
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
      label={failureText(loaded.error, failed ?? t('common.error'))}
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

const styles = StyleSheet.create({
  spinner: { padding: spacing.xl },
  notRefreshed: { paddingVertical: spacing.sm },
});
