import { quotedForPowerShell } from "../../../shared/shell-quoting";
import type { PythonCommand } from "./python-places";

/** As its namesake for other systems, with the Python that makes the environment. */
export function pythonSetupCommand(installer: string, { command, args }: PythonCommand): string {
  const python = [quotedForPowerShell(command), ...args].join(" ");
  const parts = ["python.exe", "pip.exe"].map(
    (program) => `(Test-Path -LiteralPath '.venv\\Scripts\\${program}')`,
  );
  return [
    `if (-not (${parts.join(" -and ")})) { ${run(`${python} -Im venv .venv`)} }`,
    run(`'.venv\\Scripts\\python.exe' ${quotedForPowerShell(installer)}`),
  ].join("; ");
}

/** As its namesake for other systems. */
export function pythonRunCommand(venv: string, command: string): string {
  return [
    `$env:VIRTUAL_ENV = ${quotedForPowerShell(venv)}`,
    "$env:Path = $env:VIRTUAL_ENV + '\\Scripts;' + $env:Path",
    "Remove-Item Env:PYTHONHOME -ErrorAction SilentlyContinue",
    "Set-Alias -Name python3 -Value ($env:VIRTUAL_ENV + '\\Scripts\\python.exe')",
    ...portForPowerShell(command),
  ].join("; ");
}

/** Ends the shell when the program fails, or cannot be started. */
function run(command: string): string {
  const stop =
    "if ($LASTEXITCODE -ne 0) { if ($null -eq $LASTEXITCODE) { exit 1 }; exit $LASTEXITCODE }";
  return `try { & ${command} } catch { Write-Host $_; exit 1 }; ${stop}`;
}

/** PowerShell reads neither "$PORT" nor "${PORT:-8000}" from the surroundings. */
function portForPowerShell(command: string): string[] {
  const given = /\$\{PORT(?::?[-=]([^{}]*))?\}/g;
  const fallback = [...command.matchAll(given)].map(([, value]) => value).find(Boolean);
  const port = fallback
    ? `if ($env:PORT) { $env:PORT } else { ${quotedForPowerShell(fallback)} }`
    : "$env:PORT";
  return [`$PORT = ${port}`, command.replace(given, "$$PORT")];
}
