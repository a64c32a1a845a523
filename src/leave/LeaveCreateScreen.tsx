import { StyleSheet, View } from 'react-native';
import { Button } from '../core/Button';
import { Chip } from '../core/Chip';
import { PersonField } from '../core/ChoiceField';
import { DateField } from '../core/DateField';
import { AppEvent, emitAppEvent } from '../core/events';
import { failureMessage, failureText } from '../core/failureText';
import { FieldFrame } from '../core/FieldFrame';
import { FormField } from '../core/FormField';
import { useTranslation, type TextKey } from '../core/i18n';
import { listOf } from '../core/listOf';
import { NotRefreshed } from '../core/LoadedPart';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { useLeaveScreen } from '../core/navigation/useLeaveScreen';
import { added } from '../core/proofs';
import { Row } from '../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { SoftBanner } from '../core/SoftBanner';
import { colors, spacing } from '../core/theme';
import { TimeField } from '../core/TimeField';
import { useAllLoaded } from '../core/useAllLoaded';
import { useLastingDraft } from '../core/useLastingDraft';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import type { LeavePerson, LeaveType } from '../gateway/endpoints/leave';
import type { Answer } from '../gateway/service';
import { showAlert } from '../platform/alert';
import { readSignature } from '../settings/signature';
import { draftOf, isFiledAs, needsSuccessor, problemsOf, requestOf } from './newRequest';
import { formatQuotaBalance } from './quota';
import { CATEGORIES, nameOf } from './requests';
import { readOwnRequests } from './useLeaveLists';

const TYPES: readonly { id: LeaveType; label: TextKey }[] = [
  { id: 'annual', label: 'leave.typeDaily' },
  { id: 'hourly', label: 'leave.typeHourly' },
];

export function LeaveCreateScreen({ navigation, route }: ScreenProps<'LeaveCreate'>) {
  const { t, i18n } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack } = useLeaveScreen();
  const { draft, change, field, check, tries } = useLastingDraft(
    'leave request',
    draftOf(route.params?.prefill),
    problemsOf,
  );
  const managers = usePeople(api.getLeaveManagers);
  const successors = usePeople(api.getLeaveSuccessors);
  const quota = useLoad(readQuota, { once: true });
  const signature = useLoad(hasSignature);
  const facts = useAllLoaded([signature, quota], []);
  const { busy, write } = useWrite('leave requests', readOwnRequests);

  const drawSignature = () => navigation.navigate('SignatureDraw');
  const askForSignature = () =>
    showAlert(t('leave.signatureRequiredTitle'), t('leave.signatureRequired'), [
      { text: t('leave.signatureRequiredCancel'), style: 'cancel' },
      { text: t('leave.signatureRequiredGo'), onPress: drawSignature },
    ]);

  const tellFailure = (failure: unknown) => {
    if (!/امضا|signature/i.test(failureMessage(failure))) {
      return failureText(failure, t('leave.submitError'));
    }
    signature.setData(() => false);
    askForSignature();
    return '';
  };

  const submit = async () => {
    if (signature.data === false) {
      askForSignature();
      return;
    }
    if (!check()) return;
    const request = requestOf(draft);
    const sent = await write({
      tries,
      request: () => api.createLeaveRequest(request),
      proof: added((filed) => filed, request, isFiledAs),
      done: t('leave.submitSuccess'),
      failed: tellFailure,
    });
    if (!sent) return;
    emitAppEvent(AppEvent.LEAVE, { action: 'created' });
    goBack();
  };

  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('leave.modalTitle'),
        subtitle: t('leave.createSubtitle'),
        icon: 'calendar-outline',
        accent: colors.systemIndigo,
      }}
      contentContainerStyle={contentPadding}
    >
      <NotRefreshed loaded={facts} />
      <View style={styles.content}>
        {signature.data === false ? (
          <SoftBanner
            icon="warning-outline"
            color={colors.systemOrange}
            text={t('leave.signatureMissingBanner')}
            action={{ label: t('leave.signatureRequiredGo'), onPress: drawSignature }}
          />
        ) : null}
        {quota.data && draft.category === 'entitlement' ? (
          <SoftBanner
            icon="calendar-clear-outline"
            color={colors.systemIndigo}
            text={t('leave.remainingInlineLabel', {
              balance: formatQuotaBalance(quota.data, i18n.language),
            })}
          />
        ) : null}

        <FieldFrame label={t('leave.formDurationLabel')}>
          <Row style={styles.chips}>
            {TYPES.map(({ id, label }) => (
              <Chip
                key={id}
                label={t(label)}
                active={id === draft.type}
                onPress={() => change({ type: id })}
              />
            ))}
          </Row>
        </FieldFrame>
        <FieldFrame label={t('leave.formCategoryLabel')}>
          <Row style={styles.chips}>
            {CATEGORIES.map(({ id, label }) => (
              <Chip
                key={id}
                label={t(label)}
                active={id === draft.category}
                onPress={() => change({ category: id })}
              />
            ))}
          </Row>
        </FieldFrame>

        {needsSuccessor(draft) ? (
          <PersonField
            label={t('leave.successorLabel')}
            placeholder={t('leave.successorSelectPlaceholder')}
            choices={successors}
            text=""
            {...field('successorId')}
          />
        ) : null}
        <PersonField
          label={t('leave.managerLabel')}
          placeholder={t('leave.managerSelectPlaceholder')}
          choices={managers}
          text=""
          {...field('managerId')}
        />

        <DateField label={t('leave.formStartDate')} {...field('fromDate')} />
        <DateField label={t('leave.formEndDate')} {...field('toDate')} />
        {draft.type === 'hourly' ? (
          <>
            <TimeField label={t('leave.formStartTime')} {...field('fromTime')} />
            <TimeField label={t('leave.formEndTime')} {...field('toTime')} />
          </>
        ) : null}

        <FormField
          multiline
          label={t('leave.formReasonLabel')}
          placeholder={t('leave.notePlaceholder')}
          style={styles.note}
          {...field('reason')}
        />
        <Button label={t('leave.submitButton')} busy={busy} onPress={() => void submit()} />
      </View>
    </ScreenScrollLayout>
  );
}

const readQuota = async () => (await api.getLeaveQuotaMonthly()).data;

/** While it isn't known, the gateway says whether one is missing. */
const hasSignature = async () => (await readSignature()).startsWith('data:image/');

/** The gateway always knows somebody, so an empty list means that it couldn't be had. */
function usePeople(read: () => Promise<Answer<LeavePerson[]>>) {
  const { t } = useTranslation();
  return useLoad(
    async () => {
      const people = listOf((await read()).data);
      if (people.length === 0) throw new Error(t('leave.loadError'));
      return people.map((person) => ({
        id: String(person._id),
        label: nameOf(person) || String(person._id),
      }));
    },
    { once: true },
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  note: { minHeight: 96 },
});
