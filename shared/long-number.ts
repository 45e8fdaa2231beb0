/** More digits than JavaScript's numbers hold: read as JSON, they would change. */
export const LONG_NUMBER = /[\d.]{17}/;
