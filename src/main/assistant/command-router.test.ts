/*
 * Checks that createCommandRouter picks the right handler for every command in the schema. Each
 * stub answers with its family's name, so grouping commands by answer shows who received them.
 */
import { expect, test } from "vitest";
import { assistantCommandSchema } from "../../../shared/contract/assistant";
import type { KeepPicture } from "./command-result";
import { createCommandRouter } from "./command-router";

const keep: KeepPicture = async (name) => `/${name}.png`;

test("each command reaches its own family, and a family that is missing is not ready", async () => {
  const family = (name: string) => async () => ({ ok: true, output: name }) as const;
  const route = createCommandRouter({
    history: family("history"),
    data: family("data"),
    promote: family("promote"),
    team: family("team"),
    // Only this stub is given `keep`, so its answer alone has a path: "shop" and "shot" become
    // "shop /shot.png".
    browser: async (_command, [name = null], keepPicture, projectId) => {
      return { ok: true, output: projectId, path: await keepPicture(name, Buffer.from("")) };
    },
  });

  const reached = new Map<string, string[]>();
  for (const command of assistantCommandSchema.options) {
    const result = await route(command, ["shot"], keep, "shop");
    const family = result.ok ? `${result.output} ${result.path ?? ""}`.trim() : result.error;
    reached.set(family, [...(reached.get(family) ?? []), command]);
  }
  // Counts and first commands follow the schema's order, so adding or moving a command there can
  // change them. `pattern` was left out above, hence its one command gets the refusal.
  expect([...reached].map(([family, commands]) => [family, commands.length, commands[0]])).toEqual([
    ["shop /shot.png", 16, "screenshot"],
    ["data", 5, "tables"],
    ["history", 6, "safecopy"],
    ["promote", 7, "places"],
    ["team", 13, "sync"],
    ["Korvel is not ready to do that.", 1, "pattern"],
  ]);
});
