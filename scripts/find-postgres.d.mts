/**
 * Tells TypeScript callers that the folder may be undefined, when none holds initdb.
 */
export function findPostgres(): string | undefined;
