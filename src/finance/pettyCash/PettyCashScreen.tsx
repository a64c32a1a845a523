import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { AppEvent } from '../../core/events';
import { IconRow } from '../../core/IconRow';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { SHOW_PETTY_CASH_IN_APP } from '../../core/moduleChannels';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { RowCard } from '../../core/RowCard';
import { colors, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { PettyCashAccount } from '../../gateway/endpoints/pettyCash';
import { Icon } from '../../platform/Icon';
import { HiddenModule } from '../../core/navigation/HiddenModule';
import { placeOf, rials } from './pettyCash';

export const PettyCashScreen = () => (SHOW_PETTY_CASH_IN_APP ? <Accounts /> : <HiddenModule />);

/** The petty cash that an employee looks after. */
function Accounts() {
  const { t } = useTranslation();
  const accounts = useLoad(async () => listOf((await api.getMyPettyCashAccounts()).data), {
    events: [AppEvent.PETTY_CASH],
  });
  return (
    <ListScreen
      lead={{
        title: t('nav.pettyCash'),
        subtitle: t('pettyCash.headerSubtitle'),
        icon: 'wallet-outline',
        accent: colors.systemGreen,
      }}
      list={accounts}
      empty={{ label: t('pettyCash.noAccounts') }}
      keyOf={({ _id }) => String(_id)}
      row={(account) => <AccountRow account={account} />}
      top={<AppText style={styles.note}>{t('pettyCash.myAccountsLead')}</AppText>}
    />
  );
}

function AccountRow({ account }: { account: PettyCashAccount }) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  const { _id = '', currentBalance } = account;
  const place = placeOf(account);
  const balance = rials(currentBalance, t);
  return (
    <RowCard>
      <IconRow
        large
        icon="wallet-outline"
        color={colors.systemGreen}
        label={`${place}. ${t('pettyCash.balance')}: ${balance}`}
        onPress={() => navigation.navigate('PettyCashDetail', { accountId: _id })}
      >
        <View style={styles.texts}>
          <AppText style={styles.place}>{place}</AppText>
          <AppText style={styles.note}>{t('pettyCash.balance')}</AppText>
          <AppText style={[styles.balance, Number(currentBalance) < 0 && styles.overspent]}>
            {balance}
          </AppText>
        </View>
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </IconRow>
    </RowCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
  place: { ...typography.callout, fontWeight: '600' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  balance: { ...typography.headline, fontWeight: '700' },
  overspent: { color: colors.systemRed },
});
