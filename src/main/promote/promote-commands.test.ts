/*
 * Runs the korvel promote commands against an app from startSentApp and compares the words the
 * assistant reads. Each test starts its own app, then changes the project's files, the project
 * store or railway.state to bring about the case it needs. The first test is one long story whose
 * steps build on each other, so their order matters.
 */
import { rmSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { startSentApp } from "../../../test/railway/sent-app";
import { write } from "../../../test/versions";

test("the assistant looks, sends to Dev and then to Live, and reads what went where", async () => {
  const { railway, folder, korvel } = await startSentApp();
  write(folder, { "migrations/002_cake.mjs": "" });
  // Object gives a value typed any, so output can be read without first checking ok. A refusal has
  // no output, so it shows up as undefined and fails the comparison.
  const read = async (...call: Parameters<typeof korvel>) => Object(await korvel(...call)).output;
  // The extra argument gets the usage text back and starts no send, which the places and
  // deployments answers below confirm.
  expect(await korvel("promote-dev", "now")).toMatchObject({
    ok: false,
    error: expect.stringMatching(/^korvel promote-dev — /),
  });
  expect(await read("places")).toBe(
    `Dev: made, but nothing has been sent here yet — this is where a first send goes
Live: made, but nothing has been sent here yet — this is where a first send goes

This computer: nothing saved yet.
3 files changed and not saved yet — korvel promote-dev keeps them first.
Dev has not been sent a version by Korvel yet.
Live has not been sent a version by Korvel yet.`,
  );
  expect(await read("deployments")).toBe("Nothing has been sent to Dev or Live yet.");
  expect(await korvel("promote-live")).toEqual({
    ok: false,
    error:
      "Korvel did not send to Live: Live only takes the version Dev runs, and Dev has none yet — run korvel promote-dev first.",
  });

  expect(await read("promote-dev")).toBe("promoted to Dev (status: SUCCESS)\nno migrations ran");
  // Written but not saved, so places counts one changed file while Dev is still up to date: behind
  // counts saved versions.
  write(folder, { "server.js": "cake" });
  const [deployment] = railway.state.deployments;
  if (deployment) deployment.statuses = ["sleeping"];
  expect(await read("places")).toBe(
    `Dev: asleep — Railway rests it to save cost when nothing has reached it; nothing is lost, and it wakes the moment something does
Live: made, but nothing has been sent here yet — this is where a first send goes

This computer: newest saved version "Kept before sending to Dev".
1 file changed and not saved yet — korvel promote-dev keeps them first.
Dev runs "Kept before sending to Dev" — sent 2027-01-01T09:00:00.000Z by the assistant; up to date with this computer.
Live has not been sent a version by Korvel yet.
korvel promote-live would send Dev's version: "Kept before sending to Dev".`,
  );

  // The migration name in this build log is what the refusal names below, as 002_cake: Error.
  railway.state.next = {
    statuses: ["FAILED"],
    logs: { build: ['failed to execute migration "002_cake"'], deployment: [] },
  };
  expect(await korvel("promote-live")).toMatchObject({
    ok: false,
    error: expect.stringMatching(
      /^Korvel deployed to Live, but its migrations did not finish:\n002_cake: Error\nTo fix it: .* run korvel promote-live again\.$/,
    ),
  });
  // Newest first, so Live's failed send stands above Dev's. A dot does not match a line break,
  // which holds each pattern to its own line.
  expect(await read("deployments")).toMatch(
    /^Live ← Dev: "Kept before sending to Dev" — failed: The step that keeps .* — \S+Z by the assistant\nDev ← this computer: .* — sent — \S+Z by the assistant$/,
  );
});

test("an app that has no places yet is not told to set them up again", async () => {
  const { projectStore, project, folder, korvel } = await startSentApp();
  // never-set-up and no-site are worded by the same neverSetUp, so this shows the sentence and not
  // which of the two checks answered.
  await projectStore.update(project.id, { railwayProject: null, dev: null, live: null });
  rmSync(join(folder, ".railway"), { recursive: true });
  expect(await korvel("promote-dev")).toEqual({
    ok: false,
    error: "Korvel did not promote to Dev: Dev has no Railway service set up yet.",
  });
});

test.each(["places", "live-status", "promote-dev"] as const)(
  "korvel %s tells nothing of a project that was removed",
  async (command) => {
    const { projectStore, project, korvel } = await startSentApp();
    // The removal comes after korvel was made for the project, so the command still carries an id
    // the store no longer has.
    await projectStore.remove(project.id);
    const error = "Korvel could not do that to this folder.";
    expect(await korvel(command)).toEqual({ ok: false, error });
  },
);

test("Live's information is opened, told of and closed, but its address is never named", async () => {
  const { railway, korvel } = await startSentApp();
  const closed = {
    ok: true,
    output:
      "Live's information is private. Run korvel live-open to reach it, and korvel live-close as soon as you are done.",
  };
  expect(await korvel("live-status")).toEqual(closed);
  railway.state.publicDatabases.push({ environmentId: "p1-production", serviceId: "live-data" });
  // Opening and asking share describeLive, so both give the same words. Minutes are rounded up, so
  // the moments since opening still read as 30.
  for (const command of ["live-open", "live-status"] as const) {
    expect(await korvel(command)).toEqual({
      ok: true,
      output:
        "Live is open. It closes on its own after 30 minutes without use (about 30 minutes from now); run korvel live-close the moment you are done.",
    });
  }
  expect(await korvel("live-close")).toEqual({
    ok: true,
    output: "Live is closed. Its information is private again.",
  });
  // The words alone would not prove the closing; the public entry has to be gone too.
  expect(railway.state.publicDatabases).toEqual([]);
  expect(await korvel("live-status")).toEqual(closed);
});
