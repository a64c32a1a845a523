/*
 * Lists the company networks that the phone can see, grouped by workplace, and connects to the one
 * that is tapped. One loader supplies the visible networks, the allowed ones, the connected name
 * and a possible problem, and both pulling down and a finished connection load it again. A single
 * sender is shared by all rows, and its key, the network's name, decides which row looks busy.
 * Failures to load and problems found while loading are shown separately.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../core/AppText';
import { FEmpty, FSection } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { IconRow } from '../core/IconRow';
import { joinFacts } from '../core/joinFacts';
import { NotLoaded, pullToRefresh } from '../core/LoadedPart';
import { RowCard } from '../core/RowCard';
import { ScreenScrollLayout } from '../core/ScreenScrollLayout';
import { colors, spacing, tint, typography } from '../core/theme';
import { toastInfo } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { useSend } from '../core/useSend';
import { connectSelectedCompanyWifi, type VisibleCompanyNetwork } from './companyWifi';
import {
  connectFailureText,
  connectionText,
  loadCompanyWifi,
  networksByPlace,
  signalText,
} from './companyWifiOverview';

/** The company's networks in range, joined by a tap and without a password. */
export function CompanyWifiScreen() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const wifi = useLoad(loadCompanyWifi);
  // Undefined until something has loaded. A problem such as this data may carry is not a loading
  // error: it gets its own empty state with a retry, next to any networks listed.
  const { data } = wifi;
  // One sender for the whole list; busyKey holds the ssid given at the press.
  const { busyKey, send } = useSend();

  // Rejections are not caught here on purpose of the flow: they reach send, which words them
  // through its failed option. In that case neither the refresh nor the closing message runs.
  const connect = async (network: VisibleCompanyNetwork) => {
    const { ssid } = network;
    toastInfo(t('settings.wifiConnecting', { ssid }));
    // The allowed networks from the last load go along with the chosen one, since the row itself
    // holds only what is visible.
    const connection = await connectSelectedCompanyWifi(network, data?.allowed);
    // Awaited before the result is told, so the list has been read again by the time the message
    // appears, and the row stays busy until then.
    await wifi.refresh();
    // The outcome is a value and not only success, so its text is looked up from what the
    // connection returned.
    toastInfo(t(connectionText(connection), { ssid }));
  };

  return (
    <ScreenScrollLayout
      lead={{
        title: t('companyWifi.title'),
        subtitle: t('companyWifi.subtitleVisibleOnly'),
        icon: 'wifi',
      }}
      contentContainerStyle={[styles.content, { paddingBottom: spacing.lg + bottom }]}
      refreshControl={pullToRefresh(wifi)}
    >
      {data ? null : <NotLoaded loaded={wifi} />}
      {data?.problem ? (
        <FEmpty
          icon="wifi"
          label={t(data.problem)}
          actionLabel={t('common.retry')}
          onAction={() => void wifi.refresh()}
        />
      ) : null}
      {networksByPlace(data?.visible ?? []).map(({ name, rows }) => (
        <View key={name} style={styles.section}>
          <FSection compact title={name || t('companyWifi.unknownPlace')} icon="business-outline" />
          <RowCard>
            {rows.map((network, index) => (
              <NetworkRow
                key={network.ssid}
                network={network}
                first={index === 0}
                connected={network.ssid.trim() === data?.connectedSsid}
                busy={network.ssid === busyKey}
                onPress={() =>
                  void send(() => connect(network), {
                    key: network.ssid,
                    failed: (failure) => t(connectFailureText(failure)),
                  })
                }
              />
            ))}
          </RowCard>
        </View>
      ))}
      {data?.visible.length ? (
        <AppText style={styles.footer}>{t('companyWifi.footerHint')}</AppText>
      ) : null}
    </ScreenScrollLayout>
  );
}

/**
 * The screen is available both by name and as the default export; importers may use either.
 */
export default CompanyWifiScreen;

interface NetworkRowProps {
  network: VisibleCompanyNetwork;
  first: boolean;
  /**
   * The row's ssid is trimmed before it is compared with the connected one, so surrounding spaces
   * do not hide the match. With no data the comparison is with undefined and fails.
   */
  connected: boolean;
  /**
   * Compared untrimmed, as the key was given untrimmed too.
   */
  busy: boolean;
  onPress: () => void;
}

/**
 * Connected changes the icon, the colours and the last line together, and the signal strength
 * gives way to the connected text. The row can still be pressed then.
 */
function NetworkRow({ network, first, connected, busy, onPress }: NetworkRowProps) {
  const { t } = useTranslation();
  const { ssid, placeName, zone, level } = network;
  // Empty when neither fact is known, and the line is then left out. The spoken label names the
  // place in any case, using the unknown-place text as its fallback.
  const where = joinFacts(placeName, zone);
  return (
    <IconRow
      large
      icon={connected ? 'checkmark-circle' : 'wifi'}
      color={connected ? colors.systemGreen : colors.systemBlue}
      label={`${ssid}. ${placeName || t('companyWifi.unknownPlace')}`}
      divided={!first}
      busy={busy}
      onPress={onPress}
      style={[styles.row, connected && styles.connected]}
    >
      <View style={styles.texts}>
        <AppText style={styles.name}>{ssid}</AppText>
        {where ? <AppText style={styles.where}>{where}</AppText> : null}
        <AppText style={[styles.signal, connected && styles.connectedText]}>
          {t(connected ? 'companyWifi.connectedNow' : signalText(level))}
        </AppText>
      </View>
    </IconRow>
  );
}

/**
 * The row style comes before the connected one in the array, so the green tint is laid over it
 * without changing its size.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.screenPadding },
  section: { marginTop: spacing.lg },
  row: { minHeight: 72, paddingVertical: 12 },
  connected: { backgroundColor: tint(colors.systemGreen) },
  texts: { flex: 1 },
  name: { ...typography.callout, fontWeight: '700' },
  where: { ...typography.footnote, color: colors.secondaryLabel },
  signal: { ...typography.footnote, color: colors.tertiaryLabel },
  connectedText: { color: colors.systemGreen },
  footer: {
    ...typography.footnote,
    marginTop: spacing.md,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
});
