import { toLatinDigits } from '../../../core/digits';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { fromLeft } from '../../../core/twoScripts';
import type { ExportTruck, PackingRow } from '../../../gateway/endpoints/processingRecords';
import { formatIranPlate, shownPlate } from '../../domain/plates';
import { inKilograms } from '../../kit/units';

/** "0.9–1.4": a Persian line would put the heavier end first. */
const shownBand = (band = '') =>
  /^[\d.]+\s*[–-]\s*[\d.]+$/.test(band) ? fromLeft(band) : ownWords(band);

const bare = (text: string) => toLatinDigits(text).replace(/\s/g, '');

/** Plates are free text here: those of other countries stay as they were written. */
const shownCarNo = (carNo = '') =>
  bare(formatIranPlate(carNo)) === bare(carNo) ? shownPlate(carNo) : ownWords(carNo);

export const packingFacts = (row: PackingRow): string =>
  joinFacts(
    ownWords(row.sort),
    ownWords(row.cut),
    shownBand(row.weightBand),
    ownWords(row.grade),
    row.boxesCount ? String(row.boxesCount) : '',
    inKilograms(row.netWeightKg || undefined),
  );

export const truckFacts = ({ driverName, driverPhone, carNo }: ExportTruck): string =>
  joinFacts(ownWords(driverName), ownWords(driverPhone), shownCarNo(carNo));
