import { spawn } from "node:child_process";
import { mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { DatabaseSync } from "@photostructure/sqlite";
import type { Page } from "playwright-core";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { startBareBrowser } from "./start-bare-browser";
import { whileRunning } from "./while-running";
import { writeProject } from "./write-project";

const ROWS = 10_000;
const COLUMNS = Array.from({ length: 60 }, (_, at) => `column${at}`);
const ROW_HEIGHT = 34;
const BARE_PAGE = `<!doctype html><body style="margin: 0; height: 100vh; overflow: auto">
${`<div style="height: ${ROW_HEIGHT}px"></div>`.repeat(ROWS)}`;

/** As fast as a hand turns the wheel. */
const STEP = 3 * ROW_HEIGHT;
const FRAMES = 300;

/** A table in Your data, and as many empty rows in a window of their own. */
export async function scrolling() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };
  const file = join(folder, "bare.html");
  writeFileSync(file, BARE_PAGE);
  writeTable(join(writeProject(folder), "app.db"));
  try {
    const profile = join(folder, "bare");
    const bare = await whileRunning(
      startBareBrowser({ address: pathToFileURL(file).href, profile, env }),
      async () => framesOf(await firstPage(profile), "body"),
    );
    const korvel = await whileRunning(
      spawn(process.execPath, [korvelWithPort], { env }),
      async () => {
        const page = await firstPage(join(folder, "Korvel", "window"));
        await page.getByRole("tab", { name: "Your data" }).click();
        await page.getByRole("button", { name: "long", exact: true }).click();
        await page.getByRole("grid").waitFor();
        await page.evaluate(readToTheEnd, { height: ROWS * ROW_HEIGHT, grid: GRID });
        return framesOf(page, GRID);
      },
    );
    const name = `while ${ROWS.toLocaleString("en")} rows of ${COLUMNS.length} columns scroll`;
    return [
      { name: `a frame ${name}`, ms: korvel.usual, bareMs: bare.usual, goal: "as the bare page" },
      { name: `a slow frame ${name}`, ms: korvel.slow, bareMs: bare.slow, goal: "under 34 ms" },
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const GRID = ":has(> [role=grid])";

/** How long the frames take while a box scrolls: half of them at most, and 19 out of 20. */
async function framesOf(page: Page, box: string): Promise<{ usual: number; slow: number }> {
  const times = await page.evaluate(scroll, { box, step: STEP, frames: FRAMES });
  const sorted = times.toSorted((one, other) => one - other);
  return { usual: sorted[FRAMES / 2] ?? 0, slow: sorted[FRAMES * 0.95] ?? 0 };
}

/** Runs in the page. */
function scroll({ box, step, frames }: { box: string; step: number; frames: number }) {
  const scroller = document.querySelector(box);
  scroller?.scrollTo(0, 0);
  return new Promise<number[]>((done) => {
    const times: number[] = [];
    let last = 0;
    requestAnimationFrame(function next(now) {
      if (last > 0) times.push(now - last);
      last = now;
      scroller?.scrollBy(0, step);
      if (times.length < frames) requestAnimationFrame(next);
      else done(times);
    });
  });
}

/** Runs in the page: the table is read as somebody scrolls down to its end. */
async function readToTheEnd({ height, grid }: { height: number; grid: string }) {
  const scroller = document.querySelector(grid);
  while (scroller && scroller.scrollHeight < height) {
    scroller.scrollTo(0, scroller.scrollHeight);
    await new Promise(requestAnimationFrame);
  }
}

function writeTable(file: string): void {
  const database = new DatabaseSync(file);
  database.exec(`create table long (id integer primary key, ${COLUMNS.join()}); begin`);
  const insert = database.prepare(
    `insert into long (${COLUMNS.join()}) values (${COLUMNS.map(() => "?").join()})`,
  );
  for (let row = 0; row < ROWS; row++) insert.run(...COLUMNS.map((column) => `${column} ${row}`));
  database.exec("commit");
  database.close();
}
