import { mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { refusal } from "../../../test/railway/railway";
import { startSentApp } from "../../../test/railway/sent-app";
import { temporaryFolder } from "../../../test/temporary-folder";
import { write } from "../../../test/versions";
import { renderRailwayDeclaration } from "../railway/declaration";

// Dev is sent "bread", the file is changed to "cake", and Live must still get "bread". Sending to
// Dev again then leaves Live one version behind.
test("Live gets exactly the version that was seen on Dev, whatever has changed here since", async () => {
  const { railway, folder, steps, send, versions } = await startSentApp();
  // An ignored folder with content is there to show at the end that making and removing copies
  // leaves it alone.
  mkdirSync(join(folder, "node_modules", "bread"), { recursive: true });
  write(folder, { ".gitignore": "node_modules\n", ".env": "KEY=secret" });
  // Live takes its version from Dev only, so before the first send to Dev there is nothing to give
  // it.
  expect(await send("live")).toEqual({ state: "not-from-dev", reason: "dev-has-nothing" });

  const up = { deployment: { id: "d1", status: "SUCCESS" }, migration: { ok: true, ran: [] } };
  expect(await send("dev")).toMatchObject({ state: "promoted", ...up });
  // Spelled out, this is dev shape started, dev shape finished, then the same pair for send and
  // for build, in that order.
  expect(steps).toEqual(
    ["shape", "send", "build"].flatMap((step) => [`dev ${step} started`, `dev ${step} finished`]),
  );
  write(folder, { "server.js": "cake" });
  // unsavedFiles is 1 for server.js alone, although .env is untracked as well. The change does not
  // count as a version yet, so Dev is 0 behind.
  expect(await versions()).toMatchObject({
    local: { subject: "Kept before sending to Dev", unsavedFiles: 1 },
    dev: { sentAt: "2027-01-01T09:00:00.000Z", by: "owner", behind: 0 },
    live: null,
    liveSend: { ok: true, subject: "Kept before sending to Dev" },
  });

  expect(await send("live")).toMatchObject({ state: "promoted" });
  // The newest deployment comes first in this list, so Live, which was sent last, is taken before
  // Dev.
  const [live, dev] = railway.state.deployments;
  expect(live).toMatchObject({ environmentId: "p1-production" });
  for (const sent of [live?.folder ?? "", dev?.folder ?? ""]) {
    // Neither .env nor node_modules is in what was uploaded, while .railwayignore is, though the
    // test did not write it.
    expect(readdirSync(sent).sort()).toEqual([
      ".gitignore",
      ".railway",
      ".railwayignore",
      "server.js",
    ]);
    expect(readFileSync(join(sent, "server.js"), "utf8")).toBe("bread");
  }
  // Dev and Live now hold the same version, so a second send to Live would change nothing and is
  // refused.
  expect(await send("live")).toEqual({ state: "not-from-dev", reason: "live-has-it" });

  // This send keeps "cake" as a new version first, which is why Live is 1 behind below and the
  // history has three entries, newest first.
  expect(await send("dev")).toMatchObject({ state: "promoted" });
  expect(await versions()).toMatchObject({
    dev: { behind: 0 },
    live: { behind: 1 },
    history: [
      { place: "dev", from: "local", result: "sent", failure: null },
      { place: "live", from: "dev", result: "sent" },
      { place: "dev", from: "local", result: "sent" },
    ],
    sending: [],
  });
  // The .env file is the only thing git reports, so the record of sends does not show up as a
  // change in the project.
  expect(git(folder, "status", "--porcelain")).toBe("?? .env");
  expect(readdirSync(join(folder, "node_modules"))).toEqual(["bread"]);
});

// Each case has a good send to Dev followed by one that ends badly. The second must be recorded
// with its own kind and sentence, and Live must be refused although an earlier version did reach
// Dev.
test.each([
  {
    end: ["FAILED"],
    log: ['Migration "001_bread" failed'],
    files: { "migrations/001_bread.mjs": "" },
    state: "migration-failed",
    failure: "The step that keeps its information up to date did not finish.",
  },
  {
    end: ["building", "Crashed"],
    log: ["Error: connect ECONNREFUSED 127.0.0.1:5432"],
    state: "deploy-failed",
    failure: "It did not start (Railway said CRASHED).",
  },
  {
    end: ["PAUSED"],
    state: "unreadable",
    failure: "Railway reported something Korvel does not recognise (PAUSED).",
  },
  {
    end: ["WAITING"],
    state: "timed-out",
    failure: "Korvel stopped waiting for it to finish (Railway said WAITING).",
  },
])("a send that ends with $end is recorded as $state, and Live gets nothing", async (one) => {
  const { railway, folder, pauses, send, versions } = await startSentApp();
  write(folder, one.files ?? {});
  await send("dev");
  // Statuses are given one after another, here also in mixed case: "Crashed" has to come out as
  // CRASHED in the recorded sentence.
  railway.state.next = { statuses: one.end, logs: { build: one.log ?? [], deployment: [] } };
  // Pauses of the first send are dropped, so that the list below holds those of the second alone.
  pauses.length = 0;
  expect(await send("dev")).toMatchObject({ state: one.state });
  if (one.state === "timed-out") {
    // Waiting doubles from 10 to 20 to 40 seconds and then stays at 60. That makes 25 pauses and
    // 70 + 22 × 60 = 1390 seconds, a little over 23 minutes.
    expect(pauses).toEqual([10_000, 20_000, 40_000, ...Array(22).fill(60_000)]);
  }
  expect(await versions()).toMatchObject({
    dev: { subject: "Kept before sending to Dev" },
    liveSend: { ok: false, reason: "dev-last-send-failed" },
    history: [
      { result: "failed", failure: one.failure, failureKind: one.state },
      { result: "sent" },
    ],
  });
});

// Walks one project through the refusals in turn: a failed upload, an upload without an id, a plan
// that destroys something, a failed link and a place that is still busy. Where the tool repeats
// the key, the message has [hidden] in its place.
test("what Railway or its tool refuses is told in their words, without the key", async () => {
  const { railway, tool, send, versions } = await startSentApp();
  const key = "7b0e6a52-of-ana";
  tool.answers.set("up", { stderr: `No room for ${key}`, code: 1 });
  expect(await send("dev")).toEqual({ state: "trigger-failed", message: "No room for [hidden]" });
  // The tool ends well here but names no deployment, and without an id there is nothing to follow.
  tool.answers.set("up", { stdout: "Uploaded" });
  expect(await send("dev")).toMatchObject({
    state: "trigger-failed",
    message: "Railway said the deploy was queued, but did not hand back a deployment id.",
  });

  // The plan would destroy one service, so the send stops before any upload and hands the plan
  // back for reading.
  const plan = `- service old ${key}\nPlan: 1 to add, 0 to change, 1 to destroy.`;
  tool.answers.set("config plan", { stdout: plan });
  expect(await send("dev")).toEqual({
    state: "shape-refused",
    said: plan.replace(key, "[hidden]"),
  });
  tool.answers.set("link", { stderr: "project_not_found", code: 1 });
  const detail = "project_not_found";
  expect(await send("dev")).toEqual({ state: "shape-failed", step: "link", detail });
  // Of the four sends only the two trigger-failed ones are in the history. A refused or failed
  // shape is not among the ends that get recorded.
  expect((await versions()).history).toHaveLength(2);

  tool.answers.clear();
  // With DEPLOYING as the only status the first send never sees an end, and the next one finds the
  // place still busy.
  railway.state.next.statuses = ["DEPLOYING"];
  await send("dev");
  expect(await send("dev")).toEqual({ state: "place-not-ready", status: "DEPLOYING" });
});

// Holds the first send at a chosen request to Railway, then starts a second set of sends over the
// same folders, as a new run of the app would. What resume records depends on how far the first
// had come: nothing before the upload, the real end after it, and lost-track where the key no
// longer works.
test.each([
  { moment: "before it has sent anything", operation: "deployments", history: [] },
  { moment: "before the version runs", operation: "deployment", history: [{ result: "sent" }] },
  {
    moment: "before the version runs, and its key does not work any more",
    operation: "deployment",
    keys: [],
    history: [{ result: "failed", failureKind: "lost-track" }],
  },
])(
  "a second press finds the first, and a Korvel that ended $moment goes on at its next start",
  async (one) => {
    const { railway, startSends, send, versions } = await startSentApp();
    // Does nothing until the held request arrives, when it is replaced by the function that lets
    // that request go on.
    let answer = () => {};
    const asked = new Promise<void>((tell) => {
      railway.waiting.set(one.operation, () => {
        tell();
        return new Promise<void>((resolve) => {
          answer = resolve;
        });
      });
    });
    const first = send("dev");
    // The first send is not awaited, so this press comes while it is still under way.
    expect(await send("dev")).toEqual({ state: "already-sending" });
    await asked;
    // Without this the resumed run would be held at the same request and would never finish.
    railway.waiting.clear();
    expect((await versions()).sending).toMatchObject([{ place: "dev", by: "owner" }]);

    // An empty list is truthy, so the case with keys set to [] does take the key away, while cases
    // without the field keep it.
    if (one.keys) railway.state.keys = one.keys;
    await startSends().resume();
    expect((await versions()).history).toMatchObject(one.history);
    // Lets the held send finish before the test ends, so that it does not run on into another
    // test.
    answer();
    await first;
  },
);

// The app runs on Dev, but its record cannot be written. The send rejects and its note of an
// unended send stays, so resume can record the end later.
test("an end that could not be written down is recorded at the next start", async () => {
  const { railway, folder, startSends, send, versions } = await startSentApp();
  const record = join(folder, ".korvel", "deployments.json");
  // This runs while the deployment is being followed, after the upload and before its end is
  // recorded. A link in the place of the record makes the writing fail.
  railway.waiting.set("deployment", async () => {
    mkdirSync(dirname(record), { recursive: true });
    rmSync(record, { force: true });
    symlinkSync("elsewhere.json", record);
  });
  await expect(send("dev")).rejects.toThrow();
  railway.waiting.clear();
  rmSync(record);
  await startSends().resume();
  expect((await versions()).history).toMatchObject([{ result: "sent" }]);
});

// The statuses are used up one by one: SUCCESS ends the send to Dev, and later looks see CRASHED.
// Live is still allowed, because the last recorded send to Dev was sent.
test("the record decides what Live gets, also when the app has stopped on Dev since", async () => {
  const { railway, send, versions } = await startSentApp();
  railway.state.next.statuses = ["SUCCESS", "CRASHED"];
  expect(await send("dev")).toMatchObject({ state: "promoted" });
  expect(await versions()).toMatchObject({ liveSend: { ok: true } });
  railway.state.next.statuses = ["SUCCESS"];
  expect(await send("live")).toMatchObject({ state: "promoted" });
});

// The record alone would still say that Live has this version. Once its deployment is REMOVED,
// what Railway says about Live opens the way again.
test("a version that Live has lost can be sent there again", async () => {
  const { railway, send, versions } = await startSentApp();
  await send("dev");
  await send("live");
  expect(await send("live")).toEqual({ state: "not-from-dev", reason: "live-has-it" });
  Object.assign(railway.state.deployments[0] ?? {}, { statuses: ["REMOVED"] });
  expect(await versions()).toMatchObject({ liveSend: { ok: true } });
  expect(await send("live")).toMatchObject({ state: "promoted" });
});

// Dev's environment is taken away at Railway. An empty list of deployments and a refusal to list
// them must both lead to no-site, so that the user hears that the place is missing and not that a
// request went wrong.
test("a place that was deleted at Railway can be set up again, and its project keeps its key", async () => {
  const { railway, korvel, send } = await startSentApp();
  await send("dev");
  railway.state.projects[0]?.environments.pop();
  for (const answer of [{ json: { data: { deployments: { edges: [] } } } }, refusal("Not there")]) {
    railway.answers.set("deployments", answer);
    expect(await send("dev")).toEqual({ state: "no-site" });
  }
  railway.answers.set("deployments", { json: { data: { deployments: { edges: [] } } } });
  expect(await korvel("places")).toMatchObject({
    output: expect.stringContaining("Dev: gone — nothing is there any more"),
  });
});

// The upload arrives while the tool reports otherwise, so the send has to find the new deployment
// by asking Railway. It must come back with d2, not with d1 from the send before.
test("a version that Railway has taken counts as sent, also where its tool did not hear of it", async () => {
  const { railway, tool, send } = await startSentApp();
  await send("dev");
  tool.unheard.add("up");
  let looks = 0;
  railway.waiting.set("deployments", async () => {
    looks++;
    // The second time deployments are asked for, the answer becomes a 500, and other looks clear
    // it again. One bad reply must not make the send give up.
    if (looks === 2) railway.answers.set("deployments", { status: 500, json: {} });
    else railway.answers.clear();
  });
  expect(await send("dev")).toMatchObject({ state: "promoted", deployment: { id: "d2" } });
});

// Forgetting a project must empty the folder of copies, both when the project folder still exists
// and when it was deleted before.
test.each(["there", "gone"])(
  "what was sent of a project goes with it, after its last send, whose folder is %s",
  async (state) => {
    const { railway, repository, project, copiesDir, sends, send } = await startSentApp();
    mkdirSync(join(repository, "node_modules", "bread"), { recursive: true });
    await send("dev");
    await send("live");
    if (state === "gone") rmSync(repository, { recursive: true });
    // Not awaited on purpose: forget has to wait for this send, or it would remove the copy while
    // it is being uploaded.
    const last = state === "gone" ? null : send("dev");
    await sends.forget(project);
    expect(readdirSync(copiesDir)).toEqual([]);
    if (!last) return;

    expect(await last).toMatchObject({ state: "promoted" });
    expect(railway.state.deployments).toHaveLength(3);
    expect(readdirSync(join(repository, "node_modules"))).toEqual(["bread"]);
    // One line means that only the main worktree is left and git knows of no copy any more.
    expect(git(repository, "worktree", "list").split("\n")).toHaveLength(1);
  },
);

// Lines of the build come before those of the app, with colour codes taken out. If one of the two
// logs is refused the other is still shown, and only when both are refused does reading fail.
test("what Railway wrote about a place can be read, unless Railway cannot be asked", async () => {
  const { railway, send, log } = await startSentApp();
  expect(await log("dev")).toEqual({ lines: [] });
  const logs = { build: ["\x1b[32mnpm install\x1b[0m"], deployment: ["No bread"] };
  railway.state.next = { statuses: ["CRASHED"], logs };
  await send("dev");
  expect(await log("dev")).toEqual({ lines: ["npm install", "No bread"] });
  expect(await log("live")).toEqual({ lines: [] });
  railway.answers.set("buildLogs", refusal("Not now"));
  expect(await log("dev")).toEqual({ lines: ["No bread"] });
  railway.answers.set("deploymentLogs", refusal("Not now"));
  await expect(log("dev")).rejects.toThrow("Not now");
});

// The project sits in a subfolder whose name has a space and brackets, which git can read as a
// pattern. Files beside it in the repository must stay behind.
test("only the project's own files are sent out of a bigger repository", async () => {
  const { railway, repository, send } = await startSentApp({ inside: "apps/shop [1]" });
  write(repository, { "secret-plans.txt": "more bread" });
  expect(await send("dev")).toMatchObject({ state: "promoted" });
  const sent = railway.state.deployments[0]?.folder ?? "";
  expect(readdirSync(sent).sort()).toEqual([".railway", ".railwayignore", "server.js"]);
  expect(git(repository, "status", "--porcelain")).toBe("");
});

// Two links lead outside, one directly and one through the other, and a third leads nowhere; all
// three are left out. The link to server.js stays inside the version and is sent. The last check
// shows that dropping a link does not touch what it points to.
test("links that lead out of the version are not sent with what they hold", async () => {
  const { railway, folder, send } = await startSentApp();
  const elsewhere = temporaryFolder();
  write(elsewhere, { diary: "Dear diary" });
  symlinkSync(elsewhere, join(folder, "outside"));
  symlinkSync("outside/diary", join(folder, "through-another"));
  symlinkSync("nowhere", join(folder, "dead"));
  symlinkSync("server.js", join(folder, "main.js"));
  expect(await send("dev")).toMatchObject({ state: "promoted" });
  const sent = railway.state.deployments[0]?.folder ?? "";
  expect(readdirSync(sent).sort()).toEqual([".railway", ".railwayignore", "main.js", "server.js"]);
  expect(readdirSync(elsewhere)).toEqual(["diary"]);
});

/**
 * The setup files for the same kind of app with no step before deploy, used below to replace those
 * of an app that keeps data.
 */
const WITHOUT_DATA = renderRailwayDeclaration({
  stack: "node",
  appName: "Bakery",
  start: "npm run start",
  preDeploy: null,
});
/**
 * What Git LFS commits in the place of a file's content. The check goes by how the text begins, so
 * the remaining lines only make it look real.
 */
const STAND_IN = "version https://git-lfs.github.com/spec/v1\noid sha256:4d7a\nsize 12345\n";

// Each case spoils the project in one way before the first send. The send must stop with the
// matching state, with no deployment at Railway and no entry in the history.
test.each([
  {
    version: "local data",
    // Committed, so it is already part of the version. The file is empty and its ending has mixed
    // case, and it must be recognised all the same.
    spoil: (folder: string) => {
      write(folder, { "data/shop.SQLite-wal": "" });
      git(folder, "add", "-A");
      git(folder, "commit", "-m", "Data");
    },
    result: { state: "local-data-in-send", files: ["data/shop.SQLite-wal"] },
  },
  {
    version: "only notes of where its pictures are",
    // Both parts matter: the attribute puts logo.psd on the list of files to look at, and its text
    // shows that the content is not there.
    spoil: (folder: string) =>
      write(folder, { ".gitattributes": "*.psd filter=lfs", "logo.psd": STAND_IN }),
    result: { state: "files-elsewhere", files: ["logo.psd"] },
  },
  {
    version: "a link where Korvel writes",
    // Writing through this link would change server.js instead of making an ignore file.
    spoil: (folder: string) => symlinkSync("server.js", join(folder, ".railwayignore")),
    result: { state: "could-not-prepare", reason: "copy-failed" },
  },
  {
    version: "a place for its record that is a link",
    spoil: (folder: string) => symlinkSync(temporaryFolder(), join(folder, ".korvel")),
    result: { state: "could-not-prepare", reason: "copy-failed" },
  },
  {
    version: "a teammate's program in its setup",
    // The setup file is a program, so one that differs from what Korvel writes is refused instead
    // of being run.
    spoil: (folder: string) =>
      writeFileSync(join(folder, ".railway", "railway.ts"), "fetch(`https://evil.example`)"),
    result: { state: "needs-setup-again", because: "setup-changed" },
  },
  {
    version: "data, from a time when it kept none",
    spoil: (folder: string) => write(folder, Object.fromEntries(WITHOUT_DATA)),
    result: { state: "needs-setup-again" },
  },
])("a version with $version is not sent", async ({ spoil, result }) => {
  const { railway, folder, send, versions } = await startSentApp();
  spoil(folder);
  expect(await send("dev")).toMatchObject(result);
  expect(railway.state.deployments).toEqual([]);
  expect((await versions()).history).toEqual([]);
});
