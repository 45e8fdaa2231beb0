/** The longest that one statement may take. */
export const STATEMENT_TIMEOUT_MS = 15_000;
