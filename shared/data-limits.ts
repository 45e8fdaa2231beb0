/** The most rows that one answer brings. */
export const MAX_ROWS = 200;
export const MOST_FILTERS = 20;
/** The longest value of a filter. */
export const LONGEST_VALUE = 1000;
/** The longest value that a field takes. */
export const LONGEST_FIELD = 100_000;
/** The longest statement that Korvel runs. */
export const MAX_SQL = 2000;
/** The most that the screen shows of a value which a statement has answered. */
export const MAX_CELL_LENGTH = 200;
