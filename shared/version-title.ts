/** The most characters in the title of a version, as git's tools show it whole. */
export const TITLE_MOST = 72;
