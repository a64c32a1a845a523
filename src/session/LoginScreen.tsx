import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useNavigationDirection } from '../core/direction';
import { failureText } from '../core/failureText';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import { ownText } from '../core/ownText';
import { LiveRegion } from '../core/readOut';
import { colors, spacing, tint, typography } from '../core/theme';
import { api } from '../gateway/api';
import { isRefusal } from '../gateway/failures';
import { Icon } from '../platform/Icon';
import { GateCard, GateFrame } from './GateFrame';
import { cleanCode, cleanPhoneDigits, isMobileNumber } from './loginInput';

const USED_CODE = [
  'این کد دیگر معتبر نیست. کد تازه‌ای دریافت کنید.',
  'This code is no longer valid. Request a new one.',
] as const;

interface LoginScreenProps {
  onLogin: (phone: string, code: string) => Promise<unknown>;
  loading: boolean;
}

export function LoginScreen({ onLogin, loading }: LoginScreenProps) {
  const { t } = useTranslation();
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [codeSent, setCodeSent] = useState(false);
  const [error, setError] = useState('');
  const [info, setInfo] = useState('');
  const [sending, setSending] = useState(false);
  const [submitting, setSubmitting] = useState(false);
  const codeField = useRef<TextInput>(null);
  const busy = sending || submitting || loading;
  // Two presses in one frame see the same state, and each code voids the one before it.
  const atWork = useRef(false);
  /** Went out without an answer. A code serves once, and that may have been this time. */
  const unclearCode = useRef('');

  // The fields are closed while the code is requested, so the focus waits for its end.
  useEffect(() => {
    if (codeSent && !sending) codeField.current?.focus();
  }, [codeSent, sending]);

  const editPhone = (text: string) => {
    setPhone(text);
    setCodeSent(false);
    setError('');
    setInfo('');
  };

  const editCode = (text: string) => {
    setCode(cleanCode(text));
    setError('');
  };

  const once = (work: () => Promise<void>) => async () => {
    if (atWork.current) return;
    atWork.current = true;
    await work();
    atWork.current = false;
  };

  const handleSendOtp = once(async () => {
    const digits = cleanPhoneDigits(phone);
    if (!isMobileNumber(digits)) {
      setError(t('login.phoneInvalid'));
      return;
    }
    setError('');
    setInfo('');
    setSending(true);
    try {
      await api.requestLoginOtp(digits);
      setCodeSent(true);
      setInfo(t('login.otpSent'));
    } catch (failure) {
      setError(failureText(failure, t('login.otpSendFailed')));
    } finally {
      setSending(false);
    }
  });

  const handleSubmit = once(async () => {
    const digits = cleanPhoneDigits(phone);
    if (!digits || !code) {
      setError(t('login.phoneRequired'));
      return;
    }
    setError('');
    setSubmitting(true);
    try {
      await onLogin(digits, code);
    } catch (failure) {
      const isUsed = isRefusal(failure) && code === unclearCode.current;
      setError(isUsed ? ownText(USED_CODE) : failureText(failure, t('login.error')));
      if (!isRefusal(failure)) unclearCode.current = code;
    } finally {
      setSubmitting(false);
    }
  });

  return (
    <GateFrame>
      <Brand />
      <GateCard>
        <View>
          <AppText style={styles.eyebrow}>{t('common.login')}</AppText>
          <AppText style={styles.heading} accessibilityRole="header">
            {t('login.loginButton')}
          </AppText>
          <Notice error={error} info={info} />
        </View>
        <FormField
          label={t('common.phone')}
          placeholder={t('login.phonePlaceholder')}
          value={phone}
          onChange={editPhone}
          disabled={busy}
          keyboardType="phone-pad"
          autoComplete="tel"
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={handleSendOtp}
        />
        <FormField
          ref={codeField}
          label={t('login.otpLabel')}
          placeholder={t('login.otpPlaceholder')}
          value={code}
          onChange={editCode}
          disabled={busy}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          // Sets the digits apart, to be compared with the message.
          style={code !== '' && styles.spread}
          returnKeyType="go"
          onSubmitEditing={handleSubmit}
        />
        <View style={styles.actions}>
          <Button
            kind={code ? 'tinted' : 'filled'}
            label={t(codeSent ? 'login.resendOtp' : 'login.sendOtp')}
            busy={sending}
            disabled={busy}
            onPress={handleSendOtp}
          />
          <Button
            kind={code ? 'filled' : 'tinted'}
            label={t('login.loginButton')}
            busy={submitting || loading}
            disabled={!code}
            onPress={handleSubmit}
          />
        </View>
      </GateCard>
    </GateFrame>
  );
}

function Brand() {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  return (
    <GateCard style={[styles.brand, { flexDirection: rowDirection }]}>
      <View style={styles.leaf}>
        <Icon name="leaf" size={30} color={colors.systemGreen} />
      </View>
      <View style={styles.grow}>
        <AppText style={styles.wordmark}>VELM</AppText>
        <AppText style={styles.title}>{t('login.title')}</AppText>
        <AppText style={styles.subtitle}>{t('login.subtitle')}</AppText>
      </View>
    </GateCard>
  );
}

function Notice({ error, info }: { error: string; info: string }) {
  const text = error || info;
  const color = error ? colors.systemRed : colors.systemGreen;
  return (
    <LiveRegion>
      {text ? (
        <Row style={styles.notice}>
          <Icon name={error ? 'alert-circle' : 'checkmark-circle'} size={20} color={color} />
          <AppText style={[styles.noticeText, { color }]}>{text}</AppText>
        </Row>
      ) : null}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  brand: { alignItems: 'center' },
  leaf: {
    width: 60,
    height: 60,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tint(colors.systemGreen),
  },
  wordmark: {
    ...typography.caption1,
    fontWeight: '700',
    letterSpacing: 6,
    // The last letter's spacing would set the word off from the lines below it in Persian.
    marginRight: -4,
    color: colors.systemGreen,
  },
  title: { ...typography.title2 },
  subtitle: { ...typography.subhead, color: colors.secondaryLabel },
  eyebrow: { ...typography.footnote, color: colors.tertiaryLabel },
  heading: { ...typography.title2 },
  notice: { alignItems: 'stretch', gap: 6, marginTop: spacing.xs },
  noticeText: { ...typography.footnote, flex: 1 },
  spread: { letterSpacing: 4, fontWeight: '600' },
  actions: { gap: spacing.sm, marginTop: 4 },
});
