/*
 * Records a new harvest and lists those already on the farm. On saving, the draft is checked,
 * turned into a request body and sent through the shared write handle, together with a proof that
 * looks for the same harvest in the farm's list. The form is emptied only after the write reports
 * success. The list is drawn from the `farm` prop, so a new harvest shows up there when the record
 * itself has it.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FEmpty, FSection } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { added } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import { api } from '../../../gateway/api';
import type { HarvestBody, HarvestRecord } from '../../../gateway/endpoints/fisheryRecords';
import { isSame } from '../../domain/edits';
import { savedTexts } from '../../kit/savedTexts';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { fmtD, inTons } from '../../kit/units';
import { FactCard } from './FactCard';
import { harvestBody, NO_HARVEST, problemsOf } from './harvestForm';
import { TypedDayField } from './TypedDayField';
import type { SectionProps } from './sectionProps';

/**
 * Reduces a harvest to the fields that are compared, in a fixed order. Notes that are undefined
 * become '', so a harvest filed without notes equals one sent with empty notes.
 */
const contentOf = ({ harvestedAt, tons, notes = '' }: HarvestBody) => [harvestedAt, tons, notes];
/**
 * The record's `_id` and `inspectorName` take no part. Two harvests with the same day, tons and
 * notes therefore count as the same one.
 */
const isSameHarvest = (filed: HarvestRecord, sent: HarvestBody) =>
  isSame(contentOf(filed), contentOf(sent));

/** A harvest in three fields, above those that were recorded. */
export function HarvestsSection(props: SectionProps) {
  const { t } = useTranslation();
  const harvests = listOf(props.farm.harvests);
  // Zero tons are passed on as undefined, like an amount that is missing. A harvest without an id
  // is keyed by its place in the list.
  return (
    <>
      <NewHarvest {...props} />
      {harvests.map(({ _id, harvestedAt, tons, inspectorName, notes }, at) => (
        <FactCard
          key={_id ?? at}
          title={
            joinFacts(
              fmtD(harvestedAt) ?? '',
              inTons(tons || undefined),
              ownWords(inspectorName),
            ) || '—'
          }
          text={ownWords(notes) || '—'}
        />
      ))}
      {harvests.length ? null : (
        <FCard>
          <FEmpty label={t('fisheries.noHarvests')} />
        </FCard>
      )}
    </>
  );
}

function NewHarvest({ farm, work: { busy, write } }: SectionProps) {
  const { t } = useTranslation();
  const labels = { date: t('fisheries.plan.date'), tons: t('fisheries.tons') };
  // Shared by the fields and by `problemsOf`, so a problem is worded with the label the user sees.
  const form = useDraft(NO_HARVEST, problemsOf(labels));
  const save = async () => {
    if (!form.check()) return;
    // Built once, before the write, so that the body sent and the body the proof looks for are the
    // same object.
    const harvest = harvestBody(form.draft);
    const written = await write({
      key: 'harvest',
      request: () => api.createFisheriesHarvest(farm._id, harvest),
      proof: added((now) => now.harvests, harvest, isSameHarvest),
      ...savedTexts(),
    });
    // A write that did not succeed leaves the draft alone, so the user can try again without
    // typing it all anew.
    if (written) form.reset();
  };
  return (
    <FCard style={styles.form}>
      <FSection
        compact
        icon="fish-outline"
        title={t('fisheries.addHarvest')}
        style={styles.title}
      />
      <TypedDayField label={labels.date} disabled={busy} {...form.field('date')} />
      <TypedNumberField
        label={labels.tons}
        placeholder="—"
        disabled={busy}
        {...form.field('tons')}
      />
      <FormField
        multiline
        label={t('fisheries.notes')}
        placeholder="—"
        disabled={busy}
        style={styles.notes}
        {...form.field('notes')}
      />
      <Button
        accent={F_ACCENT}
        label={t('fisheries.saveHarvest')}
        busy={busy}
        onPress={() => void save()}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md },
  title: { marginBottom: 0 },
  notes: { minHeight: 84 },
});
