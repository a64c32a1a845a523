import { RequestFailure } from '../../gateway/failures';
import { isSameId } from '../idOf';

export interface Kept {
  _id: string;
  value?: string;
  status?: string;
}

export type Request =
  /** A new record, or the correction of one. */
  | { file: string; over?: string }
  /** To the one record that was there from the start. */
  | { change: Partial<Kept>; onlyFrom?: string }
  | { remove: true };

/** What the line does to one press. */
export interface Line {
  name: string;
  isGood?: boolean;
  arrives?: boolean;
  /** The request arrives with the next one, or at some time before. */
  isLate?: boolean;
  refuses?: boolean;
  answers?: boolean;
  /** How reads go before and after the request. */
  reads?: readonly ['works' | 'fails', 'works' | 'fails' | 'slow'];
}
const GOOD: Line = { name: 'good', isGood: true, arrives: true, answers: true };
export const OFFLINE: Line = { name: 'offline', reads: ['fails', 'fails'] };
export const LINES: readonly Line[] = [
  GOOD,
  { ...GOOD, name: 'good, reload slow', reads: ['works', 'slow'] },
  { ...GOOD, name: 'good, reload fails', isGood: false, reads: ['works', 'fails'] },
  { name: 'refused', arrives: true, refuses: true },
  { name: 'answer lost', arrives: true },
  { name: 'answer lost, no reads', arrives: true, reads: ['works', 'fails'] },
  { name: 'cut' },
  OFFLINE,
  { name: 'late', isLate: true },
];

const offline = new RequestFailure('offline', 'Network error.');
const refused = Object.assign(new RequestFailure('refused', 'Refused'), { status: 409 });

interface Row {
  kept: Kept;
  /** The form that it comes from. */
  form: number;
  /** The employee knows that it is there. */
  isTold: boolean;
}

/** Keeps a few records, and reports what must never be asked of it. */
export class SmallGateway {
  line = GOOD;
  /** By the press that is under way. */
  sent = 0;
  hasWorked = false;
  private rows: Row[];
  private filed = 0;
  private form = 0;
  private late?: { request: Request; form: number };
  private slowReads: (() => void)[] = [];

  constructor(
    first: readonly Kept[],
    private readonly report: (fault: string) => void,
  ) {
    this.rows = first.map((kept) => ({ kept, form: 0, isTold: true }));
  }

  get records(): readonly Kept[] {
    return this.rows.map(({ kept }) => kept);
  }
  get isAwaitingLateOne(): boolean {
    return this.late !== undefined;
  }

  /** Gives what ends the reads that were slow until now. */
  nextStep(line = GOOD): () => void {
    const awaited = this.slowReads;
    Object.assign(this, { line, sent: 0, hasWorked: false, slowReads: [] });
    return () => awaited.forEach((end) => end());
  }

  /** What the employee hasn't been told of, from whichever form. */
  untoldLike(value: string): Row | undefined {
    return this.rows.find(({ kept, isTold }) => !isTold && kept.value === value);
  }
  untoldOfForm(): Row | undefined {
    return this.rows.find(({ form, isTold }) => !isTold && form === this.form);
  }
  /** Who fills in the same again goes on with that record. */
  fillIn(value: string) {
    const { late, form } = this;
    Object.assign(this.untoldLike(value) ?? {}, { form });
    if (late && 'file' in late.request && late.request.file === value) late.form = form;
  }
  leaveForm() {
    this.form += 1;
  }

  readonly read = async (): Promise<readonly Kept[]> => {
    const how = this.line.reads?.[this.sent ? 1 : 0];
    if (how === 'fails') throw offline;
    const { records } = this;
    if (how === 'slow') await new Promise<void>((resolve) => this.slowReads.push(resolve));
    return records;
  };

  readonly send = async (request: Request): Promise<object> => {
    const { arrives, isLate, refuses, answers } = this.line;
    this.sent += 1;
    if (isLate) this.late = { request, form: this.form };
    if (refuses) throw refused;
    if ('file' in request && !request.over && (arrives || isLate)) {
      if (this.untoldLike(request.file)) this.report('the same record is filed twice');
      if (this.untoldOfForm()) this.report('one form files a second record unasked');
    }
    const id = arrives ? this.carryOut(request, this.form) : undefined;
    this.hasWorked ||= id !== undefined;
    if (!answers) throw offline;
    if (id === undefined) throw refused;
    return { data: { _id: id } };
  };

  arrive() {
    if (this.late) this.carryOut(this.late.request, this.late.form);
    this.late = undefined;
  }
  /** What has been told done arrives no more. */
  dropLate() {
    this.late = undefined;
  }
  /** A colleague's doing. */
  change(change: Partial<Kept>) {
    this.rows = this.rows.map((row) => ({ ...row, kept: { ...row.kept, ...change } }));
  }
  deleteLast() {
    this.rows.pop();
  }

  /** All that its future depends on. */
  state() {
    const { rows, late, slowReads } = this;
    const isOfForm = (one?: { form: number }) => one?.form === this.form;
    return [
      rows.map((row) => [row.kept, row.isTold || isOfForm(row), row.isTold]),
      [late?.request, isOfForm(late)],
      slowReads.length,
    ];
  }

  /** Gives the record's id, or nothing where it has to refuse. */
  private carryOut(request: Request, form: number): string | undefined {
    if ('file' in request && !request.over) {
      const kept = { _id: `new-${++this.filed}`, value: request.file };
      this.rows.push({ kept, form, isTold: false });
      return kept._id;
    }
    const id = 'file' in request ? request.over : 'it';
    const row = this.rows.find(({ kept }) => isSameId(kept, id));
    if (!row) return undefined;
    if ('file' in request) {
      if (row.isTold) this.report('a record that was told done is written over');
      row.form = form;
      row.kept = { ...row.kept, value: request.file };
    } else if ('remove' in request) {
      this.rows = [];
    } else {
      if (request.onlyFrom && row.kept.status !== request.onlyFrom) return undefined;
      row.kept = { ...row.kept, ...request.change };
    }
    return row.kept._id;
  }
}
