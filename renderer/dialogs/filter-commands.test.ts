/*
 * Pins down which titles a query finds, in what order, and the exact ranks behind that order. The
 * titles stand in one fixed list, because commands of equal rank must keep the order they were
 * given in. For “o” the ranks are 0 twice, 1 six times, then 3 and 6.
 */
import { expect, test } from "vitest";
import { filterCommands, score } from "./filter-commands";

const home = "Go to Home";
const data = "Go to Your data";
const notes = "Go to Notes";
const versions = "Go to Versions";
const internet = "Go to On the internet";
const add = "Add project";
const github = "Open an app from GitHub";
const remove = "Remove this project from Korvel";
const settings = "Open settings";
const accounts = "Connect your accounts";
const all = [home, data, notes, versions, internet, add, github, remove, settings, accounts];

test.each([
  { query: "  ", found: all },
  { query: "proj", found: [add, remove] },
  { query: " PROJ ", found: [add, remove] },
  { query: "ost", found: [settings, remove] },
  {
    query: "o",
    found: [github, settings, home, data, notes, versions, internet, accounts, remove, add],
  },
  { query: "go to", found: [home, data, notes, versions, internet] },
  { query: "zz", found: [] },
])("“$query” finds what it names, the nearest first", ({ query, found }) => {
  const commands = all.map((title) => ({ id: title, title, run: () => {} }));
  expect(filterCommands(commands, query).map(({ title }) => title)).toEqual(found);
});

// “ost” is nowhere whole in the second title, but its letters stand at 3, 10 and 18, which gives
// 1000 + 3. “abb” fails because “aab” has no second b after the one at 2.
test.each([
  { title: add, query: "proj", rank: 4 },
  { title: remove, query: "ost", rank: 1003 },
  { title: "aab", query: "abb", rank: null },
])("“$query” scores $rank in “$title”", ({ title, query, rank }) => {
  expect(score(title, query)).toBe(rank);
});
