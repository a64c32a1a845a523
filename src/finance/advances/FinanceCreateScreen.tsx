import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { ChipRow } from '../../core/Chip';
import { AppEvent, emitAppEvent } from '../../core/events';
import { FieldFrame } from '../../core/FieldFrame';
import { FormField } from '../../core/FormField';
import { FormFocusProvider } from '../../core/formFocus';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { AmountField } from '../../core/NumberField';
import { added } from '../../core/proofs';
import { ScreenScrollLayout, useContentPadding } from '../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../core/theme';
import { useLastingDraft } from '../../core/useLastingDraft';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import { useAuth } from '../../session/AuthProvider';
import { organizationChoices } from '../organizations';
import { EMPTY_DRAFT, newAdvance, problemsOf } from './advanceDraft';

export function FinanceCreateScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack } = useLeaveScreen();
  const { user } = useAuth();
  const organizations = useMemo(() => organizationChoices(user), [user]);
  const form = useLastingDraft('advance', EMPTY_DRAFT, (draft) => problemsOf(draft, organizations));
  const { busy, write } = useWrite('advances', readAdvances);

  const submit = async () => {
    if (!form.check()) return;
    const request = newAdvance(form.draft, organizations);
    const isSent = await write({
      tries: form.tries,
      request: () => api.createAdvanceRequest(request),
      proof: added(
        (now) => now,
        request,
        (filed, { amount, reason }) =>
          Number(filed.amount) === amount && (filed.reason ?? '') === reason,
      ),
      done: t('finance.submitSuccess'),
    });
    if (!isSent) return;
    emitAppEvent(AppEvent.FINANCE, { action: 'created' });
    goBack();
  };

  const { value, onChange, ...organization } = form.field('organizationId');
  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('finance.advanceNew'),
        subtitle: t('finance.createSubtitle'),
        icon: 'cash-outline',
        accent: colors.systemIndigo,
      }}
      contentContainerStyle={[contentPadding, styles.content]}
    >
      <FormFocusProvider>
        <FSection title={t('finance.sectionDetails')} style={styles.section} />
        {organizations.length > 1 ? (
          <FieldFrame label={t('finance.organizationLabel')} {...organization}>
            <ChipRow choices={organizations} chosen={value} onChoose={onChange} />
          </FieldFrame>
        ) : null}
        <AmountField
          inWords
          label={t('finance.amountLabel')}
          placeholder={t('finance.amountPlaceholder')}
          unit={t('finance.rialUnit')}
          {...form.field('amount')}
        />
        <FormField
          multiline
          label={t('finance.reasonLabel')}
          placeholder={t('finance.reasonPlaceholder')}
          {...form.field('reason')}
        />
        <FCard>
          <AppText style={styles.pathTitle}>{t('finance.pipelineTitle')}</AppText>
          <AppText style={styles.path}>{t('finance.pipelineSteps')}</AppText>
        </FCard>
        <Button label={t('finance.submit')} busy={busy} onPress={() => void submit()} />
      </FormFocusProvider>
    </ScreenScrollLayout>
  );
}

const readAdvances = async () => listOf((await api.getMyAdvanceRequests()).data);

const styles = StyleSheet.create({
  content: { gap: spacing.md },
  section: { marginBottom: 0 },
  pathTitle: { ...typography.subhead, fontWeight: '700' },
  path: { ...typography.footnote, color: colors.secondaryLabel },
});
