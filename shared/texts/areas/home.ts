import { en } from "../en/home";
import { defineArea } from "../entry";

export const home = defineArea({ en });
