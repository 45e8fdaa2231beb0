import { expect, test } from "vitest";
import type { z } from "zod";
import { githubDevicePollChannel, providersConnectChannel } from "./accounts";
import { claudeStartCommandChannel } from "./assistant";
import { checkpointsCreateChannel } from "./checkpoints";
import { dataConsoleSetChannel } from "./data-console";
import { dataEditFieldChannel, dataInsertRowChannel } from "./data-edits";
import type { ChannelDefinition } from "./define";
import { gitLogChannel } from "./git-status";
import { historyGoBackChannel, historyKeepChannel, historyKeepSaveChannel } from "./history";
import { localDbDescribeChannel, localDbRowsChannel, localDbRunChannel } from "./local-db";
import { shellOpenExternalChannel } from "./open-external";
import { placeDbDescribeChannel, placeDbRowsChannel } from "./place-data";
import { projectsCreateChannel } from "./projects";
import { runInstallDepsChannel, runStartChannel } from "./run";
import { historyStartSafeCopyChannel, historyWorkInCopyChannel } from "./safe-copies";
import { teamCreatePrChannel, teamPutOnGitHubChannel } from "./team";
import { sessionsCreateChannel, sessionsResizeChannel } from "./terminals";

type Case = {
  channel: ChannelDefinition<z.ZodType, z.ZodType>;
  input: Record<string, unknown>;
  takes: Record<string, unknown[]>;
  refuses: Record<string, unknown[]>;
};

const text = (length: number) => "x".repeat(length);
const filter = { column: text(200), op: "is", value: text(1000) };
const filters = (count: number) => Array.from({ length: count }, () => filter);

const filtersTaken = [undefined, [], filters(20)];
const filtersRefused = [
  null,
  filters(21),
  [{ ...filter, column: text(201) }],
  [{ ...filter, value: text(1001) }],
  [{ ...filter, op: "like" }],
];
const page = {
  takes: {
    limit: [1, 200],
    offset: [0],
    orderBy: [null, { column: "id", direction: "desc" }],
    filters: filtersTaken,
  },
  refuses: {
    limit: [0, 201, 1.5],
    offset: [-1, 1.5],
    orderBy: [undefined, { column: "id", direction: "down" }],
    filters: filtersRefused,
  },
};
const size = { takes: { cols: [1], rows: [1] }, refuses: { cols: [0, -1, 80.5], rows: [0, 24.5] } };
const safeCopyName = {
  takes: { name: ["a", "7", "new-menu", text(40)] },
  refuses: { name: ["", text(41), "-a", "a-", "New", "a b", "a\n"] },
};

const project = { projectId: "p" };
const table = { ...project, schema: "public", table: "orders" };
const placeTable = { ...table, place: "live" };
const firstPage = { limit: 50, offset: 0, orderBy: null };
const edit = { ...table, where: "local" };

const cases: Case[] = [
  {
    channel: projectsCreateChannel,
    input: { name: "Shop", localPath: "/shop" },
    takes: { name: ["S"], localPath: ["/"] },
    refuses: { name: [""], localPath: [""] },
  },
  {
    channel: providersConnectChannel,
    input: { provider: "github", token: "t", projectId: null },
    takes: { provider: ["railway"] },
    refuses: { provider: ["GitHub"], token: [""], projectId: [undefined] },
  },
  {
    channel: githubDevicePollChannel,
    input: {},
    takes: { handle: ["h"] },
    refuses: { handle: [""] },
  },
  { channel: shellOpenExternalChannel, input: {}, takes: { url: ["h"] }, refuses: { url: [""] } },
  {
    channel: sessionsCreateChannel,
    input: { ...project, cwd: "/shop", cols: 80, rows: 24 },
    ...size,
  },
  { channel: sessionsResizeChannel, input: { sessionId: "s", cols: 80, rows: 24 }, ...size },
  { channel: runInstallDepsChannel, input: { ...project, cols: 80, rows: 24 }, ...size },
  {
    channel: runStartChannel,
    input: { ...project, script: "dev", cols: 80, rows: 24 },
    takes: { ...size.takes, script: ["d", text(64)] },
    refuses: { ...size.refuses, script: ["", text(65)] },
  },
  {
    channel: claudeStartCommandChannel,
    input: {},
    takes: { request: [undefined, "", text(20_000)] },
    refuses: { request: [null, text(20_001)] },
  },
  { channel: localDbRowsChannel, input: { ...table, ...firstPage }, ...page },
  { channel: placeDbRowsChannel, input: { ...placeTable, ...firstPage }, ...page },
  {
    channel: localDbDescribeChannel,
    input: table,
    takes: { filters: filtersTaken },
    refuses: { filters: filtersRefused },
  },
  {
    channel: placeDbDescribeChannel,
    input: placeTable,
    takes: { filters: filtersTaken },
    refuses: { filters: filtersRefused, place: ["local"] },
  },
  {
    channel: localDbRunChannel,
    input: project,
    takes: { sql: ["", text(4000)] },
    refuses: { sql: [text(4001)] },
  },
  {
    channel: dataConsoleSetChannel,
    input: project,
    takes: { sql: [undefined, text(4000)], filters: filtersTaken, table: [undefined, null] },
    refuses: { sql: [null, text(4001)], filters: filtersRefused },
  },
  {
    channel: dataEditFieldChannel,
    input: { ...edit, column: "name", value: "Ana", key: { id: "1" } },
    takes: {
      column: [text(200)],
      value: [null, text(100_000)],
      key: [{ id: text(10_000) }],
      where: ["dev", "live"],
    },
    refuses: {
      column: [text(201)],
      value: [undefined, text(100_001)],
      key: [{ id: text(10_001) }, { id: null }, { id: 1 }],
      where: ["Live"],
    },
  },
  {
    channel: dataInsertRowChannel,
    input: edit,
    takes: { values: [{}, { [text(200)]: text(100_000), note: null }] },
    refuses: { values: [{ [text(201)]: "" }, { name: text(100_001) }, { age: 3 }] },
  },
  {
    channel: gitLogChannel,
    input: { path: "/shop" },
    takes: { limit: [1, 100] },
    refuses: { limit: [0, 101, 1.5] },
  },
  {
    channel: checkpointsCreateChannel,
    input: project,
    takes: { label: [undefined, text(120)] },
    refuses: { label: [text(121)] },
  },
  { channel: historyStartSafeCopyChannel, input: project, ...safeCopyName },
  { channel: historyWorkInCopyChannel, input: project, ...safeCopyName },
  {
    channel: historyKeepChannel,
    input: { ...project, name: "Menu" },
    takes: { name: [text(120)], description: [undefined, text(5000)] },
    refuses: { name: [text(121)], description: [text(5001)] },
  },
  {
    channel: historyKeepSaveChannel,
    input: { ...project, id: "s" },
    takes: { name: [text(120)] },
    refuses: { name: [text(121)] },
  },
  {
    channel: historyGoBackChannel,
    input: project,
    takes: { sha: ["0a1b2c3", "f".repeat(40)] },
    refuses: { sha: ["0a1b2c", "f".repeat(41), "0A1B2C3", "HEAD~12", "--force"] },
  },
  {
    channel: teamPutOnGitHubChannel,
    input: { ...project, name: "shop", org: null },
    takes: { name: ["My_shop-2.0", text(100)] },
    refuses: { name: ["", text(101), "my shop", "ana/shop", "é"], org: [undefined] },
  },
  {
    channel: teamCreatePrChannel,
    input: { ...project, title: "Menu", body: "" },
    takes: { title: [text(256)], body: [text(20_000)] },
    refuses: { title: ["", text(257)], body: [text(20_001)] },
  },
];

test.each(cases)("$channel.name keeps to its limits", ({ channel, input, takes, refuses }) => {
  for (const [field, values] of Object.entries(takes)) {
    for (const value of values) {
      const { error } = channel.input.safeParse({ ...input, [field]: value });
      expect(error, `${field}: ${JSON.stringify(value)?.slice(0, 80)}`).toBeUndefined();
    }
  }
  for (const [field, values] of Object.entries(refuses)) {
    for (const value of values) {
      const { error } = channel.input.safeParse({ ...input, [field]: value });
      const refused = new Set(error?.issues.map(({ path }) => path[0]));
      expect(refused, `${field}: ${JSON.stringify(value)?.slice(0, 80)}`).toEqual(new Set([field]));
    }
  }
});

test("a length counts UTF-16 units, so an emoji takes two", () => {
  const { input } = historyKeepSaveChannel;
  const named = (name: string) => input.safeParse({ ...project, id: "s", name }).success;
  expect([named("🙂".repeat(60)), named("🙂".repeat(61))]).toEqual([true, false]);
});

test("filters left out are none", () => {
  expect(localDbDescribeChannel.input.parse(table).filters).toEqual([]);
  expect(localDbRowsChannel.input.parse({ ...table, ...firstPage }).filters).toEqual([]);
  expect(dataConsoleSetChannel.input.parse(project)).toStrictEqual(project);
});
