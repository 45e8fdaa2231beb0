/*
 * Checks the record of sends, mostly through real files in temporary folders: how sends that end
 * together are written, what becomes of a damaged record, which contents are refused, and how git
 * is kept from listing the file. The cases start from one valid send and vary it.
 */
import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, projectWith, write } from "../../../test/versions";
import {
  DEPLOYMENTS_FILE,
  parseDeployments,
  readDeployments,
  recordSend,
  type Send,
} from "./deployments-record";
import { excludeRecord } from "./exclude-record";

const SENT: Send = {
  place: "dev",
  commit: "4d7a214614ab2935c943f9e0ff69d22eadbb8f32",
  subject: "Bread",
  from: "local",
  by: "owner",
  at: "2027-01-01T09:00:00.000Z",
  deploymentId: "d1",
  result: "sent",
  failure: null,
};
const numbered = (number: number): Send => ({ ...SENT, subject: `Bread ${number}` });

test("sends that end together are all recorded, and only the newest fifty are kept", async () => {
  const folder = temporaryFolder();
  // Handed in first of 51 sends, so the fifty after it push it out of the history. Live's own
  // entry must survive that, as it is kept apart from the list.
  const toLive = { ...SENT, place: "live", from: "dev" } as const;
  await Promise.all([
    recordSend(folder, toLive),
    ...Array.from({ length: 50 }, (_, number) => recordSend(folder, numbered(number))),
  ]);
  const { dev, live, history } = await readDeployments(folder);
  expect(live).toEqual(toLive);
  expect(dev).toEqual(numbered(49));
  expect(history.map(({ subject }) => subject)).toEqual(
    Array.from({ length: 50 }, (_, at) => `Bread ${49 - at}`),
  );
  const text = readFileSync(join(folder, DEPLOYMENTS_FILE), "utf8");
  expect(text).toMatch(/^{\n {2}"about": "Written by Korvel .*",\n {2}"version": 1,\n/);
  // The first send finds no record and goes through the putting aside too, which must leave no
  // second file.
  expect(readdirSync(join(folder, ".korvel"))).toEqual(["deployments.json"]);
});

test("a record that can't be read is put aside by the next send", async () => {
  const folder = temporaryFolder();
  await recordSend(folder, SENT);
  const file = join(folder, DEPLOYMENTS_FILE);
  // The x in front breaks the JSON but keeps the rest, so the file put aside can be compared to
  // the letter.
  const damaged = `x${readFileSync(file, "utf8")}`;
  writeFileSync(file, damaged);
  await expect(readDeployments(folder)).rejects.toThrow(t("main.send.recordUnreadable"));
  await recordSend(folder, numbered(2));
  expect((await readDeployments(folder)).history).toEqual([numbered(2)]);
  expect(readFileSync(`${file}.unreadable`, "utf8")).toBe(damaged);
});

// JSON.stringify drops a key that is undefined, so the second case has no `by` at all.
test.each([
  { fault: "another version", version: 2, dev: SENT },
  { fault: "a send without its sender", version: 1, dev: { ...SENT, by: undefined } },
  { fault: "an option for git", version: 1, dev: { ...SENT, commit: "--output=server.js" } },
])("a record with $fault counts for nothing", ({ fault: _, ...record }) => {
  const text = (values: object) => JSON.stringify({ live: null, history: [], ...values });
  // The sound record goes first: it shows that null below comes from the fault alone.
  expect(parseDeployments(text({ version: 1, dev: SENT }))).toMatchObject({ dev: SENT });
  expect(parseDeployments(text(record))).toBe(null);
});

test("git never sees the record, also where it belongs to a bigger repository", async () => {
  const repository = projectWith({ "apps/[a] b/server.js": "" });
  const folder = join(repository, "apps", "[a] b");
  const exclude = join(repository, ".git", "info", "exclude");
  // Without a newline at its end, the list also shows that the added lines don't run on into
  // `*.log`.
  writeFileSync(exclude, "*.log");
  const repo = await createKeeper().checkpoints.repository(folder);
  // The second round must find its line and add nothing.
  for (let time = 0; time < 2; time++) await excludeRecord(repo);
  expect(readFileSync(exclude, "utf8")).toBe(
    "*.log\n# Korvel's record of what went where\n/apps/\\[a] b/.korvel/deployments.json\n",
  );
  write(folder, { [DEPLOYMENTS_FILE]: "" });
  expect(git(folder, "ls-files", "--others", "--exclude-standard")).toBe("server.js");
});
