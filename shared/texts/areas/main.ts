/*
 * Joins the main texts of six languages into one area, keyed by language code.
 */
import { de } from "../de/main";
import { en } from "../en/main";
import { defineArea } from "../entry";
import { es } from "../es/main";
import { fr } from "../fr/main";
import { ja } from "../ja/main";
import { ptBR } from "../pt-BR/main";

export const main = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
