/*
 * Edits the terms of one contract and saves or signs them; a signed one is shown for reading. The
 * fields read and change a shared draft, and `send` checks it, turns it into a write and calls
 * `onDone` if that succeeds. Since the farm can be reloaded while the form is open, two more
 * copies of the terms are kept beside the draft: `stored`, the last ones taken from the farm, and
 * `sent`, those of the last attempt. Comparing them with `initial` during render shows whether
 * somebody else has changed the contract, and the draft is then merged.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FButton, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { DateField } from '../../../core/DateField';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { NumberField } from '../../../core/NumberField';
import { SoftBanner } from '../../../core/SoftBanner';
import { colors, spacing } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { withEdits } from '../../domain/edits';
import { ChipsField } from '../../kit/ChipsField';
import { fmtD } from '../../kit/units';
import { purchaseInspectionsOf, purchaseText } from '../linkedInspection';
import { BandFields } from './BandFields';
import {
  changedTerms,
  CONTRACT_FISH_TYPES,
  CONTRACT_SORTS,
  contractProblems,
  hasSameTerms,
  typedNationalId,
  type ContractDraft,
} from './contractDraft';
import { FISH_TYPE_TEXTS, SORT_TEXTS, TERM_LABELS } from './contractTexts';
import { contractChange, newContract } from './contractWrites';

interface ContractFormProps {
  farm: FarmRecord;
  loaded: Loaded<FarmRecord>;
  /** The stored terms as the farm holds them now; for a new contract those to begin with. */
  initial: ContractDraft;
  /** None for a new contract. */
  contractId: string | undefined;
  /** Nothing can be changed any more. */
  isSigned: boolean;
  /**
   * Called after a successful write alone; otherwise the form stays open with the draft.
   */
  onDone: () => void;
}

export function ContractForm({
  farm,
  loaded,
  initial,
  contractId,
  isSigned,
  onDone,
}: ContractFormProps) {
  const { t } = useTranslation();
  const { draft, change, field, check } = useDraft(initial, contractProblems);
  // `busy` blocks both buttons during a write, while `busyKey` tells which of them shows the
  // progress.
  const { busy, busyKey, write } = useWrite(`contract ${contractId} of farm ${farm._id}`, loaded);
  // Holds the terms from the latest merge, for the banner; a later merge replaces the list and
  // doesn't add to it.
  const [changedByOthers, setChangedByOthers] = useState<(keyof ContractDraft)[]>([]);
  // The base against which the draft's edits are told apart, both in the merge below and in the
  // write of an existing contract.
  const [stored, setStored] = useState(initial);
  // Lets the form recognise its own write when it comes back with the reloaded farm, so that it
  // isn't announced as a colleague's change.
  const [sent, setSent] = useState(initial);
  // Runs during render, so React starts over with the merged draft before the fields are drawn. A
  // new contract is passed over, as it has no stored counterpart.
  if (contractId && !hasSameTerms(stored, initial)) {
    // Must happen in both cases: it makes the condition above false in the next pass, without
    // which the render would repeat endlessly.
    setStored(initial);
    // Brings upon the screen what colleagues have written there instead.
    if (!hasSameTerms(sent, initial)) {
      // `stored` still means the former terms here, since a setter takes effect in the next pass.
      // Both calls rely on that to compare the old terms with the new.
      change(withEdits(stored, draft, initial));
      setChangedByOthers(changedTerms(stored, initial));
    }
  }
  // A colleague may cancel it while it is open here.
  const isCancelled = listOf(farm.contracts).some(
    ({ _id, status }) => status === 'cancelled' && idOf(_id) === contractId,
  );
  // For the choosers and dates, which have no separate read-only state; text fields use `written`
  // instead.
  const disabled = busy || isSigned;
  // A signed text stays as readable as it was.
  const written = { editable: !disabled, disabled: busy };
  // A signed contract shows a dash for an empty term, not an invitation to fill it in.
  const asked = (placeholder: string) => (isSigned ? '—' : placeholder);

  // Serves both buttons; the key chooses the kind of write and marks the busy button.
  const send = async (key: 'save' | 'sign') => {
    // Signing without edits skips the check, so a contract stored with terms that the form would
    // now refuse can still be signed. Saving, or signing with edits, has to pass it.
    const isUntouched = key === 'sign' && hasSameTerms(draft, stored);
    if (!isUntouched && !check()) return;
    // Noted before the write starts, so that a reload during it already finds the terms to compare
    // with. The `sent` passed below is still that of the attempt before, as this render's value
    // doesn't change.
    setSent(draft);
    // An existing contract needs the stored and the formerly sent terms beside the draft; a new
    // one has neither and is filed under the farm.
    const filing = contractId
      ? contractChange({ contractId, draft, stored, sent, isSigning: key === 'sign' })
      : newContract(farm._id, draft);
    if (await write({ key, ...filing })) onDone();
  };

  // Serves as the placeholder and as the choice with the empty id, by which a link once made can
  // be taken back.
  const unlinked = t('fisheries.contractRound.noPurchaseLink');
  const purchases = purchaseInspectionsOf(farm).map((inspection) => ({
    id: idOf(inspection._id),
    label: purchaseText(inspection, fmtD) || t('fisheries.inspectionKind.purchase'),
  }));

  // The order of the props matters: what follows a `field(...)` spread overrides it. So the
  // national ID has its own `onChange`, which passes the typed text through `typedNationalId`
  // before it reaches the draft. The bands get `busy` and `isSigned` apart, to stay readable once
  // signed. Signing is offered for an existing contract only, so a new one has to be saved first.
  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        {isSigned ? (
          <SoftBanner
            icon="lock-closed-outline"
            color={F_ACCENT}
            text={t('fisheries.contractRound.signedLocked')}
          />
        ) : null}
        <ChoiceField
          label={t('fisheries.contractRound.linkPurchase')}
          hint={isSigned ? undefined : t('fisheries.contractRound.linkPurchaseHint')}
          choices={[{ id: '', label: unlinked }, ...purchases]}
          placeholder={unlinked}
          text=""
          {...field('inspectionId')}
          disabled={disabled}
        />
        <FormField
          label={t('fisheries.contractRound.contractCode')}
          placeholder={asked(t('fisheries.contractRound.contractCodePh'))}
          {...field('contractCode')}
          {...written}
        />
        <NumberField
          label={t('fisheries.contractRound.ownerNationalId')}
          placeholder={asked(t('fisheries.contractRound.ownerNationalIdPh'))}
          {...field('ownerNationalId')}
          onChange={(typed) => field('ownerNationalId').onChange(typedNationalId(typed))}
          {...written}
        />
        <FieldPairs>
          <DateField
            jalali
            label={t('fisheries.contractRound.startedAt')}
            placeholder={asked(t('fisheries.contractRound.pickStart'))}
            {...field('startedAt')}
            disabled={disabled}
          />
          <DateField
            jalali
            label={t('fisheries.contractRound.expiresAt')}
            placeholder={asked(t('fisheries.contractRound.pickExpiry'))}
            {...field('expiresAt')}
            disabled={disabled}
          />
        </FieldPairs>
        <ChipsField
          label={t('fisheries.contractRound.sort')}
          choices={CONTRACT_SORTS.map((id) => ({ id, label: t(SORT_TEXTS[id]) }))}
          {...field('sort')}
          disabled={disabled}
        />
        <ChipsField
          label={t('fisheries.contractRound.fishType')}
          choices={CONTRACT_FISH_TYPES.map((id) => ({ id, label: t(FISH_TYPE_TEXTS[id]) }))}
          {...field('fishType')}
          disabled={disabled}
        />
        <BandFields {...field('bands')} disabled={busy} isSigned={isSigned} />
        <FormField
          multiline
          label={t('fisheries.notes')}
          placeholder={asked(t('fisheries.notes'))}
          style={styles.notes}
          {...field('notes')}
          {...written}
        />
        <FormField
          multiline
          label={t('fisheries.contractRound.draftOptional')}
          placeholder={asked(t('fisheries.contractRound.draftPlaceholder'))}
          {...field('content')}
          {...written}
        />
        {changedByOthers.length ? (
          <SoftBanner
            icon="people-outline"
            color={colors.systemOrange}
            text={t('fisheries.contractRound.changedTerms', {
              terms: joinFacts(...changedByOthers.map((name) => t(TERM_LABELS[name]))),
            })}
          />
        ) : null}
        {isCancelled ? (
          <SoftBanner
            icon="close-circle-outline"
            color={colors.systemRed}
            text={t('fisheries.contractRound.status.cancelled')}
          />
        ) : null}
        {isSigned ? null : (
          <FButton
            icon="checkmark"
            label={t(`fisheries.contractRound.${contractId ? 'saveEdit' : 'saveRound'}`)}
            busy={busyKey === 'save'}
            disabled={busy}
            onPress={() => void send('save')}
          />
        )}
        {contractId && !isSigned ? (
          <Button
            kind="tinted"
            icon="create-outline"
            accent={F_ACCENT}
            label={t('fisheries.workflow.signByInspector')}
            busy={busyKey === 'sign'}
            disabled={busy}
            onPress={() => void send('sign')}
          />
        ) : null}
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  // The preset weights scroll out to its edges.
  card: { gap: spacing.md, marginTop: spacing.md, overflow: 'hidden' },
  notes: { minHeight: 72 },
});
