import { en } from "../en/menu";
import { defineArea } from "../entry";

export const menu = defineArea({ en });
