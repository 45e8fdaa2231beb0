import { writeSync } from "node:fs";
import { hasErrorCode } from "../error-code";

const RETRY_MS = 10;

type Needs = { fd: number; isOpen: () => boolean };

/** Types into a terminal without ever waiting for the program that reads there. */
export function createTerminalInput({ fd, isOpen }: Needs) {
  const waiting: Buffer[] = [];
  let retry: NodeJS.Timeout | undefined;

  function write(data: string): void {
    waiting.push(Buffer.from(data));
    if (retry === undefined) send();
  }

  function send(): void {
    retry = undefined;
    try {
      // The number of a closed terminal may be another file's by now.
      while (waiting[0] && isOpen()) {
        const rest = waiting[0].subarray(writeSync(fd, waiting[0]));
        if (rest.length > 0) waiting[0] = rest;
        else waiting.shift();
      }
    } catch (error) {
      if (hasErrorCode(error, ["EAGAIN"])) retry = setTimeout(send, RETRY_MS);
      else waiting.length = 0;
    }
  }

  return { write };
}
