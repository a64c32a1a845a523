/*
 * Keeps a quick harvest as typed text, checks it, and turns it into the body for the service.
 */
import type { Problems } from '../../../core/useDraft';
import type { HarvestBody } from '../../../gateway/endpoints/fisheryRecords';
import { readDay, readDayInstant } from '../../domain/days';
import { parseLooseNumber } from '../../domain/numbers';
import { numberProblem } from '../../kit/numberProblem';

/** All as typed. */
export interface QuickHarvest {
  date: string;
  tons: string;
  notes: string;
}

export const NO_HARVEST: QuickHarvest = { date: '', tons: '', notes: '' };

/**
 * A blank date is reported as required, an unreadable one by a message with its label. Notes are
 * not checked.
 */
export const problemsOf =
  (labels: Readonly<Record<'date' | 'tons', string>>) =>
  ({ date, tons }: QuickHarvest): Problems<QuickHarvest> => ({
    date: !date.trim()
      ? 'fisheries.plan.dateRequired'
      : !readDay(date) && ((t) => t('fisheries.notADate', { field: labels.date })),
    tons: numberProblem(tons, labels.tons),
  });

/**
 * To be called after `problemsOf` has found nothing: tons that cannot be read become 0 here, not
 * an error.
 */
export const harvestBody = ({ date, tons, notes }: QuickHarvest): HarvestBody => ({
  harvestedAt: readDayInstant(date),
  tons: parseLooseNumber(tons) ?? 0,
  notes,
});
