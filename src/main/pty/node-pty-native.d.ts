/*
 * Adds the native calls to the types of node-pty. The import makes the declaration below extend
 * the package's own types instead of standing in for them.
 */
import "@lydell/node-pty";

type Native = {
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
  resize(fd: number, cols: number, rows: number, width: number, height: number): void;
};

declare module "@lydell/node-pty" {
  /** Null on Windows. */
  export const native: Native | null;
}
