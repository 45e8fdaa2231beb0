/*
 * Joins the panes texts of six languages into one area, keyed by language code.
 */
import { de } from "../de/panes";
import { en } from "../en/panes";
import { defineArea } from "../entry";
import { es } from "../es/panes";
import { fr } from "../fr/panes";
import { ja } from "../ja/panes";
import { ptBR } from "../pt-BR/panes";

export const panes = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
