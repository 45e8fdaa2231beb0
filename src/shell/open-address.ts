import { spawn } from "node:child_process";
import { once } from "node:events";
import { setTimeout as pause } from "node:timers/promises";

/** Who only hands the address over has ended by then; who goes on is the browser itself. */
const MOST_HANDING_OVER_MS = 2000;

type Needs = { platform: NodeJS.Platform; environment: NodeJS.ProcessEnv };

/** Opens a web address in the owner's own browser, which lives on without Korvel. */
export function createOpenAddress({ platform, environment }: Needs) {
  return async function openAddress(address: string): Promise<void> {
    const { protocol, href } = new URL(address);
    if (!/^https?:$/.test(protocol)) throw new Error(`${protocol} does not lead to a web page.`);

    const [program, ...args] = openerFor(platform);
    const opener = spawn(program, [...args, href], {
      env: environment,
      stdio: "ignore",
      detached: true,
    });
    opener.unref();
    const [code] = await Promise.race([
      once(opener, "exit"),
      pause(MOST_HANDING_OVER_MS, [0], { ref: false }),
    ]);
    if (code !== 0) throw new Error(`${program} could not open the browser.`);
  };
}

export function openerFor(platform: NodeJS.Platform): [program: string, ...args: string[]] {
  if (platform === "darwin") return ["open"];
  // No command line is read here, as it is behind "start".
  if (platform === "win32") return ["rundll32.exe", "url.dll,FileProtocolHandler"];
  return ["xdg-open"];
}
