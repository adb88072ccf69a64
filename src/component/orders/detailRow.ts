export type DetailRow = [label: string, value: string];

/** Rows of which only those with a reason to stand are drawn. */
export const shown = (rows: [isShown: unknown, label: string, value: string][]): DetailRow[] =>
  rows.filter(([isShown]) => isShown).map(([, label, value]) => [label, value]);
