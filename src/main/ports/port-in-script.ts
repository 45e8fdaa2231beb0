const NAMED_PORT = /(?:--port[= ]|(?<![-=\w])-p[= ]|(?<![-\w])PORT=)(\d{1,5})(?!\d)/;
const HIGHEST_PORT = 65_535;

/** The port that a script's last command names: the one that stays after the preparing ones. */
export function portInScript(script: string): number | null {
  const last = script.split(/&&|;/).at(-1) ?? "";
  const [, digits] = NAMED_PORT.exec(stripQuotedArguments(last)) ?? [];
  const port = Number(digits);
  return port >= 1 && port <= HIGHEST_PORT ? port : null;
}

function stripQuotedArguments(command: string): string {
  return command.replace(/'[^']*'|"[^"]*"/g, " ");
}
