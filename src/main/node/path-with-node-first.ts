import { quoted, quotedForPowerShell } from "../../../shared/shell-quoting";
import { isPowerShell } from "../system/owner-shell";

/** The line puts it there itself, because a login shell builds its path anew. */
export function pathWithNodeFirst(binDir: string, command: string, shell: string): string {
  return isPowerShell(shell)
    ? `$env:Path = ${quotedForPowerShell(binDir)} + ';' + $env:Path; ${command}`
    : `export PATH=${quoted(binDir)}:"$PATH"; ${command}`;
}
