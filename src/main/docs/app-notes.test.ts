/*
 * Runs `readProjectAppNotes` on real files in temporary folders and against a real listening
 * server. `project` prepares a folder and hands out ways to write and read its notes, and `kept`
 * builds on it to show what one field comes back as. The cases go from the file as a whole to
 * single values, then to which hosts each address field takes, and last to whether the noted port
 * answers.
 */
import { once } from "node:events";
import { mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createWhoseListener } from "../ports/whose-listener";
import { readProjectAppNotes } from "./app-notes";

const nothing = { notes: null, unreadable: false, localAddressAnswers: false };
const unreadable = { ...nothing, unreadable: true };

/** Servers of these tests run in this folder. */
function project(worksIn = process.cwd()) {
  const folder = temporaryFolder();
  const file = join(folder, ".korvel", "app-notes.json");
  mkdirSync(join(folder, ".korvel"));
  // With no shell pids to go by, the folder is what ties a listening process to the project; with
  // another folder the same server counts as somebody else's.
  const whoseAt = createWhoseListener(() => ({ folder: worksIn, shellPids: [] }));
  const read = () => readProjectAppNotes(folder, whoseAt);
  const readText = (text: string) => {
    writeFileSync(file, text);
    return read();
  };
  return { file, read, readText };
}

/** What is left of one field of the file. */
async function kept(field: string, value: unknown) {
  const { notes } = await project().readText(JSON.stringify({ version: 1, [field]: value }));
  // A dropped field gives undefined, but notes refused whole give null, so `toBeUndefined` also
  // proves that the rest of the file was accepted.
  return notes && Object.entries(notes).find(([name]) => name === field)?.[1];
}

test("the file is read whole or not at all, and never through a link", async () => {
  const { file, read, readText } = project();
  expect(await read()).toEqual(nothing);
  // The JSON takes 13 bytes, so the spaces bring the file to 65,535, the most that is read. The
  // first text in `wrong` is one byte longer.
  const longest = `{"version":1}${" ".repeat(65_535 - 13)}`;
  expect(await readText(longest)).toEqual({ ...nothing, notes: { version: 1 } });
  const wrong = [`${longest} `, '\uFEFF{"version":1}', '{"version":"1"}', '{"version":2}', "[]"];
  for (const text of [...wrong, "null", ""]) expect(await readText(text)).toEqual(unreadable);

  rmSync(file);
  // This device never runs out of zeros, so a reader that followed the link would find no end to
  // the file.
  symlinkSync("/dev/zero", file);
  expect(await read()).toEqual(unreadable);
});

test("a bad value costs only itself", async () => {
  // Two of these four rows survive: the first is trimmed, and the last loses a letter and its
  // `holds`. That leaves room for 48 of the 55 in `many` before the limit of 50.
  const rows = [{ name: " bread " }, { holds: "?" }, null, { name: "x".repeat(121), holds: 3 }];
  const many = Array.from({ length: 55 }, (_, at) => ({ name: `${at}` }));
  const { readText } = project();
  const text = JSON.stringify({
    version: 1,
    purpose: ` ${"p".repeat(250)}`,
    published: "https://Shop.example/a b",
    localAddress: 3100,
    tables: [...rows, ...many],
    updatedAt: "yesterday",
    colour: "red",
  });
  expect((await readText(text)).notes).toEqual({
    version: 1,
    purpose: "p".repeat(200),
    published: "https://Shop.example/a b",
    tables: [{ name: "bread" }, { name: "x".repeat(120) }, ...many.slice(0, 48)],
    updatedAt: "yesterday",
  });
  expect(await kept("purpose", " \n")).toBeUndefined();
  expect(await kept("tables", { name: "bread" })).toBeUndefined();
});

test.each([
  { host: "localhost", is: "here" },
  { host: "LOCALHOST.", is: "here" },
  { host: "127.1", is: "here" },
  { host: "2130706433", is: "here" },
  { host: "[::1]", is: "here" },
  { host: "[::ffff:127.0.0.1]", is: "here" },
  { host: "localhost.shop.example", is: "elsewhere" },
  { host: "192.168.1.5", is: "elsewhere" },
  { host: "0.0.0.0", is: "nowhere" },
  { host: "0", is: "nowhere" },
  { host: "[::]", is: "nowhere" },
])("$host is $is", async ({ host, is }) => {
  const address = `http://${host}:1/`;
  expect(await kept("localAddress", address)).toBe(is === "here" ? address : undefined);
  expect(await kept("published", address)).toBe(is === "elsewhere" ? address : undefined);
  expect(await kept("published", `ftp://${host}/`)).toBeUndefined();
});

test("of the noted address only the port is tried, and nothing is asked there", async () => {
  let heard = "";
  const server = createServer((socket) => {
    socket.on("data", (piece) => {
      heard += piece;
    });
  }).listen(0, "127.0.0.1");
  onTestFinished(() => void server.close());
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  const answers = async (localAddress: string, worksIn?: string) => {
    const text = JSON.stringify({ version: 1, localAddress });
    return (await project(worksIn).readText(text)).localAddressAnswers;
  };
  for (const host of ["localhost", "127.1", "2130706433", "[::ffff:127.0.0.1]"]) {
    expect(await answers(`http://${host}:${port}/delete?all=yes`), host).toBe(true);
  }
  // There it is another program.
  expect(await answers(`http://localhost:${port}`, temporaryFolder())).toBe(false);
  // The wait is set up before closing, so the event can't be missed. It comes only after the
  // connections have ended, when anything sent would already be in `heard`.
  const closed = once(server, "close");
  server.close();
  await closed;
  expect(heard).toBe("");
  expect(await answers(`http://localhost:${port}`)).toBe(false);
});
