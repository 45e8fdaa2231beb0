/*
 * Joins the screens-main texts of six languages into one area, keyed by language code, and exports
 * it as screensMain.
 */
import { de } from "../de/screens-main";
import { en } from "../en/screens-main";
import { defineArea } from "../entry";
import { es } from "../es/screens-main";
import { fr } from "../fr/screens-main";
import { ja } from "../ja/screens-main";
import { ptBR } from "../pt-BR/screens-main";

export const screensMain = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
