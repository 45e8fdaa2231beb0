import { z } from "zod";
import { emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

/** The room in pixels that the top row leaves to the window's own buttons. */
const windowChromeSchema = z.object({ leftRoom: z.number() });
export type WindowChrome = z.infer<typeof windowChromeSchema>;

export const windowChromeChannel = defineChannel("window:chrome", emptySchema, windowChromeSchema);
export const windowChromeEvent = defineEvent("window:chrome-changed", windowChromeSchema);
