import { existsSync, writeFileSync } from "node:fs";
import { afterEach, expect, test, vi } from "vitest";
import { z } from "zod";
import { defineChannel } from "../../../shared/contract/define";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { createRegistry } from "./registry";

const keepChannel = defineChannel(
  "notes:keep",
  z.object({ text: z.string().max(20) }),
  z.object({ kept: z.string() }),
);

afterEach(() => vi.restoreAllMocks());

test("a handler sees only what the input names, and the window only what the output names", async () => {
  const registry = createRegistry();
  const seen: unknown[] = [];
  registry.register(keepChannel, async (input) => {
    seen.push(input);
    return { kept: input.text, secret: 1 };
  });
  await expect(registry.dispatch("notes:keep", { text: "a", more: 1 })).resolves.toEqual({
    kept: "a",
  });
  expect(seen).toEqual([{ text: "a" }]);
});

test("a call that does not fit is refused without repeating what it held", async () => {
  const registry = createRegistry();
  const handler = vi.fn(async () => ({ kept: "x" }));
  registry.register(keepChannel, handler);
  const failure = await registry
    .dispatch("notes:keep", { text: "a-secret-of-more-than-twenty" })
    .catch((error) => error.message);
  expect(failure).toMatch(/^Invalid input for notes:keep: text: ./);
  expect(failure).not.toContain("a-secret");
  expect(handler).not.toHaveBeenCalled();
  await expect(registry.dispatch("notes:lose", {})).rejects.toThrow("Unknown channel: notes:lose");
});

test("an answer that does not fit is refused, and a name is taken once", async () => {
  const registry = createRegistry();
  registry.register(keepChannel, async () => ({ kept: 1 }) as never);
  await expect(registry.dispatch("notes:keep", { text: "" })).rejects.toThrow(
    /^Invalid output from notes:keep: kept: ./,
  );
  expect(() => registry.register(keepChannel, async () => ({ kept: "" }))).toThrow(
    "Channel already registered: notes:keep",
  );
});

test("of an error with a hint only the hint travels, and the log holds no secret", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const registry = createRegistry();
  const cause = new Error("fatal: https://someone:hunter22@host.test/a.git");
  registry.register(keepChannel, async ({ text }) => {
    throw Object.assign(new Error("git failed", { cause }), { hint: text });
  });
  await expect(registry.dispatch("notes:keep", { text: "Try again." })).rejects.toThrow(
    /^Try again\.$/,
  );
  const logged = log.mock.calls.flat().join(" ");
  expect(logged).toContain("[korvel] notes:keep Error: git failed");
  expect(logged).toContain("https://[hidden]@host.test/a.git");
  expect(logged).not.toContain("hunter22");

  await expect(registry.dispatch("notes:keep", { text: "" })).rejects.toThrow(/^git failed$/);
  expect(log).toHaveBeenCalledTimes(2);
});

test("a refusal travels as its sentence, and the log leaves it out", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const registry = createRegistry();
  registry.register(keepChannel, async ({ text }) => {
    throw hintError(text, text === "Not now." ? undefined : new Error("EIO"));
  });
  // With its name, as it crosses to the window.
  const refusalOf = (text: string) => registry.dispatch("notes:keep", { text }).catch(String);
  expect(await refusalOf("Not now.")).toBe("Error: Not now.");
  expect(log).not.toHaveBeenCalled();
  expect(await refusalOf("The disk failed.")).toBe("Error: The disk failed.");
  expect(log).toHaveBeenCalledOnce();
});

// Every write there fails as on a full disk.
test.skipIf(!existsSync("/dev/full"))("whoever has no room left is told so", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const registry = createRegistry();
  registry.register(keepChannel, async ({ text }) => {
    writeFileSync("/dev/full", text);
    return { kept: text };
  });
  await expect(registry.dispatch("notes:keep", { text: "a" })).rejects.toThrow(t("main.noRoom"));
});
