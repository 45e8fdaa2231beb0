/*
 * Joins the menu texts of six languages into one area, keyed by language code.
 */
import { de } from "../de/menu";
import { en } from "../en/menu";
import { defineArea } from "../entry";
import { es } from "../es/menu";
import { fr } from "../fr/menu";
import { ja } from "../ja/menu";
import { ptBR } from "../pt-BR/menu";

export const menu = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
