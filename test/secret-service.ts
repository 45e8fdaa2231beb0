import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { onTestFinished } from "vitest";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const OWNER = ["org.freedesktop.DBus.GetNameOwner", "string:org.freedesktop.secrets"];

/**
 * A desktop's secret service on a bus of its own. Both end with the test. Only on a display can the
 * desktop ask for the owner's password.
 */
export async function startSecretService({ display }: { display?: string } = {}) {
  const home = temporaryFolder();
  const desktop = { PATH: process.env.PATH, HOME: home, XDG_RUNTIME_DIR: home, DISPLAY: display };
  const bus = start("dbus-daemon", ["--session", "--nofork", "--print-address"], desktop);
  const [address] = await once(bus.stdout, "data");
  const env = { DBUS_SESSION_BUS_ADDRESS: String(address).trim() };
  let service = await logIn("--unlock");

  async function logIn(...unlock: string[]) {
    const args = ["--foreground", "--components=secrets", ...unlock];
    const started = start("gnome-keyring-daemon", args, { ...desktop, ...env });
    started.stdin.end("password");
    const question = ["--session", "--dest=org.freedesktop.DBus", "--print-reply", "/", ...OWNER];
    await until(() => execFileSync("dbus-send", question, { env, stdio: "ignore" }));
    return started;
  }

  /** As on a computer that was started again: the password opens what the desktop keeps. */
  async function logInAgain({ withPassword }: { withPassword: boolean }): Promise<void> {
    service.kill();
    await once(service, "exit");
    service = await logIn(...(withPassword ? ["--unlock"] : []));
  }

  return { env, logInAgain };
}

function start(program: string, args: string[], env: NodeJS.ProcessEnv) {
  const started = spawn(program, args, { env, stdio: ["pipe", "pipe", "ignore"] });
  const ended = once(started, "exit");
  onTestFinished(async () => {
    started.kill();
    await ended;
  });
  return started;
}
