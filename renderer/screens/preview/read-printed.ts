import { sessionsAttachChannel } from "../../../shared/contract/terminals";
import { call } from "../../core";
import { lastLines } from "./last-lines";

/** A session that the core no longer holds printed nothing that could be told. */
export function readPrinted(sessionId: string): Promise<string[]> {
  return call(sessionsAttachChannel, { sessionId }).then(
    ({ text }) => lastLines(text),
    () => [],
  );
}
