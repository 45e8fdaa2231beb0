/*
 * Joins the screens-data texts of six languages into one area, keyed by language code, and exports
 * it as screensData.
 */
import { de } from "../de/screens-data";
import { en } from "../en/screens-data";
import { defineArea } from "../entry";
import { es } from "../es/screens-data";
import { fr } from "../fr/screens-data";
import { ja } from "../ja/screens-data";
import { ptBR } from "../pt-BR/screens-data";

export const screensData = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
