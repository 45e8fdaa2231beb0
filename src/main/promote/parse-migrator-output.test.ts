/*
 * Feeds short logs to the parser and compares the names and outcomes it finds, in their order. The
 * logs mix both migration tools with lines of builds and of the app that must not count.
 */
import { expect, test } from "vitest";
import { parseMigratorOutput } from "./parse-migrator-output";

const UPGRADE = "INFO  [alembic.runtime.migration] Running upgrade abc1 -> def2, add prices";

// A Traceback before `Booting worker` makes def2 an error; a ValueError after it belongs to the
// running app.
test.each([
  {
    log: 'migration "001_bread" was executed successfully\r\nfailed to execute migration "002_cake"',
    ran: ["001_bread Success", "002_cake Error"],
  },
  { log: "Success: 003_tea  \nErro: 004_milk", ran: ["003_tea Success", "004_milk Error"] },
  { log: "Installing bread\nBuild succeeded in 3 s", ran: [] },
  { log: 'Error: connect ECONNREFUSED 127.0.0.1:5432\nrole "ana" failed', ran: [] },
  { log: `${UPGRADE}\nTraceback (most recent call last):\nBooting worker`, ran: ["def2 Error"] },
  { log: `${UPGRADE}\nBooting worker\nValueError: no bread`, ran: ["def2 Success"] },
  { log: `${UPGRADE}\n${UPGRADE.replace("def2", "fed3")}`, ran: ["def2 Success", "fed3 Success"] },
])("$ran out of a log", ({ log, ran }) => {
  const migrations = ["001_bread", "002_cake", "003_tea", "004_milk"];
  // The stack is "node" throughout, so an upgrade line alone switches to Alembic's reading, where
  // names needn't be in `migrations`.
  const found = parseMigratorOutput(log, { stack: "node", migrations });
  expect(found.map(({ name, status }) => `${name} ${status}`)).toEqual(ran);
});
