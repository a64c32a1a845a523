import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { PathCard } from '../../core/PathCard';
import { RecordRow } from '../../core/RecordRow';
import { toldWith } from '../../core/refreshWith';
import { Row } from '../../core/Row';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, tint, tintBorder, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { TelecomMonth } from '../../gateway/endpoints/finance';
import { recordOf } from '../../gateway/failures';
import { Icon } from '../../platform/Icon';
import { useAuth } from '../../session/AuthProvider';
import { allowance, monthLabel, paysTelecom } from './telecom';

const readStatus = () => recordOf(api.getTelecomMyStatus());
const readSummary = async () => (await api.getTelecomMonthPayouts()).data?.summary;

/** The monthly internet and SIM allowance of the employee, and whether it was paid. */
export function TelecomScreen() {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const isPayer = paysTelecom(useAuth().user);
  const status = useLoad(readStatus);
  const payouts = useLoad(async () => (isPayer ? readSummary() : undefined), {
    key: String(isPayer),
  });
  const summary = payouts.data;
  return (
    <LoadedScreen
      lead={{
        title: t('telecom.title'),
        subtitle: t('telecom.headerSubtitle'),
        icon: 'cellular-outline',
        accent: colors.systemTeal,
      }}
      loaded={toldWith(status, payouts)}
      failed={t('telecom.loadError')}
    >
      {({ current, history }) => (
        <View style={styles.content}>
          <CurrentMonth month={current} />
          {isPayer ? (
            <PathCard
              icon="people-outline"
              color={colors.systemOrange}
              title={t('telecom.deskTitle')}
              hint={[
                t('telecom.deskHint'),
                ...(summary ? [t('telecom.deskUnpaidCount', { n: summary.unpaidCount ?? 0 })] : []),
              ].join('\n')}
              onPress={() => navigation.navigate('TelecomRequests', { mode: 'desk' })}
            />
          ) : null}
          <FSection compact title={t('telecom.historyTitle')} style={styles.section} />
          <RowCard>
            {listOf(history).map((month, index) => (
              <PastMonth
                key={`${month.jalaliYear}-${month.jalaliMonth}`}
                month={month}
                divided={index > 0}
              />
            ))}
            {listOf(history).length === 0 ? (
              <FEmpty
                icon="time-outline"
                accent={colors.systemTeal}
                label={t('telecom.historyEmpty')}
              />
            ) : null}
          </RowCard>
        </View>
      )}
    </LoadedScreen>
  );
}

const labelOf = ({ jalaliYear, jalaliMonth }: TelecomMonth, language: string) =>
  monthLabel({ year: jalaliYear, month: jalaliMonth }, language);

function CurrentMonth({ month = {} }: { month: TelecomMonth | undefined }) {
  const translation = useTranslation();
  const { t, i18n } = translation;
  const paymentDay = paidOn(month, translation);
  const isPaid = month.paid === true;
  const color = isPaid ? colors.systemGreen : colors.systemOrange;
  return (
    <FCard style={{ borderColor: tintBorder(color), backgroundColor: tint(color) }}>
      <AppText style={styles.note}>
        {labelOf(month, i18n.language) || t('telecom.thisMonth')}
      </AppText>
      <AppText style={styles.amount}>{allowance(month.amount, t, i18n.language)}</AppText>
      <Row style={styles.badge}>
        <Icon name={isPaid ? 'checkmark-circle' : 'time-outline'} size={18} color={color} />
        <AppText style={[styles.state, { color }]}>
          {t(isPaid ? 'telecom.paidThisMonth' : 'telecom.unpaidThisMonth')}
        </AppText>
      </Row>
      {paymentDay ? <AppText style={styles.note}>{paymentDay}</AppText> : null}
    </FCard>
  );
}

function paidOn({ paid, paidAt }: TelecomMonth, { t, i18n }: ReturnType<typeof useTranslation>) {
  const day = new Date(paidAt ?? '');
  if (!paid || Number.isNaN(day.getTime())) return undefined;
  const date = day.toLocaleDateString(i18n.language === 'en' ? 'en-US' : 'fa-IR');
  return t('telecom.paidAtLabel', { date });
}

function PastMonth({ month, divided }: { month: TelecomMonth; divided: boolean }) {
  const translation = useTranslation();
  const { t, i18n } = translation;
  const label = labelOf(month, i18n.language);
  return (
    <RecordRow
      title={month.isCurrent ? `${label} · ${t('telecom.thisMonth')}` : label}
      details={[allowance(month.amount, t, i18n.language), paidOn(month, translation)]}
      end={t(month.paid ? 'telecom.statusPaid' : 'telecom.statusUnpaid')}
      endColor={month.paid ? colors.systemGreen : colors.tertiaryLabel}
      divided={divided}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  section: { marginTop: spacing.xs, marginBottom: 0 },
  amount: typography.title1,
  badge: { gap: spacing.xs },
  state: { ...typography.subhead, flex: 1, fontWeight: '600' },
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
