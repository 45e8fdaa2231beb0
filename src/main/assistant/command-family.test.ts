/*
 * Sends every command of assistantCommandSchema through a router that knows just two families, and
 * groups the commands by the answer they got.
 */
import { expect, test } from "vitest";
import {
  assistantCommandSchema,
  browserCommandSchema,
  dataCommandSchema,
} from "../../../shared/contract/assistant";
import { commandFamily, createCommandRouter } from "./command-family";
import type { KeepPicture } from "./command-result";

const keep: KeepPicture = async (name) => `/${name}.png`;

test("each command reaches its own family, and one without a family is not ready", async () => {
  const route = createCommandRouter([
    commandFamily(dataCommandSchema.options, async () => ({ ok: true, output: "data" })),
    commandFamily(browserCommandSchema.options, async (_, [name = null], keepPicture, project) => ({
      ok: true,
      output: project,
      path: await keepPicture(name, Buffer.from("")),
    })),
  ]);

  // A Map keeps the order of insertion, so families stand in the order in which the schema first
  // names one of their commands, and commands[0] is the earliest. For the browser family, "shop"
  // and "shot" come out as "shop /shot.png".
  const reached = new Map<string, string[]>();
  for (const command of assistantCommandSchema.options) {
    const result = await route(command, ["shot"], keep, "shop");
    const family = result.ok ? `${result.output} ${result.path ?? ""}`.trim() : result.error;
    reached.set(family, [...(reached.get(family) ?? []), command]);
  }
  expect([...reached].map(([family, commands]) => [family, commands.length, commands[0]])).toEqual([
    ["shop /shot.png", 16, "screenshot"],
    ["data", 5, "tables"],
    ["Korvel is not ready to do that.", 27, "safecopy"],
  ]);
});
