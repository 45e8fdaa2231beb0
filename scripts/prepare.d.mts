/**
 * Gives TypeScript callers the types of three exports of prepare.mjs.
 */
export const root: string;
export function build(): void;
export function isOnPath(program: string): boolean;
