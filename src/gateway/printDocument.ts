/** A whole page of HTML, laid out for one paper. */
export interface PrintDocument {
  html?: string;
  pageSize?: 'a4' | 'a5';
}
