import { z } from "zod";
import { doneSchema } from "./answers";
import { defineChannel } from "./define";

export const shellOpenExternalChannel = defineChannel(
  "shell:openExternal",
  z.object({ url: z.string().min(1) }),
  doneSchema,
);
