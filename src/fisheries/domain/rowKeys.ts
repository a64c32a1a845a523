let last = 0;

/** For a row that a form can delete: a key by its place would move the cursor to its neighbour. */
export const newRowKey = (): string => `row-${(last += 1)}`;
