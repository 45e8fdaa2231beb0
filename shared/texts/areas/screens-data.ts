import { en } from "../en/screens-data";
import { defineArea } from "../entry";

export const screensData = defineArea({ en });
