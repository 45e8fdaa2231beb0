import { en } from "../en/main";
import { defineArea } from "../entry";

export const main = defineArea({ en });
