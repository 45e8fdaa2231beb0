/** The folder that Korvel and the assistant share, inside the project's own. */
export const KORVEL_DIR = ".korvel";
