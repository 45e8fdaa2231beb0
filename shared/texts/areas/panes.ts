import { en } from "../en/panes";
import { defineArea } from "../entry";

export const panes = defineArea({ en });
