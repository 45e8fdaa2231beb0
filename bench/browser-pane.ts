/*
 * Compares how smoothly and how quickly the same page is shown in Korvel's pane and in a bare
 * browser window. A local server gives both the page, and each window gets a counter planted in it
 * under the global name shown. Then measure reads the frames of the animation, presses keys one at
 * a time and collects their delays. The bare window counts its own animation frames, while
 * Korvel's window counts the pictures handed to a canvas.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import { firstPage } from "../test/first-page";
import { korvelWithPort } from "../test/korvel-with-port";
import { median } from "./median";
import { startBareBrowser } from "./start-bare-browser";
import { whileRunning } from "./while-running";

const BOUNDS = { x: 0, y: 0, width: 1000, height: 700 };
const ANIMATION_MS = 3000;
const PRESSES = 40;

/** A wheel turns over a text until the first key. Each key turns the page white, or black again. */
const APP = `<!doctype html>
<style>
  body { background: black; color: gray; }
  body.white { background: white; }
  i { position: fixed; inset: 150px 300px; border-radius: 50%; }
  .moving i { background: conic-gradient(red, gold, teal, red); animation: 2s linear infinite turn; }
  @keyframes turn { to { rotate: 1turn; } }
</style>
<body class="moving">${"Every morning we bake an apple pie. ".repeat(150)}<i></i>
<script>
  addEventListener("keydown", () => {
    document.body.classList.remove("moving");
    document.body.classList.toggle("white");
  });
</script>`;

/** What a window has shown by now. */
type Shown = { frames: number; delays: number[] };

/** An app in the browser pane, and the same app in a window of its own. */
export async function browserPane() {
  const folder = mkdtempSync(join(realpathSync(tmpdir()), "korvel-bench-"));
  const env = { ...process.env, HOME: folder, XDG_CONFIG_HOME: folder };
  const server = createServer((_, response) => {
    response.setHeader("content-type", "text/html").end(APP);
  }).listen(0, "127.0.0.1");
  // With port 0 the system chooses a free one, so the address can be read only once the server
  // listens.
  await once(server, "listening");
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

  try {
    const bareProfile = join(folder, "bare");
    const bare = await whileRunning(
      startBareBrowser({ address, profile: bareProfile, env }),
      async () => {
        const page = await firstPage(bareProfile);
        await page.evaluate(watchWindow);
        return measure(page);
      },
    );
    const pane = await whileRunning(
      spawn(process.execPath, [korvelWithPort], { env }),
      async () => {
        const page = await firstPage(join(folder, "Korvel", "window"));
        await openInPane(page, address);
        return measure(page);
      },
    );
    return [
      {
        name: "a frame of an animated app in the browser pane",
        ms: ANIMATION_MS / pane.frames,
        bareMs: ANIMATION_MS / bare.frames,
        goal: "20 ms, which are 50 frames a second",
      },
      {
        name: "from a key to the changed picture in the browser pane",
        ms: median(pane.delays),
        bareMs: median(bare.delays),
        goal: "80 ms",
      },
    ];
  } finally {
    server.close();
    server.closeAllConnections();
    rmSync(folder, { recursive: true, force: true });
  }
}

async function measure(page: Page): Promise<Shown> {
  const shown = () => page.evaluate((): Shown => Reflect.get(globalThis, "shown"));

  await wait(1000);
  // evaluate hands back a copy, so this count stands still while the page goes on counting. With
  // 60 frames before and 210 after, 150 remain, which the caller turns into 3000 / 150 = 20 ms a
  // frame.
  const before = await shown();
  await wait(ANIMATION_MS);
  const { frames } = await shown();
  for (let press = 1; press <= PRESSES; press++) {
    await page.keyboard.press("a");
    // The next key waits until this one has its delay. watchPane keeps only the latest press time,
    // so a key pressed too early would spoil the delay still under way.
    await page.waitForFunction(
      (all) => Reflect.get(globalThis, "shown").delays.length === all,
      press,
    );
  }
  const { delays } = await shown();
  return { frames: frames - before.frames, delays };
}

async function openInPane(page: Page, address: string): Promise<void> {
  // Goes in before the tab opens, so the canvas method is already replaced when the pane's first
  // picture comes.
  await page.evaluate(watchPane);
  await page.evaluate(
    async ([app, bounds]) => {
      await korvel.invoke("pane:new-tab", { address: app });
      await korvel.invoke("pane:show", { bounds });
    },
    [address, BOUNDS] as const,
  );
  const { x, y, width, height } = BOUNDS;
  // The click in the middle, at 500, 350, puts the keys into the pane. The app listens to keys
  // alone, so its picture stays as it is.
  await page.mouse.click(x + width / 2, y + height / 2);
}

/** Runs in the window of the app itself. */
function watchWindow(): void {
  const shown: Shown = { frames: 0, delays: [] };
  Object.assign(globalThis, { shown });
  requestAnimationFrame(function count() {
    shown.frames++;
    requestAnimationFrame(count);
  });
  addEventListener("keydown", ({ timeStamp }) => {
    // The frame callback runs before the painting and the timeout after it, so the delay takes in
    // the painted frame. Event times and performance.now() count from the same origin.
    requestAnimationFrame(() => {
      setTimeout(() => shown.delays.push(performance.now() - timeStamp));
    });
  });
}

/** Runs in Korvel's window: looks at each picture on its way to the screen. */
function watchPane(): void {
  const shown: Shown = { frames: 0, delays: [] };
  Object.assign(globalThis, { shown });
  // Where no screen has a place for it, the pane isn't seen.
  document.body.dataset.pane = "true";
  // One pixel in the top left corner is enough to tell black from white: the wheel starts 150 px
  // down and 300 px in, so its turning never changes this spot.
  const corner = new OffscreenCanvas(1, 1).getContext("2d", { willReadFrequently: true });
  const { prototype } = ImageBitmapRenderingContext;
  const { transferFromImageBitmap } = prototype;
  let lastColor = "";
  let pressedAt = 0;

  addEventListener(
    "keydown",
    ({ timeStamp }) => {
      pressedAt = timeStamp;
    },
    { capture: true },
  );
  prototype.transferFromImageBitmap = function show(picture) {
    shown.frames++;
    // Has to come before the transfer below, which takes the picture's contents away.
    if (picture) corner?.drawImage(picture, 0, 0);
    const color = String(corner?.getImageData(0, 0, 1, 1).data);
    // As long as pressedAt is 0 no key has come, so a change of colour, as with the very first
    // picture, adds no delay.
    if (color !== lastColor && pressedAt > 0) {
      requestAnimationFrame(() => {
        setTimeout(() => shown.delays.push(performance.now() - pressedAt));
      });
    }
    lastColor = color;
    transferFromImageBitmap.call(this, picture);
  };
}
