/*
 * Holds the core to the contract that it shares with the window. The core is made whole in an
 * empty home, and what its areas register, carry out and mention is compared with what the
 * contract modules export. Channels and commands are asked for at run time; for events the source
 * text itself is searched. One test goes further and lets two channels run at once, to see that a
 * terminal waits for its folder.
 */
import { readdirSync } from "node:fs";
import { expect, onTestFinished, test } from "vitest";
import { assistantCommandSchema } from "../../shared/contract/assistant";
import { korvelProjectSchema } from "../../shared/contract/projects";
import { temporaryFolder } from "../../test/temporary-folder";
import { createShell } from "../shell/create-shell";
import { createAreas } from "./areas";
import { createCommandRouter } from "./assistant/command-family";
import { NOT_READY_YET } from "./assistant/command-result";
import { BUILD_SETTINGS } from "./build-settings";
import { createRegistry } from "./ipc/registry";

const contract = import.meta.glob<object>(["../../shared/contract/*.ts", "!**/*.test.ts"], {
  eager: true,
});
/**
 * Read as plain text and not run. The keys are paths relative to this folder, so their beginning
 * tells the core from the window.
 */
const sources = import.meta.glob<string>(
  ["./**/*.ts", "../../renderer/**/*.{ts,tsx}", "!**/*.test.ts"],
  { query: "?raw", import: "default", eager: true },
);
/**
 * Pairs of an export's name and its value. The tests below look into each value with `in`, which
 * throws on a plain string or number, so the contract can export objects and functions only.
 */
const definitions = Object.values(contract).flatMap((family) => Object.entries(family));

/** The core as it is made for the product, in a home of its own. */
function createCore() {
  // The same empty folder serves as home, as user data and as resources, so a file written to one
  // of them at the top shows in one listing.
  const home = temporaryFolder();
  const shell = createShell({
    environment: {},
    platform: "linux",
    version: "1.0.0",
    isPackaged: true,
    folders: { userData: home, home, resources: home },
    bridgeScript: "",
  });
  return { home, areas: createAreas({ shell, platform: "linux", buildSettings: BUILD_SETTINGS }) };
}

test("every channel of the contract is answered", () => {
  const { home, areas } = createCore();
  const registry = createRegistry();
  for (const area of areas) area.channels?.(registry);
  // An export with an `input` is a channel; the others add nothing to the list.
  const channels = definitions.flatMap(([, value]) => ("input" in value ? value.name : []));
  expect(registry.channelNames().sort()).toEqual(channels.sort());
  // Making the areas and registering their channels must leave the disk untouched, as `Area`
  // demands.
  expect(readdirSync(home)).toEqual([]);
});

test("every command of the assistant is carried out", async () => {
  const { areas } = createCore();
  const run = createCommandRouter(areas.flatMap(({ commands }) => commands ?? []));
  // More than any command takes, so that each only says how it is called.
  const args = Array.from({ length: 8 }, () => "-");
  const answers = await Promise.all(
    assistantCommandSchema.options.map(async (command) => {
      const answer = await run(command, args, async () => "", "none");
      // A refusal counts as ready too, since these arguments are meant to be refused. One error
      // alone tells that nobody carries the command out.
      return { command, isReady: answer.ok || answer.error !== NOT_READY_YET, answer };
    }),
  );
  expect(answers.filter(({ isReady }) => !isReady)).toEqual([]);
});

test("an assistant that starts while its folder is equipped finds all its instructions", async () => {
  const { areas } = createCore();
  onTestFinished(async () => void (await Promise.all(areas.map(({ quit }) => quit?.()))));
  const registry = createRegistry();
  for (const area of areas) area.channels?.(registry);
  const folder = temporaryFolder();
  const project = await registry.dispatch("projects:create", { name: "Shop", localPath: folder });
  const { id: projectId } = korvelProjectSchema.parse(project);

  // Not awaited here on purpose: the session has to be asked for while the folder is still being
  // equipped.
  const equipped = registry.dispatch("scaffold:ensure", { projectId });
  await registry.dispatch("sessions:create", { projectId, cwd: folder, cols: 80, rows: 24 });
  expect(readdirSync(folder)).toContain("GEMINI.md");
  // Awaited at the end, so that a failure of it fails this test.
  await equipped;
});

test("every event of the contract is told by the core and heard by the window", () => {
  const events = definitions.flatMap(([name, value]) => ("payload" in value ? name : []));
  const uses = (side: string, event: string) =>
    Object.entries(sources).some(([file, text]) => file.startsWith(side) && text.includes(event));
  // An event needs a mention on both sides. It is looked for by the name of its export, which is
  // what the code imports, and not by the name that travels.
  const unused = events.filter((event) => !uses("./", event) || !uses("../../renderer", event));
  expect(unused).toEqual([]);
});
