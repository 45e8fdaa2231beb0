import { withoutSecrets } from "../../../shared/redaction";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";
import type { OwnersEnvironment } from "../node/owners-environment";
import { runProgram, startProgram } from "../system/run-program";

const RAILWAY_CLI_TIMEOUT_MS = 120_000;
/**
 * What programs need of their surroundings to run, find their own files and reach the internet. The tool
 * runs code of the project, which the owner's other keys are none of the business of.
 */
const NEEDED =
  /^(?:path|home|user|logname|shell|lang|lc_\w+|tz|te?mp|tmpdir|xdg_\w+|\w+_(?:dir|home)|(?:https?|all|no)_proxy|ssl_cert_\w+|node_extra_ca_certs|system(?:root|drive)|windir|comspec|pathext|(?:local)?appdata|userprofile|homedrive|homepath|program(?:data|files|w6432).*)$/i;

export type ToolOutcome =
  | { state: "ok"; stdout: string }
  | { state: "cli-missing" }
  /** It was not found, but the owner's own path could not be read either. */
  | { state: "cli-unknown" }
  | { state: "failed"; detail: string };

/** Why the tool did not do it: in its own words, or in the word for a tool that is not there. */
export function detailOf(outcome: Exclude<ToolOutcome, { state: "ok" }>): string {
  return outcome.state === "failed" ? outcome.detail : outcome.state;
}

/** What the tool printed; a failure is thrown. */
export function printedBy(outcome: ToolOutcome): string {
  if (outcome.state === "ok") return outcome.stdout;
  throw new Error(detailOf(outcome));
}

/** The ids of Railway's own; setup names an environment where it has no id yet. */
type Link = { projectId: string; environment: string };
type Service = { projectId: string; environmentId: string; serviceId: string };

type Needs = {
  ownersEnvironment: OwnersEnvironment;
  getToken: () => Promise<string>;
};
export type RailwayCli = ReturnType<typeof createRailwayCli>;

/** Railway's command-line tool, in a folder, with one project's key and with these commands alone. */
export function createRailwayCli({ ownersEnvironment, getToken }: Needs) {
  async function commandWith(cwd: string, args: string[]) {
    const token = await getToken();
    const { env: owners, trusted } = await ownersEnvironment();
    const env = {
      ...Object.fromEntries(Object.entries(owners).filter(([name]) => NEEDED.test(name))),
      RAILWAY_API_TOKEN: token,
      // The tool's own package asks by this name who has started it.
      _: "railway",
    };
    const ifMissing = trusted ? ("cli-missing" as const) : ("cli-unknown" as const);
    return { program: { name: "railway", args, cwd, env }, token, ifMissing };
  }

  async function run(cwd: string, ...args: string[]): Promise<ToolOutcome> {
    let command: Awaited<ReturnType<typeof commandWith>>;
    try {
      command = await commandWith(cwd, args);
    } catch (cause) {
      return { state: "failed", detail: hintOf(cause) ?? messageOf(cause) };
    }

    const { program, token, ifMissing } = command;
    const outcome = await runProgram({ ...program, timeoutMs: RAILWAY_CLI_TIMEOUT_MS });
    if (outcome.state === "missing") return { state: ifMissing };
    if (outcome.state === "ok") return outcome;
    const unsaid =
      outcome.state === "late"
        ? `Railway’s command-line tool took longer than ${RAILWAY_CLI_TIMEOUT_MS / 1000} seconds, and Korvel ended it.`
        : "Railway’s command-line tool did not say why.";
    return { state: "failed", detail: withoutSecrets(outcome.said, [token]) || unsaid };
  }

  return {
    whoami: (cwd: string) => run(cwd, "whoami", "--json"),
    configPlan: (cwd: string) => run(cwd, "config", "plan"),
    /** Never told to destroy anything. */
    configApply: (cwd: string) => run(cwd, "config", "apply", "--yes"),
    environmentNew: (cwd: string, name: string) => run(cwd, "environment", "new", name, "--json"),
    /** What the folder is linked to is what `configPlan`, `configApply` and `environmentNew` mean. */
    link: (cwd: string, { projectId, environment }: Link) =>
      run(cwd, "link", "--project", projectId, "--environment", environment, "--json"),
    up: (cwd: string, service: Service) =>
      run(cwd, "up", "--detach", "--json", ...argumentsFor(service)),
    /** Gives the address that the service has, or else its first one. */
    domain: (cwd: string, service: Service) =>
      run(cwd, "domain", ...argumentsFor(service), "--json"),
    /** Makes a way to a database that lasts until the tool is ended. */
    async connect(
      cwd: string,
      { service, environmentId }: { service: string; environmentId: string },
    ) {
      const connectArgs = ["connect", service, "--tunnel-only", "--environment", environmentId];
      const { program, ifMissing } = await commandWith(cwd, connectArgs);
      return { ...startProgram(program), cwd, ifMissing };
    },
  };
}

function argumentsFor({ projectId, environmentId, serviceId }: Service): string[] {
  return ["--project", projectId, "--environment", environmentId, "--service", serviceId];
}
