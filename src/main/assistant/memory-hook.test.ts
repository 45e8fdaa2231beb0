/*
 * Runs the memory plug-in's hook commands as they stand in the built copy under dist, through a
 * real shell, and looks at what they print. Notes pile up in a temporary project from one call to
 * the next, so the order of the calls within a test matters. The built copy has to exist first:
 * hooks.json is read while this module loads.
 */
import { execFileSync } from "node:child_process";
import { existsSync, mkdirSync, readFileSync, symlinkSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import { temporaryFolder } from "../../../test/temporary-folder";

const plugin = join(root, "dist", "plugins", "memsearch");
const { hooks } = JSON.parse(readFileSync(join(plugin, "hooks", "hooks.json"), "utf8"));

/** Does what Claude does in a project when something happens, and gives what it would be told. */
function happens(project: string, conversation: string, event: { hook_event_name: string }) {
  const [{ command }] = hooks[event.hook_event_name][0].hooks;
  // Replaces the whole environment, so CLAUDE_PROJECT_DIR is not set and the hook takes the
  // project from `cwd` in its input.
  const env = { KORVEL_NODE: process.execPath, CLAUDE_PLUGIN_ROOT: plugin };
  const input = JSON.stringify({ session_id: conversation, cwd: project, ...event });
  // Throws when the command exits with a failure, with its error output in the message.
  return execFileSync("/bin/sh", ["-c", command], { env, input, encoding: "utf8" });
}

const start = { hook_event_name: "SessionStart" };
const asks = (prompt: string) => ({ hook_event_name: "UserPromptSubmit", prompt });
const answers = (said: string) => ({ hook_event_name: "Stop", last_assistant_message: said });

test("a conversation begins with what was done in the ones before", () => {
  const project = temporaryFolder();
  expect(happens(project, "monday-1", start)).toBe("");
  expect(happens(project, "monday-1", asks("Add prices:\n- bread\n- rolls"))).toBe("");
  happens(project, "tuesday2", asks("Use STRIPE_SECRET_KEY=sk_live_5up3r for paying."));
  // Comes after the other conversation's request, yet must land in the note of monday-1, right
  // below its own request. The ids have at most eight characters because the hook cuts them there.
  happens(project, "monday-1", answers("The page shows both prices."));

  const told = happens(project, "later-33", start);
  expect(told).toMatch(
    /The owner asked\n\nAdd prices:\n- bread\n- rolls\n\n.+What came of it\n\nThe page shows both prices\./,
  );
  expect(told).toContain("for paying");
  expect(told).not.toContain("5up3r");
});

test("of a long history a conversation begins with the end", () => {
  const project = temporaryFolder();
  // Each request is cut to 1200 characters, so an entry with its heading takes about 1240. Five
  // would pass the limit of 6000, so four remain, requests 9 to 12.
  for (let day = 1; day <= 12; day++) {
    happens(project, "long", asks(`Request ${day}. ${"word ".repeat(400)}`));
  }
  const told = happens(project, "next", start);
  expect(told.length).toBeLessThan(7000);
  expect(told).toContain("Request 12.");
  // The full stop matters: without it, "Request 1" would also match "Request 12".
  expect(told).not.toContain("Request 1.");
});

test("notes never leave the project through a link", () => {
  const project = temporaryFolder();
  const elsewhere = join(temporaryFolder(), "notes");
  mkdirSync(elsewhere);
  symlinkSync(elsewhere, join(project, ".memsearch"));
  expect(() => happens(project, "one", asks("Add prices"))).toThrow(".memsearch");
  expect(existsSync(join(elsewhere, "one.md"))).toBe(false);
});
