/*
 * Starts Korvel as soon as this module is loaded.
 */
import { startKorvel } from "./start-korvel";

await startKorvel();
