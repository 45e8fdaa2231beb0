import {
  chmodSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { watchFolder } from "../fs/watch-folder";
import { createScaffolder } from "./scaffolder";

const { ensure } = createScaffolder({ command: "#!/bin/sh\n" });
const report = { added: [], updated: [], kept: [], skipped: [], refused: [], pointers: [] };

test("a project gets the command, ready to run, and the number of its port", async () => {
  const folder = temporaryFolder();
  const command = join(folder, ".korvel/bin/korvel");
  const projectFile = join(folder, ".korvel/project.json");
  expect(await ensure(folder, { port: 3100 })).toEqual(report);
  expect(readFileSync(projectFile, "utf8")).toBe('{\n  "version": 1,\n  "port": 3100\n}\n');

  writeFileSync(command, "an older command, longer than the new one");
  chmodSync(command, 0o644);
  expect(await ensure(folder, { port: null })).toEqual(report);
  expect(readFileSync(command, "utf8")).toBe("#!/bin/sh\n");
  expect(statSync(command).mode & 0o777).toBe(0o755);
  expect(readFileSync(projectFile, "utf8")).toContain("3100");
});

test("who watches the folder hears of no change where all is there already", async () => {
  const folder = temporaryFolder();
  await ensure(folder, { port: 3100 });
  const heard: string[] = [];
  const watcher = watchFolder(
    folder,
    () => {},
    (error) => expect.fail(String(error)),
    (path) => heard.push(path) > 0,
  );
  onTestFinished(watcher.close);

  await ensure(folder, { port: 3100 });
  mkdirSync(join(folder, "marker"));
  await vi.waitFor(() => expect(heard).toContain("marker"));
  expect(heard.filter((path) => !path.endsWith("/"))).toEqual(["marker"]);
});

test.each([
  { link: ".korvel", inside: [] },
  { link: ".korvel/bin", inside: ["project.json"] },
  { link: ".korvel/bin/korvel", inside: ["project.json"] },
])("nothing is written through a link at $link", async ({ link, inside }) => {
  const [folder, outside] = [temporaryFolder(), temporaryFolder()];
  mkdirSync(join(folder, link, ".."), { recursive: true });
  symlinkSync(outside, join(folder, link));

  expect(await ensure(folder, { port: 3100 })).toEqual({ ...report, refused: [link] });
  expect(readdirSync(outside)).toEqual([]);
  expect(readdirSync(join(folder, ".korvel"))).toEqual(expect.arrayContaining(inside));
});

test("a project folder that has gone is not made anew", async () => {
  const folder = join(temporaryFolder(), "gone");
  await expect(ensure(folder, { port: 3100 })).rejects.toThrow("is not a folder Korvel can write");
});
