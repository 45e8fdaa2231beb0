import { en } from "../en/components";
import { defineArea } from "../entry";

export const components = defineArea({ en });
