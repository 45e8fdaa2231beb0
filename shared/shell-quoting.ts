/** One word of a command line. Backslashes stand outside the marks, since fish reads them inside. */
export function quoted(text: string): string {
  return `'${text.replace(/['\\]/g, "'\\$&'")}'`;
}

/** PowerShell also ends a text at each of the typographic single marks. */
export function quotedForPowerShell(text: string): string {
  return `'${text.replace(/['\u2018-\u201b]/g, "$&$&")}'`;
}

/** For requests on Windows, where a straight double mark inside an argument gets lost. */
export function typographicDoubleQuotes(text: string): string {
  return text.replace(/(^|[ ([{])"/g, "$1\u201c").replaceAll('"', "\u201d");
}
