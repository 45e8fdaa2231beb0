/*
 * Times how long Korvel takes to fetch and unpack its Node.js from a local site, and how promptly
 * it answers its window meanwhile. An archive is packed and served once; each of seven rounds then
 * runs the setup through the window, and after it the same download by curl and tar. At the end
 * the window is timed once more with no setup under way, which gives the figure that the slowest
 * answers are held against.
 */
import { execFile, spawn } from "node:child_process";
import { mkdirSync, mkdtempSync, readFileSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { packNode, serveNodeSite } from "../test/node-site";
import { median } from "./median";
import { whileRunning } from "./while-running";

const ROUNDS = 7;
const FILES = 5000;
const FILE_BYTES = 6000;
const PROGRAM_BYTES = 60 * 1024 * 1024;

/** Korvel's own Node.js from a site on this computer, and the same archive by curl and tar. */
export async function nodeSetup() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const site = await serveNodeSite(packRealSize(join(folder, "packed")));
  const env = {
    ...process.env,
    HOME: folder,
    XDG_CONFIG_HOME: folder,
    KORVEL_TEST_INTERNET: site.address,
  };
  const rounds: { ms: number; slowestMs: number; bareMs: number }[] = [];
  try {
    const idleMs = await whileRunning(
      spawn(process.execPath, [korvelWithPort], { env }),
      async () => {
        const page = await firstPage(join(folder, "Korvel", "window"));
        for (let round = 0; round < ROUNDS; round++) {
          // Takes away what the round before has installed, so that each round starts without it.
          rmSync(join(folder, "Korvel", "node"), { recursive: true, force: true });
          const setUp = await page.evaluate(timeOfAnswers, "node:install");
          rounds.push({ ...setUp, bareMs: await timeOfBare(site.address, join(folder, "bare")) });
        }
        return (await page.evaluate(timeOfAnswers, null)).slowestMs;
      },
    );
    return [
      {
        name: "30 MB of Node.js fetched and unpacked",
        ms: median(rounds.map(({ ms }) => ms)),
        bareMs: median(rounds.map(({ bareMs }) => bareMs)),
        goal: "at most 1.5 times",
      },
      {
        name: "slowest answer to the window meanwhile",
        ms: median(rounds.map(({ slowestMs }) => slowestMs)),
        bareMs: idleMs,
        goal: "under 100 ms",
      },
    ];
  } finally {
    site.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Runs in the window: asks the core something at every frame until the long one is answered. */
async function timeOfAnswers(long: string | null): Promise<{ ms: number; slowestMs: number }> {
  // evaluate sends only the text of this function to the window, so no constant or import of this
  // module can be used in here.
  const start = performance.now();
  const idle = new Promise((resolve) => setTimeout(resolve, 2000));
  let isDone = false;
  // With null there is no long question, and the timer of 2000 ms ends the loop instead.
  const done = (long === null ? idle : korvel.invoke(long, { projectId: "" })).then((outcome) => {
    isDone = true;
    return outcome;
  });
  let slowestMs = 0;
  // Asks one thing at a time, the next only after an answer and a new frame. Answers after 4, 90
  // and 7 ms leave slowestMs at 90.
  while (!isDone) {
    const askedAt = performance.now();
    await korvel.invoke("language:get", {});
    slowestMs = Math.max(slowestMs, performance.now() - askedAt);
    await new Promise(requestAnimationFrame);
  }
  const outcome = JSON.stringify(await done);
  // long is checked first, because the idle run resolves to undefined, which JSON.stringify
  // doesn't turn into a string.
  if (long && !outcome.includes("ours-ready")) throw new Error(`The setup ended with ${outcome}`);
  return { ms: performance.now() - start, slowestMs };
}

async function timeOfBare(site: string, folder: string): Promise<number> {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder);
  const start = performance.now();
  await promisify(execFile)("curl", ["-so", "node.tar.gz", `${site}/node.tar.gz`], { cwd: folder });
  await promisify(execFile)("tar", ["xzf", "node.tar.gz"], { cwd: folder });
  return performance.now() - start;
}

/** A large program, and thousands of small files of source text. */
function packRealSize(folder: string): Buffer {
  const modules = join(folder, "node-v24.20.0-linux-x64", "lib", "modules");
  const source = readFileSync(korvelWithPort);
  for (let file = 0; file < FILES; file++) {
    // 5000 files over 250 folders make 20 in each.
    const place = join(modules, String(file % 250));
    // Each file is another cut from real source text, 997 bytes further on: file 3 starts at 2991.
    // The remainder brings later files back to the front, so that a cut never runs past the end;
    // for this the source has to be longer than FILE_BYTES.
    const at = (file * 997) % (source.length - FILE_BYTES);
    mkdirSync(place, { recursive: true });
    writeFileSync(join(place, `${file}.js`), source.subarray(at, at + FILE_BYTES));
  }
  // Real machine code from the program that runs this, up to 60 MB of it. If the program is
  // smaller, subarray gives it whole.
  writeFileSync(
    join(modules, "program"),
    readFileSync(process.execPath).subarray(0, PROGRAM_BYTES),
  );
  return packNode(folder);
}
