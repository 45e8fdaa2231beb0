import { expect, test } from "vitest";
import { summariseConnectionString } from "./connection-string";

test.each([
  ["postgres://me:secret@localhost:5432/app", "postgres", "localhost", 5432, "app"],
  ["postgresql://localhost/app/x", "postgres", "localhost", null, null],
  ["mysql+pymysql://db.test/my%20shop?ssl=true", "mysql", "db.test", null, "my shop"],
  ["sqlite:///data/app.db", "sqlite", null, null, "data/app.db"],
  ["file:./dev.db", "sqlite", null, null, "dev.db"],
  ["mongodb+srv://me:secret@cluster.test/", "other", "cluster.test", null, null],
])("%s is summed up without its password", (value, kind, host, port, database) => {
  const place = { kind, host, port, database };
  expect(summariseConnectionString(value, ".env", ["a.db"])).toEqual({
    state: "connection-string",
    ...place,
    source: ".env",
    files: ["a.db"],
  });
});

test.each([
  "localhost",
  "postgres://localhost/%zz",
  // A password that holds a sign with a meaning in addresses.
  "postgres://me:12/34@localhost/app",
  "postgres://me:12?34@localhost/app",
  "postgres://me:12#34@localhost/app",
  // The password stands a second time where it would be shown.
  "postgres://me:secret@localhost/secret-app",
  "postgres://me:my%20secret@localhost/my%20secret%20app",
  "sqlite://me:secret@secret.test/",
  "sqlserver://localhost;user=me;password=secret",
  "jdbc:sqlserver://localhost;password=secret",
])("%s is not taken apart", (value) => {
  expect(summariseConnectionString(value, ".env.local", [])).toEqual({
    state: "connection-string-unreadable",
    source: ".env.local",
    files: [],
  });
});
