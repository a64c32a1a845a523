import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FButton, FCard, FSection } from '../../../core/cards';
import { ChoiceField, PersonField } from '../../../core/ChoiceField';
import { formatDateJalali, formatDateTimeJalali } from '../../../core/dates';
import { toPersianDigits } from '../../../core/digits';
import { FieldFrame } from '../../../core/FieldFrame';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { colors, spacing, typography } from '../../../core/theme';
import { useLastingDraft } from '../../../core/useLastingDraft';
import type { FormTries } from '../../../core/writeOnce';
import type {
  FarmRecord,
  FisheriesInspector,
  InspectionBody,
  InspectionRecord,
} from '../../../gateway/endpoints/fisheryRecords';
import {
  buildInspectionPayload,
  inspectionToForm,
  type InspectionForm,
} from '../../domain/inspections';
import { CREATABLE_INSPECTION_KINDS } from '../../domain/options';
import { choicesOf } from '../../kit/choicesOf';
import { inspectionProblems } from './inspectionDraft';
import { kindLabel } from './inspectionTexts';
import { OtherKindFields } from './OtherKindFields';
import { PurchaseFields } from './PurchaseFields';

interface FisheriesInspectionFormProps {
  farm: FarmRecord;
  /** The stored inspection; none for a new one. */
  initial?: InspectionRecord;
  /** It is being sent. */
  busy: boolean;
  /** Something else is, and the form has to wait. */
  waiting?: boolean;
  /** Called with what passed the checks; the moment of a new inspection is its sender's to add. */
  onSubmit: (inspection: InspectionBody, tries: FormTries) => void;
  onCancel?: () => void;
  inspectorPool?: readonly FisheriesInspector[];
  /** May hand a stored inspection on. */
  canReassign?: boolean;
}

/** Keeps what was typed while the farm is read anew: give it a key for another inspection. */
export function FisheriesInspectionForm({
  farm,
  initial,
  busy,
  waiting = false,
  onSubmit,
  onCancel,
  inspectorPool = [],
  canReassign = false,
}: FisheriesInspectionFormProps) {
  const { t } = useTranslation();
  const isNew = !initial;
  const problemsOf = (draft: InspectionForm) =>
    inspectionProblems(draft, { isNew, hasPool: inspectorPool.length > 0 });
  const form = useLastingDraft(
    `inspection ${initial?._id ?? ''} of farm ${farm._id}`,
    inspectionToForm(initial, farm),
    problemsOf,
  );
  const [openedAt] = useState(() => new Date());
  const { draft, change, field } = form;
  const maker = initial?.createdByName || draft.createdByName;

  const save = () => {
    if (form.check()) onSubmit(buildInspectionPayload(draft), form.tries);
  };

  const inspectors = inspectorPool.map(({ userId, name }) => ({
    id: idOf(userId),
    label: name || idOf(userId),
  }));
  const assign = (inspectorId: string) =>
    change({
      inspectorId,
      inspectorName: inspectorPool.find(({ userId }) => isSameId(userId, inspectorId))?.name ?? '',
    });

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <FSection
          compact
          title={t('fisheries.insp.formTitle')}
          hint={t('fisheries.insp.kindsHint')}
          style={styles.section}
        />
        <ChoiceField
          label={t('fisheries.insp.inspectionKind')}
          choices={choicesOf('fisheries.inspectionKind.', CREATABLE_INSPECTION_KINDS)}
          text={kindLabel(draft.inspectionKind)}
          {...field('inspectionKind')}
          // The type of the choices is narrower than what records hold.
          value={draft.inspectionKind as 'purchase'}
          disabled={busy}
        />
        {maker ? (
          <AppText style={styles.hint}>{t('fisheries.createdByLine', { name: maker })}</AppText>
        ) : null}
        {inspectors.length > 0 && (isNew || canReassign) ? (
          <PersonField
            label={t('fisheries.insp.assignInspector')}
            placeholder={t('fisheries.insp.pickInspector')}
            choices={inspectors}
            text={draft.inspectorName}
            {...field('inspectorId')}
            onChange={assign}
            disabled={busy}
          />
        ) : (
          <FormField
            disabled
            label={t('fisheries.insp.inspectorName')}
            placeholder="—"
            {...field('inspectorName')}
          />
        )}
        <FieldFrame
          label={t('fisheries.insp.recordedAt')}
          note={isNew ? t('fisheries.insp.recordedAtHint') : undefined}
        >
          <AppText style={styles.recordedAt}>
            {isNew ? formatDateTimeJalali(openedAt) : recordedAt(draft)}
          </AppText>
        </FieldFrame>
        {draft.inspectionKind === 'purchase' ? (
          <PurchaseFields farm={farm} form={form} busy={busy} />
        ) : (
          <OtherKindFields farm={farm} form={form} busy={busy} />
        )}
        <FButton
          icon="checkmark"
          label={t(isNew ? 'fisheries.saveInspection' : 'fisheries.updateInspection')}
          busy={busy}
          disabled={waiting}
          onPress={save}
        />
        {!isNew && onCancel ? (
          <Button
            kind="plain"
            label={t('fisheries.cancelEditInspection')}
            disabled={busy}
            onPress={onCancel}
          />
        ) : null}
      </FCard>
    </FormFocusProvider>
  );
}

/** The stored hour is Tehran's already, wherever the phone is. */
const recordedAt = ({ inspectedAt, inspectionHour }: InspectionForm): string =>
  [formatDateJalali(inspectedAt), toPersianDigits(inspectionHour)].filter(Boolean).join('، ');

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  section: { marginBottom: 0 },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  recordedAt: { ...typography.callout, fontWeight: '700' },
});
