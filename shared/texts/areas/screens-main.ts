import { en } from "../en/screens-main";
import { defineArea } from "../entry";

export const screensMain = defineArea({ en });
