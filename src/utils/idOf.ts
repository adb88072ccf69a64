/** What tells one record of a list from another. */
export const idOf = (record: unknown) => (record as { id?: unknown } | null)?.id;
