/**
 * Types the native calls that start a program in a pseudo-terminal and resize it, for code that
 * loads the binary itself.
 */
declare module "@lydell/node-pty/requireBinary.js" {
  type Binary = {
    fork(
      file: string,
      args: string[],
      env: string[],
      cwd: string,
      cols: number,
      rows: number,
      uid: number,
      gid: number,
      isUtf8: boolean,
      helperPath: string,
      onExit: (code: number, signal: number) => void,
    ): { fd: number; pid: number };
    /**
     * Goes by the descriptor that fork returned, not by the pid.
     */
    resize(fd: number, cols: number, rows: number): void;
  };
  export function requireBinary(name: "pty.node"): Binary;
}
