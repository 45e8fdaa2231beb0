import { quoted } from "../../../shared/shell-quoting";

/**
 * Makes the environment unless it works, and runs the program that installs the packages. Isolated:
 * else a file of the app, such as "email.py", takes the place of what Python itself needs.
 */
export function pythonSetupCommand(installer: string): string {
  return throughSh([
    "if ! .venv/bin/python -Im pip --version >/dev/null 2>&1; then",
    // Where these lead to a Python that has gone, they would stay.
    "  rm -f .venv/bin/python*",
    "  python3 -Im venv .venv || exit",
    "fi",
    `exec .venv/bin/python ${quoted(installer)}`,
  ]);
}

/** Runs a command among the programs of an environment, whatever the owner's start-up files say. */
export function pythonRunCommand(venv: string, command: string): string {
  return throughSh([
    `export VIRTUAL_ENV=${quoted(venv)}`,
    'export PATH="$VIRTUAL_ENV/bin:$PATH"',
    "unset PYTHONHOME",
    command,
  ]);
}

/** Not every owner's shell reads such lines. */
function throughSh(lines: string[]): string {
  return `sh -c ${quoted(lines.join("\n"))}`;
}
