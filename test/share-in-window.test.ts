import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { PRINTED, standInCloudflared } from "./cloudflared";
import { startKorvel } from "./korvel";
import { isAlive } from "./processes";
import { startServerIn } from "./server-process";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

test.each(["SIGTERM", "SIGKILL"] as const)(
  "the temporary link of a running app ends with Korvel, also by %s",
  async (signal) => {
    const home = temporaryFolder();
    const userData = join(home, ".config", "Korvel");
    const localPath = join(home, "bakery");
    mkdirSync(localPath);
    mkdirSync(userData, { recursive: true });
    const { port } = await startServerIn(localPath);
    const bakery = { id: "1", name: "Bakery", localPath, port };
    writeFileSync(join(userData, "projects.json"), JSON.stringify([bakery]));
    // It ignores SIGTERM, so a polite request is not enough to end it. After SIGKILL, Korvel
    // itself has no chance to clean up.
    const { runs, putInto } = await standInCloudflared({ ignoresSigterm: true });
    putInto(join(userData, "share"));

    const korvel = startKorvel({ home });
    const page = await korvel.window();
    await page.getByRole("tab", { name: "On the internet" }).click();
    await page.getByRole("button", { name: "Make a temporary link" }).click();
    await until(() => expect(runs).toHaveLength(1));
    // The window shows the link only after the program has printed its address and that it is
    // connected.
    runs[0]?.say(PRINTED.address + PRINTED.joinedUp);
    await page.getByText("https://warm-crust-early-oven.trycloudflare.com").waitFor();
    await page.getByText("Sharing", { exact: true }).waitFor();

    korvel.process.kill(signal);
    await korvel.ended;
    // The program may outlive Korvel by a moment, so this is tried repeatedly.
    await until(() => expect(isAlive(runs[0]?.pid ?? 0)).toBe(false));
  },
);
