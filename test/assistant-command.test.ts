import { type SpawnOptions, spawn, spawnSync } from "node:child_process";
import { once } from "node:events";
import {
  mkdirSync,
  readdirSync,
  renameSync,
  symlinkSync,
  unlinkSync,
  writeFileSync,
} from "node:fs";
import { delimiter, join } from "node:path";
import { text } from "node:stream/consumers";
import { expect, onTestFinished, test } from "vitest";
import { createAssistantRequests } from "../src/main/assistant/assistant-requests";
import type { RunCommand } from "../src/main/assistant/command-result";
import { KIT } from "../src/main/scaffold/kit";
import { createScaffolder } from "../src/main/scaffold/scaffolder";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const NOTHING_DONE =
  "korvel: no answer in 30 seconds. Korvel answers while this project is open in it. Nothing was done.\n";
const WORKING =
  "korvel: Korvel is working on it. Sending to Dev or Live takes several minutes - wait for this answer rather than asking again.\n";

/** A project that has the command, in a folder whose name would trip a careless script. */
async function createProject() {
  const folder = join(temporaryFolder(), "the owner's $HOME (ü)");
  mkdirSync(folder);
  const kit = { ...KIT, pointers: {} };
  const scaffolder = createScaffolder({ kit, storesCrlf: async () => false });
  await scaffolder.ensure(folder, { port: null });
  const korvel = (...args: string[]) => start(join(folder, ".korvel/bin/korvel"), args).end;
  const waiting = () => readdirSync(join(folder, ".korvel/ask"));
  return { folder, korvel, waiting };
}

async function openProject(run: RunCommand) {
  const project = await createProject();
  const requests = createAssistantRequests();
  onTestFinished(requests.stop);
  requests.answerAssistantCommandsWith(run);
  await requests.watch("shop", project.folder);
  return project;
}

function start(program: string, args: string[], { env, ...options }: SpawnOptions = {}) {
  const child = spawn(program, args, {
    ...options,
    env: { ...process.env, ...env },
    stdio: ["ignore", "pipe", "pipe"],
  });
  onTestFinished(() => void child.kill());
  const end = Promise.all([text(child.stdout), text(child.stderr), once(child, "close")]).then(
    ([out, err, [status]]) => ({ out, err, status }),
  );
  return { child, end };
}

function programPath(name: string): string {
  const { stdout } = spawnSync("sh", ["-c", `command -v ${name}`], { encoding: "utf8" });
  return stdout.trim();
}

function pathStartingWith(folder: string) {
  return { PATH: `${folder}${delimiter}${process.env.PATH}` };
}

/** The command's time flies by: its sleep ends at once. */
function sleepless() {
  const folder = temporaryFolder();
  writeFileSync(join(folder, "sleep"), "#!/bin/sh\n", { mode: 0o755 });
  return { env: pathStartingWith(folder) };
}

test.each([
  { shell: "dash", awk: "mawk" },
  { shell: "bash", awk: "original-awk" },
  { shell: "busybox", awk: "busybox" },
  { shell: "dash", awk: "gawk" },
])("$shell with $awk hands every argument over as it is", async ({ shell, awk }) => {
  let heard: string[] = [];
  const { folder } = await openProject(async (command, args) => {
    heard = [command, ...args];
    return { ok: true, output: "done" };
  });
  const programs = temporaryFolder();
  symlinkSync(programPath(shell), join(programs, "sh"));
  symlinkSync(programPath(awk), join(programs, "awk"));

  const args = [
    "sql",
    `say "hi" \\ \\n 'there' %s`,
    "\u0001\b\t\v\f\r\u001b[0m\u001f\u007f",
    "two lines\n\nand an end\n\n",
    "$(touch pwned) `touch pwned` $HOME ; touch pwned",
    "-n",
    "",
    "日本語 é 😀",
    "a".repeat(2000),
  ];
  const { end } = start(join(programs, "sh"), [".korvel/bin/korvel", ...args], {
    cwd: folder,
    env: pathStartingWith(programs),
  });
  const { out, err, status } = await end;
  expect(heard).toEqual(args);
  expect({ out, err, status }).toEqual({ out: "done\n", err: "", status: 0 });
  expect(readdirSync(folder)).toEqual([".korvel"]);
});

test("the command finds its project from any folder", async () => {
  const { folder, korvel } = await openProject(async () => ({ ok: true, output: "yes" }));
  const yes = { out: "yes\n", err: "", status: 0 };
  // With this setting "cd" looks elsewhere first, and prints where it went.
  const env = { CDPATH: folder };
  const inBin = { cwd: join(folder, ".korvel/bin"), env };
  expect(await korvel("tabs")).toEqual(yes);
  expect(await start("sh", ["korvel", "tabs"], inBin).end).toEqual(yes);
  expect(await start(".korvel/bin/korvel", ["tabs"], { cwd: folder, env }).end).toEqual(yes);
});

test("the status tells a refusal from a wrong call", async () => {
  const { korvel, waiting } = await openProject(async () => ({ ok: false, error: "No." }));
  const help = (await korvel("--help")).out;
  expect(help).toMatch(/^korvel <command> \[argument \.\.\.\]\n/);
  expect(await korvel("save", "--help")).toEqual({ out: help, err: "", status: 0 });
  expect(await korvel("type", "#search", "--help")).toEqual({ out: "", err: "No.\n", status: 1 });

  const tooMany = "korvel: too many arguments; Korvel reads at most 8.\n";
  const tooLong = "korvel: an argument is longer than the 2000 characters Korvel reads.\n";
  for (const [args, err, status] of [
    [["tabs"], "No.\n", 1],
    [["dance"], "Korvel could not read that request.\n", 1],
    [[], help, 2],
    [["tabs", ..."123456789"], tooMany, 2],
    [["tabs", "a".repeat(2001)], tooLong, 2],
  ] as const) {
    expect(await korvel(...args)).toEqual({ out: "", err, status });
  }
  expect(waiting()).toEqual([]);
});

test("twelve commands at once get twelve answers and leave nothing behind", async () => {
  const { korvel, waiting } = await openProject(async (_command, args) => {
    return { ok: true, output: args.join() };
  });
  const numbers = Array.from({ length: 12 }, (_, number) => String(number));
  const answers = await Promise.all(numbers.map((number) => korvel("tab", number)));
  expect(answers.map(({ out }) => out.trim())).toEqual(numbers);
  expect(waiting()).toEqual([]);
});

test("without Korvel the command takes its request back", async () => {
  const { folder, waiting } = await createProject();
  const { end } = start(join(folder, ".korvel/bin/korvel"), ["tabs"], sleepless());
  expect(await end).toEqual({ out: "", err: NOTHING_DONE, status: 3 });
  expect(waiting()).toEqual([]);
});

test("the command waits for what takes long, and a link is no answer", async () => {
  const { folder } = await createProject();
  const { child, end } = start(join(folder, ".korvel/bin/korvel"), ["promote-dev"], sleepless());
  const ask = join(folder, ".korvel/ask");
  const request = await until(() => {
    const [name] = readdirSync(ask).filter((name) => !name.startsWith("."));
    if (!name) throw new Error("nothing asked yet");
    return name;
  });

  const answer = join(folder, ".korvel/answers", request.replace(".json", ""));
  symlinkSync("/etc/passwd", `${answer}.ok`);
  unlinkSync(join(ask, request));
  let said = "";
  child.stderr.on("data", (piece) => {
    said += piece;
  });
  await until(() => expect(said).toContain("after 1 min."));
  writeFileSync(`${answer}.part`, "Dev did not start.\n");
  renameSync(`${answer}.part`, `${answer}.err`);
  const { err, ...rest } = await end;
  expect(rest).toEqual({ out: "", status: 1 });
  const eachMinute = /^korvel: Korvel is still working on it, after \d+ min\.\n/gm;
  expect(err.replace(eachMinute, "")).toBe(`${WORKING}Dev did not start.\n`);
});
