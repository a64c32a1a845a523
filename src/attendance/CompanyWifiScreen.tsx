import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FSection } from '../core/cards';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { ScreenScrollLayout } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { toastError, toastInfo } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { Icon } from '../platform/Icon';
import { RefreshControl } from '../platform/RefreshControl';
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
  const { data, loading, refreshing, refresh } = useLoad(loadCompanyWifi);
  const [connecting, setConnecting] = useState('');

  const connect = async (network: VisibleCompanyNetwork) => {
    if (connecting) return;
    const { ssid } = network;
    setConnecting(ssid);
    toastInfo(t('settings.wifiConnecting', { ssid }));
    try {
      const connection = await connectSelectedCompanyWifi(network, data?.allowed);
      await refresh();
      toastInfo(t(connectionText(connection), { ssid }));
    } catch (failure) {
      toastError(t(connectFailureText(failure)));
    }
    setConnecting('');
  };

  return (
    <ScreenScrollLayout
      lead={{
        title: t('companyWifi.title'),
        subtitle: t('companyWifi.subtitleVisibleOnly'),
        icon: 'wifi',
      }}
      contentContainerStyle={[styles.content, { paddingBottom: spacing.lg + bottom }]}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={() => void refresh()}
          tintColor={colors.systemGreen}
        />
      }
    >
      {loading ? (
        <ActivityIndicator
          size="large"
          color={colors.systemGreen}
          aria-label={t('common.loading')}
          style={styles.spinner}
        />
      ) : null}
      {data?.problem ? <FEmpty icon="wifi" label={t(data.problem)} /> : null}
      {networksByPlace(data?.visible ?? []).map(({ name, rows }) => (
        <View key={name} style={styles.section}>
          <FSection compact title={name || t('companyWifi.unknownPlace')} icon="business-outline" />
          <FCard style={styles.place}>
            {rows.map((network, index) => (
              <NetworkRow
                key={network.ssid}
                network={network}
                first={index === 0}
                connected={network.ssid.trim() === data?.connectedSsid}
                busy={network.ssid === connecting}
                onPress={() => void connect(network)}
              />
            ))}
          </FCard>
        </View>
      ))}
      {data?.visible.length ? (
        <AppText style={styles.footer}>{t('companyWifi.footerHint')}</AppText>
      ) : null}
    </ScreenScrollLayout>
  );
}

export default CompanyWifiScreen;

interface NetworkRowProps {
  network: VisibleCompanyNetwork;
  first: boolean;
  connected: boolean;
  busy: boolean;
  onPress: () => void;
}

function NetworkRow({ network, first, connected, busy, onPress }: NetworkRowProps) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  const { ssid, placeName, zone, level } = network;
  const color = connected ? colors.systemGreen : colors.systemBlue;
  return (
    <Pressable
      {...buttonA11y(`${ssid}. ${placeName || t('companyWifi.unknownPlace')}`, { disabled: busy })}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { flexDirection: rowDirection },
        !first && styles.divided,
        connected && styles.connected,
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.icon, { backgroundColor: `${color}1F` }]}>
        {busy ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Icon name={connected ? 'checkmark-circle' : 'wifi'} size={20} color={color} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText style={styles.name}>{ssid}</AppText>
        <AppText style={styles.where}>{[placeName, zone].filter(Boolean).join(' · ')}</AppText>
        <AppText style={[styles.signal, connected && styles.connectedText]}>
          {t(connected ? 'companyWifi.connectedNow' : signalText(level))}
        </AppText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.screenPadding },
  section: { marginTop: spacing.lg },
  spinner: { marginTop: spacing.xl },
  place: { padding: 0, overflow: 'hidden' },
  row: {
    alignItems: 'center',
    gap: 14,
    minHeight: 72,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: 12,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.separatorOpaque },
  connected: { backgroundColor: `${colors.systemGreen}17` },
  pressed: { backgroundColor: colors.fill },
  icon: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  texts: { flex: 1 },
  name: { ...typography.callout, lineHeight: 25, fontWeight: '700' },
  where: { ...typography.footnote, lineHeight: 21, color: colors.secondaryLabel },
  signal: { ...typography.footnote, lineHeight: 21, color: colors.tertiaryLabel },
  connectedText: { color: colors.systemGreen },
  footer: {
    ...typography.footnote,
    marginTop: spacing.md,
    lineHeight: 22,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
});
