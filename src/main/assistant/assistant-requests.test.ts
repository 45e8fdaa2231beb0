/*
 * Tries the assistant channel from the outside, as an assistant would use it: requests are put as
 * files into `.korvel/ask` of a temporary folder, and the answers are awaited in
 * `.korvel/answers`. The command that runs is given by each test, so what is tested is the way
 * there and back: limits, order, refusals and the state of the folders. Since the channel works on
 * its own time, a test waits for a visible sign, such as an answer or an emptied folder, before it
 * takes the next step.
 */
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { standInWindow } from "../../../test/stand-in-window";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { createAssistantRequests } from "./assistant-requests";
import type { CommandResult, RunCommand } from "./command-result";

/**
 * These texts stand as they are printed, with the line break that the answer file adds.
 */
const CANNOT_READ = "Korvel could not read that request.\n";
const PUT_AWAY =
  "Korvel did not do that: this project was closed in Korvel before its turn came. Nothing was changed. Open the project in Korvel and ask again.\n";
const NOT_YOURS =
  "Korvel did not run this: it appeared while Korvel was putting the folder back.\n";

const sayArgs: RunCommand = async (_command, args) => ({ ok: true, output: args.join(" ") });

/**
 * The command is set before the folder is watched, so that requests already lying there find it.
 * Once this resolves the channel is open, and what is asked from then on counts as new.
 */
async function openChannel(run?: RunCommand, folder = temporaryFolder()) {
  const requests = createAssistantRequests();
  onTestFinished(requests.stop);
  if (run) requests.answerAssistantCommandsWith(run);
  await requests.watch("shop", folder);
  return { requests, folder };
}

function ask(folder: string, id: string, ...args: string[]): void {
  askWith(folder, id, JSON.stringify({ version: 1, id, command: "tabs", args }));
}

/**
 * Written under another name and then renamed, which happens in one step, so the channel cannot
 * catch a request half-written. The folder is made if it is missing, because some tests ask before
 * the channel opens or after the folder was deleted.
 */
function askWith(folder: string, id: string, text: string): void {
  const inAsk = join(folder, ".korvel/ask");
  mkdirSync(inAsk, { recursive: true });
  writeFileSync(join(inAsk, `.${id}.json.part`), text);
  renameSync(join(inAsk, `.${id}.json.part`), join(inAsk, `${id}.json`));
}

/**
 * While there is neither file, reading the `.err` one throws and `until` tries again. The key of
 * the result tells which verdict it was.
 */
const printed = (folder: string, id: string) =>
  until(() => {
    const path = join(folder, ".korvel/answers", id);
    return existsSync(`${path}.ok`)
      ? { ok: readFileSync(`${path}.ok`, "utf8") }
      : { err: readFileSync(`${path}.err`, "utf8") };
  });

// The escape character, the carriage return, the sign that turns the writing direction and the
// invisible tag letters go; tab, line break and the joiners inside the family emoji stay. What is
// left of an escape sequence, here `[2J`, is harmless text.
test("an answer steers no terminal, and says nothing that only an assistant reads", async () => {
  const { folder } = await openChannel(sayArgs);
  const family = "\u{1f469}\u200d\u{1f469}\u200d\u{1f467}";
  ask(folder, "r", "\x1b[2JBread\r\n", "\u202etxt.exe\u{e0049}\u{e0067}\tcafé", `❤️ ${family}`);
  expect(await printed(folder, "r")).toEqual({
    ok: `[2JBread\n txt.exe\tcafé ❤️ ${family}\n`,
  });
});

/**
 * Sorted, as the order in which a folder lists its files is not fixed.
 */
const waiting = (folder: string) => readdirSync(join(folder, ".korvel/ask")).sort();
const record = (folder: string, id: string) =>
  JSON.parse(readFileSync(join(folder, ".korvel/answers", `${id}.json`), "utf8"));

/** A command that waits until the test lets it end. */
function slowCommand() {
  // The promise runs its function at once, so by the time `end` is given back it is the real one
  // and no longer this empty one.
  let end = () => {};
  const ended = new Promise<void>((resolve) => {
    end = resolve;
  });
  const started = vi.fn();
  const run: RunCommand = async (_command, args) => {
    // Noted before the wait, so a test can tell that a command is under way and not yet done.
    started(...args);
    if (args[0] === "slow") await ended;
    return { ok: true, output: "done" };
  };
  return { run, started, end };
}

test("a request is read within its limits only", async () => {
  const { folder } = await openChannel(sayArgs);
  const valid = { version: 1, id: "x", command: "sql", args: ["a", "b"] };
  // Each key is the name of the file, while the text inside says `x` or nothing at all; the
  // answers still come under the file's name. Spaces at the end are valid JSON, so padding changes
  // the length alone: 16,383 bytes are read, one more is refused.
  const asked = {
    valid: JSON.stringify(valid),
    longest: JSON.stringify(valid).padEnd(16_383),
    "too-long": JSON.stringify(valid).padEnd(16_384),
    "no-args": JSON.stringify({ version: 1, id: "x", command: "tabs" }),
    "nine-args": JSON.stringify({ ...valid, args: Array(9).fill("a") }),
    "long-arg": JSON.stringify({ ...valid, args: ["a".repeat(2001)] }),
    "nul-arg": JSON.stringify({ ...valid, args: ["\0"] }),
    "fifth-member": JSON.stringify({ ...valid, more: 1 }),
    "newer-version": JSON.stringify({ ...valid, version: 2 }),
    "unknown-command": JSON.stringify({ ...valid, command: "format-disk" }),
    "half-written": '{"version":1,',
  };
  for (const [id, text] of Object.entries(asked)) askWith(folder, id, text);

  const answers = await Promise.all(
    Object.keys(asked).map(async (id) => [id, await printed(folder, id)]),
  );
  expect(Object.fromEntries(answers)).toEqual({
    valid: { ok: "a b\n" },
    longest: { ok: "a b\n" },
    "too-long": { err: CANNOT_READ },
    "no-args": { ok: "" },
    "nine-args": { err: CANNOT_READ },
    "long-arg": { err: CANNOT_READ },
    "nul-arg": { err: CANNOT_READ },
    "fifth-member": { err: CANNOT_READ },
    "newer-version": { err: CANNOT_READ },
    "unknown-command": { err: CANNOT_READ },
    "half-written": { err: CANNOT_READ },
  });
  // Refused requests are taken out of the folder just like the others.
  expect(waiting(folder)).toEqual([]);
});

test("an answer is capped, and names a file only when its path is short enough", async () => {
  // `whole` fills the limit exactly and stays as it is. `cut` is one byte over in both members:
  // 262,143 letters and a two-byte `é` make 262,145, and the slash with 4096 letters makes 4097.
  // `broken` is missing here, so its command throws.
  const results: Record<string, CommandResult> = {
    whole: { ok: true, output: "a".repeat(262_144), path: "/shot.png" },
    cut: { ok: true, output: `${"a".repeat(262_143)}é`, path: `/${"a".repeat(4096)}` },
    refused: { ok: false, error: "No." },
  };
  const { folder } = await openChannel(async (_command, [which = ""]) => {
    const result = results[which];
    if (!result) throw new Error("the page is gone");
    return result;
  });
  const logged = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => logged.mockRestore());
  for (const id of ["whole", "cut", "refused", "broken"]) ask(folder, id, id);

  expect(await printed(folder, "whole")).toEqual({ ok: `${"a".repeat(262_144)}\n` });
  expect(record(folder, "whole")).toEqual({ version: 1, id: "whole", ...results.whole });

  // The first byte of the `é` still fits and the second does not, which leaves the replacement
  // character before the notice.
  const shortened = `${"a".repeat(262_143)}\uFFFD\n[Korvel shortened this answer: there was more of it than an answer file will carry.]`;
  expect(await printed(folder, "cut")).toEqual({ ok: `${shortened}\n` });
  // The path that is too long is missing altogether; the answer itself still counts as a success.
  expect(record(folder, "cut")).toEqual({ version: 1, id: "cut", ok: true, output: shortened });

  expect(await printed(folder, "refused")).toEqual({ err: "No.\n" });
  expect(record(folder, "refused")).toEqual({ version: 1, id: "refused", ...results.refused });
  // What the command threw, `the page is gone`, is not passed on to the asker.
  expect(await printed(folder, "broken")).toEqual({ err: "Korvel could not finish that.\n" });
});

test("pictures are kept among the answers, under a plain name or the request's id", async () => {
  const { folder } = await openChannel(async (_command, [name = null], keep) => {
    // The refusal is turned into output, so that the answer file shows what the command was told.
    const path = await keep(name, Buffer.from("png")).catch((error: Error) => error.message);
    return { ok: true, output: path };
  });
  ask(folder, "r1", "shot-1");
  // Without an argument the name is null, and the picture gets the id of the request.
  ask(folder, "r2");
  ask(folder, "r3", "../../index");

  const answers = join(folder, ".korvel/answers");
  expect(await printed(folder, "r1")).toEqual({ ok: `${join(answers, "shot-1.png")}\n` });
  expect(await printed(folder, "r2")).toEqual({ ok: `${join(answers, "r2.png")}\n` });
  expect(await printed(folder, "r3")).toEqual({
    ok: "that is not a name Korvel will write a file under\n",
  });
  expect(readFileSync(join(answers, "shot-1.png"), "utf8")).toBe("png");
});

test("the window hears of each command that runs, and nothing runs once it has closed", async () => {
  const { run, started, end } = slowCommand();
  const { requests, folder } = await openChannel(run);
  const heard = vi.fn();
  const { window, close } = standInWindow(heard);
  requests.attachAssistantRequests(window);

  // Answered without running anything, so the window must not hear of it.
  askWith(folder, "unreadable", "{}");
  await printed(folder, "unreadable");
  ask(folder, "r1", "slow");
  await until(() => expect(started).toHaveBeenCalled());
  ask(folder, "r2");
  // An empty folder means that `r2` has been taken too. It now waits behind `r1`, which is still
  // running.
  await until(() => expect(waiting(folder)).toEqual([]));
  // Closed before `r1` may end, so that the turn of `r2` comes when the window is already gone.
  close();
  end();

  expect(await printed(folder, "r2")).toEqual({ err: PUT_AWAY });
  // A single call, for `r1`: neither the unreadable request nor the one put away was announced.
  expect(heard.mock.calls).toEqual([["assistant:asked", { command: "tabs" }]]);
});

test("after the project was closed, only the command in progress is carried out", async () => {
  const { run, started, end } = slowCommand();
  const { requests, folder } = await openChannel(run);
  ask(folder, "r1", "slow");
  await until(() => expect(started).toHaveBeenCalled());
  ask(folder, "r2");
  await until(() => expect(waiting(folder)).toEqual([]));

  const other = temporaryFolder();
  // Watching another project closes the first, while `r1` is running there and `r2` has been taken
  // but not begun.
  await requests.watch("blog", other);
  ask(folder, "r3");
  ask(other, "r4");
  end();

  expect(await printed(folder, "r1")).toEqual({ ok: "done\n" });
  expect(await printed(folder, "r2")).toEqual({ err: PUT_AWAY });
  expect(await printed(other, "r4")).toEqual({ ok: "done\n" });
  // Asked after the change, `r3` was never taken: it lies untouched in a folder that nobody
  // watches.
  expect(waiting(folder)).toEqual(["r3.json"]);
  // Once for `r1` and once for `r4`.
  expect(started).toHaveBeenCalledTimes(2);
});

test("a request that Korvel wrote itself is never carried out", async () => {
  const ran = vi.fn(sayArgs);
  const { requests, folder } = await openChannel(ran);
  // A second channel that serves as a clock. Once it has given a whole answer, the first one would
  // have had the time to do so as well.
  const { folder: other } = await openChannel(sayArgs);

  const goneBack = requests.whileKorvelWritesTheFolder(folder, async () => {
    ask(folder, "old");
    // As long as another channel needs for a whole answer, this one has to keep its hands off.
    ask(other, "meanwhile");
    await printed(other, "meanwhile");
    return "gone back";
  });
  expect(await goneBack).toBe("gone back");

  // A failure must reach the caller, and what appeared in the folder until then is refused all the
  // same.
  const failed = requests.whileKorvelWritesTheFolder(folder, async () => {
    ask(folder, "older");
    throw new Error("no such version");
  });
  await expect(failed).rejects.toThrow("no such version");

  // The owner may have left the project before it was put back, and return later.
  const left = temporaryFolder();
  // This folder is not being watched while it is written. Meanwhile `new` is asked in the one that
  // is, and has to be carried out: the ban holds for the written folder alone.
  await requests.whileKorvelWritesTheFolder(left, async () => {
    ask(left, "oldest");
    ask(folder, "new");
  });
  // Awaited before the change of project, which would otherwise put the request away.
  expect(await printed(folder, "new")).toEqual({ ok: "" });
  await requests.watch("blog", left);

  expect(await printed(folder, "old")).toEqual({ err: NOT_YOURS });
  expect(await printed(folder, "older")).toEqual({ err: NOT_YOURS });
  expect(await printed(left, "oldest")).toEqual({ err: NOT_YOURS });
  // That one run is `new`; the three others were refused without reaching the command.
  expect(ran).toHaveBeenCalledTimes(1);
});

test("a command may itself have the folder written, and holds up nobody", async () => {
  // The command uses `requests` from the very call that it is passed to. That works because it
  // first runs at the request below, when the name has its value. Were the writing to wait for the
  // command in progress, both would wait for each other for ever.
  const { requests, folder } = await openChannel(async () => {
    await requests.whileKorvelWritesTheFolder(folder, async () => ask(folder, "old"));
    return { ok: true };
  });
  ask(folder, "go-back");
  expect(await printed(folder, "go-back")).toEqual({ ok: "" });
  expect(await printed(folder, "old")).toEqual({ err: NOT_YOURS });
});

test("an answer that cannot be written holds up no other", async () => {
  const logged = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => logged.mockRestore());
  const { folder } = await openChannel(sayArgs);
  // A link in the place of the record, leading to a file that does not exist. Writing through it
  // would create `elsewhere`.
  symlinkSync(join(folder, "elsewhere"), join(folder, ".korvel/answers/r1.json"));

  ask(folder, "r1");
  ask(folder, "r2", "fine");
  expect(await printed(folder, "r2")).toEqual({ ok: "fine\n" });
  // Nothing came into being beside `.korvel`, so the link was not followed.
  expect(readdirSync(folder)).toEqual([".korvel"]);
  expect(logged.mock.calls.map(([line]) => line)).toEqual([
    "[korvel] the assistant channel could not answer",
  ]);
});

test("the folders can be deleted and made again", async () => {
  const { folder } = await openChannel(sayArgs);
  // Twice, because the channel must find its way back after each deletion and not just after the
  // first.
  for (const id of ["r1", "r2"]) {
    // The answers folder goes as well, and `ask` makes only its own again, so the other has to
    // come from the channel.
    rmSync(join(folder, ".korvel"), { recursive: true });
    ask(folder, id, "back");
    expect(await printed(folder, id)).toEqual({ ok: "back\n" });
  }
});

test("a folder behind a link is left alone, and the log tells of it once", async () => {
  const logged = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => logged.mockRestore());
  const [folder, outside] = [temporaryFolder(), temporaryFolder()];
  ask(outside, "r1");
  mkdirSync(join(folder, ".korvel"));
  // `.korvel` itself is a real folder; only `ask` leads out of the project, to a valid request.
  symlinkSync(join(outside, ".korvel/ask"), join(folder, ".korvel/ask"));

  const { requests } = await openChannel(sayArgs, folder);
  // Opening again and having the folder written both meet the same link, and neither may add a
  // second line to the log.
  requests.stop();
  await requests.watch("shop", folder);
  await requests.whileKorvelWritesTheFolder(folder, async () => {});
  expect(waiting(outside)).toEqual(["r1.json"]);
  expect(logged.mock.calls.map(([line, project]) => [line, project])).toEqual([
    ["[korvel] the assistant channel could not be opened", "shop"],
  ]);
});

test("a link is no request", async () => {
  const { requests, folder } = await openChannel(sayArgs);
  const elsewhere = join(folder, "r1.json");
  // The text is a valid request, so that nothing but the link stands in its way.
  writeFileSync(elsewhere, JSON.stringify({ version: 1, id: "r1", command: "tabs" }));
  symlinkSync(elsewhere, join(folder, ".korvel/ask/r1.json"));
  // An ordinary request beside it: its answer shows that the channel has been at work in this
  // folder.
  ask(folder, "r2");
  await printed(folder, "r2");
  // Putting the folder back refuses the requests that lie in it, and this too must pass over the
  // link.
  await requests.whileKorvelWritesTheFolder(folder, async () => {});
  expect(waiting(folder)).toEqual(["r1.json"]);
});

test("requests that a folder brings along are never carried out", async () => {
  const [folder, ran] = [temporaryFolder(), vi.fn(sayArgs)];
  // Asked before there is a channel, as in a project that was copied or fetched with its requests
  // inside.
  ask(folder, "brought");
  const { requests } = await openChannel(ran, folder);
  expect(await printed(folder, "brought")).toEqual({
    err: expect.stringContaining("was not open in Korvel when it was asked"),
  });
  ask(folder, "new");
  await printed(folder, "new");

  // What was asked while another project was open is meant for Korvel.
  requests.stop();
  // The folder has been open before, so this one is carried out as soon as the project is opened
  // again.
  ask(folder, "later");
  await requests.watch("shop", folder);
  expect(await printed(folder, "later")).toEqual({ ok: "" });

  requests.stop();
  // After this the folder counts as one that was never open, and what lies in it is refused once
  // more.
  requests.forget(folder);
  ask(folder, "brought-again");
  await requests.watch("shop", folder);
  expect(await printed(folder, "brought-again")).toHaveProperty("err");
  // `new` and `later` ran; the two that were brought along did not.
  expect(ran).toHaveBeenCalledTimes(2);
});

test("what is older than an hour is cleared away unanswered when the project opens", async () => {
  const { requests, folder } = await openChannel(sayArgs);
  requests.stop();
  // File times are set in seconds, so the clock's milliseconds are divided; 7200 seconds are two
  // hours, well past the limit.
  const twoHoursAgo = Date.now() / 1000 - 7200;
  // Both are asked after the folder was first opened, so `new` is answered as usual and age is the
  // only difference.
  for (const id of ["old", "new"]) ask(folder, id);
  writeFileSync(join(folder, ".korvel/ask/.old.json.part"), "");
  writeFileSync(join(folder, ".korvel/answers/old.png"), "");
  for (const name of ["ask/old.json", "ask/.old.json.part", "answers/old.png"]) {
    utimesSync(join(folder, ".korvel", name), twoHoursAgo, twoHoursAgo);
  }

  await requests.watch("shop", folder);
  await printed(folder, "new");
  expect(waiting(folder)).toEqual([]);
  // No answer was written for `old`, and its picture is gone too.
  expect(readdirSync(join(folder, ".korvel/answers")).sort()).toEqual(["new.json", "new.ok"]);
});
