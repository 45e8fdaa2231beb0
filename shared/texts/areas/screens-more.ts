/*
 * Joins the screens-more texts of six languages into one area, keyed by language code, and exports
 * it as screensMore.
 */
import { de } from "../de/screens-more";
import { en } from "../en/screens-more";
import { defineArea } from "../entry";
import { es } from "../es/screens-more";
import { fr } from "../fr/screens-more";
import { ja } from "../ja/screens-more";
import { ptBR } from "../pt-BR/screens-more";

export const screensMore = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
