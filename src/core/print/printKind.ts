import type { PaperSize } from '../../platform/documentShare';
import type { PrintDocument } from '../../gateway/printDocument';
import type { TextKey } from '../i18n';

/** What tells one kind of printed document from another. */
export interface PrintKind {
  /** Without a size the service chooses one. */
  fetch: (id: string, paper?: PaperSize) => Promise<{ data?: PrintDocument }>;
  /** The document comes in A4 alone, so no size is offered or asked for. */
  onlyA4?: boolean;
  filePrefix: string;
  /** Names the document to the printer and to other apps. */
  documentTitle: TextKey;
  title: TextKey;
  lead: TextKey;
  leave: TextKey;
  /** A six-digit hex colour. */
  accent: string;
}
