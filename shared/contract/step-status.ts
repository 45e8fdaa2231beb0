import { z } from "zod";

/** How one step of something long moved. */
export const stepStatusSchema = z.enum(["started", "finished", "failed"]);
export type StepStatus = z.infer<typeof stepStatusSchema>;
