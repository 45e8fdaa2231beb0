/*
 * Hands the components texts of six languages to defineArea as one area, each under its language
 * code.
 */
import { de } from "../de/components";
import { en } from "../en/components";
import { defineArea } from "../entry";
import { es } from "../es/components";
import { fr } from "../fr/components";
import { ja } from "../ja/components";
import { ptBR } from "../pt-BR/components";

export const components = defineArea({ en, es, "pt-BR": ptBR, fr, de, ja });
