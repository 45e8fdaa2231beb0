import type { z } from "zod";

/** What the tool has printed as JSON; null for anything else. */
export function parseToolAnswer<Answer extends z.ZodType>(
  stdout: string,
  schema: Answer,
): z.output<Answer> | null {
  try {
    return schema.parse(JSON.parse(stdout));
  } catch {
    return null;
  }
}
