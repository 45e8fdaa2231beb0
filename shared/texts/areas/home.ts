/*
 * Joins the home texts of six languages into one area, keyed by language code.
 */
import { de } from "../de/home";
import { en } from "../en/home";
import { defineArea } from "../entry";
import { es } from "../es/home";
import { fr } from "../fr/home";
import { ja } from "../ja/home";
import { ptBR } from "../pt-BR/home";

export const home = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
