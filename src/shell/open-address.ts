import { spawn } from "node:child_process";
import { once } from "node:events";
import { setTimeout as pause } from "node:timers/promises";

/** Who only hands the address over has ended by then; who goes on is the browser itself. */
const MOST_HANDING_OVER_MS = 2000;

export type Command = [program: string, ...args: string[]];

type Needs = {
  platform: NodeJS.Platform;
  environment: NodeJS.ProcessEnv;
  /** For a desktop that cannot open the owner's own browser. */
  otherBrowser: () => Command;
};

/** Opens a web address in the owner's own browser, which lives on without Korvel. */
export function createOpenAddress({ platform, environment, otherBrowser }: Needs) {
  return async function openAddress(address: string): Promise<void> {
    const { protocol, href } = new URL(address);
    if (!/^https?:$/.test(protocol)) throw new Error(`${protocol} does not lead to a web page.`);
    await handOver(openerOn(platform), href, environment).catch(() =>
      handOver(otherBrowser(), href, environment),
    );
  };
}

export async function handOver(
  [program, ...args]: Command,
  address: string,
  environment: NodeJS.ProcessEnv,
): Promise<void> {
  const child = spawn(program, [...args, address], {
    env: environment,
    stdio: "ignore",
    detached: true,
  });
  child.unref();
  const [code] = await Promise.race([
    once(child, "exit"),
    pause(MOST_HANDING_OVER_MS, [0], { ref: false }),
  ]);
  if (code !== 0) throw new Error(`${program} could not open the address.`);
}

function openerOn(platform: NodeJS.Platform): Command {
  if (platform === "darwin") return ["open"];
  // Unlike "start", it reads no command line.
  if (platform === "win32") return ["rundll32.exe", "url.dll,FileProtocolHandler"];
  return ["xdg-open"];
}
