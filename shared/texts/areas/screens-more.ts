import { en } from "../en/screens-more";
import { defineArea } from "../entry";

export const screensMore = defineArea({ en });
