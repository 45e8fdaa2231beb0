import { expect, test } from "vitest";
import type { z } from "zod";
import { vaultStatusChannel } from "./accounts";
import { assistantAskedEvent, assistantCommandSchema } from "./assistant";
import { whichVersionSchema } from "./changes";
import { dataConsoleChangedEvent } from "./data-console";
import { dataChangeResultSchema } from "./data-edits";
import { languageChangedEvent, languageSetChannel } from "./language";
import { localDbRowsResultSchema } from "./local-db";
import { nodeSetupProgressEvent } from "./node-setup";
import { NOWHERE, paneGoChannel, paneNavigatedEvent, paneNewTabChannel } from "./pane";
import { patternReportSchema } from "./pattern";
import { placeDbTablesResultSchema } from "./place-data";
import { versionsSchema } from "./place-versions";
import { placeStateSchema } from "./places";
import {
  railwaySetupApplyResultSchema,
  railwaySetupBeginResultSchema,
  railwaySetupProgressEvent,
} from "./railway-setup";
import { projectScriptsResultSchema, runStartResultSchema } from "./run";
import { promoteProgressEvent, promotionResultSchema } from "./send";
import { shareStateSchema } from "./share";
import { prStateSchema, syncResultSchema, teamAbortMergeChannel, teamStateSchema } from "./team";
import { ptyDataEvent, ptySignalsEvent } from "./terminals";
import { updateStateSchema } from "./updates";

const project = { projectId: "p" };
const session = {
  id: "s",
  projectId: "p",
  cwd: "/shop",
  pid: 7,
  status: "running",
  createdAt: 1,
};
const dataConsole = {
  projectId: null,
  table: null,
  onTheConsole: false,
  sql: "",
  answer: null,
  revision: 0,
};
const unsetPlace = {
  place: { name: "dev", railway: null },
  store: { kind: "none" },
  behind: "unknown",
};
const unusedPattern = {
  stack: "unknown",
  data: "keeps-data",
  parts: [],
  follows: false,
  canRun: false,
  startCommand: null,
  migrateCommand: null,
};
const neverSent = {
  local: { subject: null, unsavedFiles: 0 },
  dev: null,
  live: null,
  liveSend: { ok: false, reason: "dev-has-nothing" },
  history: [],
  sending: [],
};
const failedSend = {
  place: "dev",
  from: "local",
  subject: "Menu",
  at: "2026-01-01T00:00:00Z",
  by: "owner",
  result: "failed",
};
const alone = {
  connected: false,
  remote: "none",
  github: null,
  branch: "",
  defaultBranch: "main",
  ahead: 0,
  behind: 0,
  mainAhead: 0,
  upstream: false,
  localOnly: [],
  conflict: null,
  pr: { kind: "none" },
  checkedAt: null,
  problem: null,
  failure: null,
};
const pr = { number: 3, url: "https://github.com/ana/shop/pull/3" };
const deployed = {
  deployment: { id: "d", status: "SUCCESS" },
  migration: { ok: true, ran: [], output: "" },
};
const migrated = (status: string) => ({
  ...deployed,
  migration: { ok: false, ran: [{ name: "1_orders", status }], output: "" },
});

/** What passes does so unchanged. */
const cases: { name: string; schema: z.ZodType; passes: unknown[]; fails: unknown[] }[] = [
  {
    name: "which keys are saved",
    schema: vaultStatusChannel.input,
    passes: [{ projectId: null }],
    fails: [{}],
  },
  {
    name: "an address to go to",
    schema: paneGoChannel.input,
    passes: [{ address: "" }],
    fails: [{ address: null }],
  },
  {
    name: "an address for a new tab",
    schema: paneNewTabChannel.input,
    passes: [{ address: null }],
    fails: [{}],
  },
  {
    name: "the pane",
    schema: paneNavigatedEvent.payload,
    passes: [NOWHERE, { ...NOWHERE, tabs: [], activeTab: null }],
    fails: [
      { ...NOWHERE, tabs: null },
      { ...NOWHERE, forProject: undefined },
    ],
  },
  {
    name: "a chunk of output",
    schema: ptyDataEvent.payload,
    passes: [{ sessionId: "s", chunk: "", seq: 0 }],
    fails: [
      { sessionId: "s", chunk: "", seq: -1 },
      { sessionId: "s", chunk: "", seq: 1.5 },
    ],
  },
  {
    name: "what a terminal shows",
    schema: ptySignalsEvent.payload,
    passes: [{ sessionId: "s", port: null, agent: null }],
    fails: [{ sessionId: "s", port: null }],
  },
  {
    name: "what the assistant asked for",
    schema: assistantAskedEvent.payload,
    passes: [{ command: "tab-close" }, { command: "pattern" }],
    fails: [{ command: "delete" }],
  },
  {
    name: "the set-up of Node.js",
    schema: nodeSetupProgressEvent.payload,
    passes: [
      { state: "downloading", receivedBytes: 0, totalBytes: null },
      { state: "unsupported-platform", platform: "sunos" },
      { state: "unknown" },
    ],
    fails: [
      { state: "downloading", receivedBytes: 0, totalBytes: 0 },
      { state: "downloading", receivedBytes: 0 },
      { state: "unsupported-platform" },
    ],
  },
  {
    name: "a project's scripts",
    schema: projectScriptsResultSchema,
    passes: [{ state: "package-file-unreadable", dependencies: "not-needed" }],
    fails: [{ state: "no-package-file", dependencies: "missing" }, { state: "no-scripts" }],
  },
  {
    name: "a started app",
    schema: runStartResultSchema,
    passes: [
      { started: true, session, script: "dev", node: null },
      { started: true, session, script: "dev" },
      { started: false, reason: "already-answering", port: 3000 },
    ],
    fails: [
      { started: false, reason: "already-answering" },
      { started: false, session, script: "dev" },
    ],
  },
  {
    name: "a page of local rows",
    schema: localDbRowsResultSchema,
    passes: [
      { state: "rows", rows: [{ id: 1, constructor: "Ferrari", tags: { new: [true] }, at: null }] },
      { state: "server-unreachable", host: null, port: null },
      { state: "statement-too-long" },
    ],
    fails: [{ state: "server-unreachable" }, { state: "file-missing" }, { state: "live-private" }],
  },
  {
    name: "the tables of a place",
    schema: placeDbTablesResultSchema,
    passes: [
      { state: "tables", target: { host: "h", port: 1 }, tables: [] },
      { state: "cannot-open" },
      { state: "railway-refused" },
    ],
    fails: [{ state: "tables", target: { host: "h", port: 0 }, tables: [] }],
  },
  {
    name: "a changed field",
    schema: dataChangeResultSchema,
    passes: [
      { state: "failed", failure: { state: "server-unreachable", host: "localhost", port: 5432 } },
      { state: "failed", failure: { state: "server-unreachable" } },
      { state: "failed", failure: { state: "sign-in-rejected", database: "shop" } },
      { state: "failed", failure: { state: "live-private" } },
    ],
    fails: [{ state: "failed" }, { state: "failed", failure: { state: "rows" } }],
  },
  {
    name: "a share link",
    schema: shareStateSchema,
    passes: [{ state: "stopped-the-number-moved" }],
    fails: [{ state: "live" }, { state: "could-not-make-one" }, { state: "could-not-get-ready" }],
  },
  {
    name: "a place",
    schema: placeStateSchema,
    passes: [
      unsetPlace,
      { ...unsetPlace, behind: [] },
      { ...unsetPlace, store: { kind: "working", which: "BUILDING", since: null } },
      { ...unsetPlace, store: { kind: "never-sent" } },
    ],
    fails: [
      { ...unsetPlace, behind: "1_orders" },
      { ...unsetPlace, store: { kind: "working", which: "BUILDING" } },
    ],
  },
  {
    name: "the first half of the set-up at Railway",
    schema: railwaySetupBeginResultSchema,
    passes: [
      { state: "ambiguous-workspace", count: 0 },
      { state: "failed", step: "whoami", detail: "" },
    ],
    fails: [
      { state: "ambiguous-workspace", count: 2.5 },
      { state: "ambiguous-workspace", count: -1 },
      { state: "pattern-not-followed", parts: ["tests"] },
    ],
  },
  {
    name: "a step of the set-up at Railway",
    schema: railwaySetupProgressEvent.payload,
    passes: [{ ...project, step: "dataAddress(dev)", status: "started" }],
    fails: [
      { ...project, step: "dataAddress", status: "started" },
      { ...project, step: "Services", status: "started" },
      { ...project, step: "services", status: "done" },
    ],
  },
  {
    name: "the end of a send",
    schema: promotionResultSchema,
    passes: [
      { state: "promoted", ...deployed },
      { state: "migration-failed", ...migrated("NotExecuted") },
      { state: "could-not-prepare", detail: "" },
      { state: "could-not-prepare", detail: "", reason: "iac-unreadable" },
      { state: "needs-setup-again" },
    ],
    fails: [
      { state: "promoted", deployment: deployed.deployment },
      { state: "seed-failed", ...deployed },
      { state: "migration-failed", ...migrated("success") },
      { state: "could-not-prepare", detail: "", reason: "no-room" },
    ],
  },
  {
    name: "a step of a send",
    schema: promoteProgressEvent.payload,
    passes: [{ ...project, target: "live", step: "shape", status: "failed" }],
    fails: [{ ...project, target: "live", step: "link", status: "failed" }],
  },
  {
    name: "the versions at the places",
    schema: versionsSchema,
    passes: [neverSent, { ...neverSent, history: [{ ...failedSend, failure: null }] }],
    fails: [
      { ...neverSent, history: [failedSend] },
      { ...neverSent, liveSend: { ok: true, reason: "live-has-it" } },
    ],
  },
  {
    name: "the team",
    schema: teamStateSchema,
    passes: [alone],
    fails: [{ ...alone, failure: undefined }],
  },
  {
    name: "a pull request",
    schema: prStateSchema,
    passes: [{ kind: "approved", ...pr, by: null }],
    fails: [
      { kind: "approved", ...pr },
      { kind: "blocked", ...pr, why: "", conflicts: false },
    ],
  },
  {
    name: "a sync",
    schema: syncResultSchema,
    passes: [{ kind: "protected" }, { kind: "failed", why: "" }],
    fails: [
      { kind: "done", broughtIn: 1 },
      { kind: "conflict", files: [], from: "", person: "" },
    ],
  },
  {
    name: "the pattern",
    schema: patternReportSchema,
    passes: [unusedPattern],
    fails: [{ ...unusedPattern, parts: [{ id: "tests", ok: true, says: "", fix: "" }] }],
  },
  {
    name: "an update",
    schema: updateStateSchema,
    passes: [{ kind: "dev" }],
    fails: [{ kind: "downloading", version: "2.0.0" }],
  },
  {
    name: "a choice of language",
    schema: languageSetChannel.input,
    passes: [{ choice: "system" }, { choice: "pt-BR" }],
    fails: [{ choice: "pt-br" }, { choice: "pt" }],
  },
  {
    name: "the language in use",
    schema: languageChangedEvent.payload,
    passes: [{ language: "ja" }],
    fails: [{ language: "system" }],
  },
];

test.each(cases)("$name", ({ schema, passes, fails }) => {
  for (const value of passes) expect(schema.parse(value)).toStrictEqual(value);
  for (const value of fails) {
    expect(schema.safeParse(value).success, JSON.stringify(value)).toBe(false);
  }
});

test.each([
  { schema: teamAbortMergeChannel.output, value: { ok: true }, parsed: {} },
  {
    schema: whichVersionSchema,
    value: { kind: "save", id: "1", sha: "0a1b2c3" },
    parsed: { kind: "save", id: "1" },
  },
  {
    schema: railwaySetupApplyResultSchema,
    value: {
      state: "done",
      live: { address: null, serviceId: "s" },
      dev: { address: "https://dev.example", databaseUrl: "postgres://ana:secret@host/shop" },
    },
    parsed: { state: "done", live: { address: null }, dev: { address: "https://dev.example" } },
  },
  {
    schema: promotionResultSchema,
    value: {
      state: "promoted",
      ...deployed,
      migration: { ok: true, ran: [{ name: "1", status: "Success", ms: 3 }], output: "", at: 1 },
      token: "secret",
    },
    parsed: {
      state: "promoted",
      ...deployed,
      migration: { ok: true, ran: [{ name: "1", status: "Success" }], output: "" },
    },
  },
  {
    schema: dataConsoleChangedEvent.payload,
    value: { ...dataConsole, table: { schema: "public", name: "orders", rows: 3 } },
    parsed: { ...dataConsole, table: { schema: "public", name: "orders" }, filters: [] },
  },
])("what is not in the contract stays behind: $parsed", ({ schema, value, parsed }) => {
  expect(schema.parse(value)).toStrictEqual(parsed);
});

test("a console can show more filters than one call may set", () => {
  const filters = Array.from({ length: 21 }, () => ({ column: "id", op: "empty", value: "" }));
  expect(dataConsoleChangedEvent.payload.parse({ ...dataConsole, filters }).filters).toHaveLength(
    21,
  );
});

test("the assistant's commands keep their order and each has one family", () => {
  const commands = assistantCommandSchema.options;
  expect([commands.length, new Set(commands).size, commands[0], commands.at(-1)]).toEqual([
    48,
    48,
    "screenshot",
    "pattern",
  ]);
});
