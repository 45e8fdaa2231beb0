import type { PageFrame } from "../page-frames";
import type { Session } from "../pipe-client";
import type { ConsoleMessage } from "../shell";
import { printedText } from "./printed-text";

type Needs = {
  session: Session;
  /** The frame of a script's context. */
  frameOf: (context: number) => PageFrame | undefined;
  /** The frame that the session belongs to. */
  owner: () => PageFrame | undefined;
  tell: (message: ConsoleMessage) => void;
};

/** Hears what a page's scripts print, how they fail, and what the browser holds against them. */
export function listenToConsole({ session, frameOf, owner, tell }: Needs): void {
  /** Korvel's own scripts run beside the page's, in worlds of their own. */
  const ownWorlds = new Set<number>();

  function note(level: string, text: string, context?: number): void {
    if (context !== undefined && ownWorlds.has(context)) return;
    const frame = context === undefined ? undefined : frameOf(context);
    // A frame that has no page of its own is filled by the page around it.
    tell({ level, text, frameAddress: frame?.address || owner()?.address || "" });
  }

  session.on("Runtime.executionContextCreated", ({ context: { id, auxData } }) => {
    if (auxData?.isDefault === false) ownWorlds.add(id);
  });
  session.on("Runtime.executionContextsCleared", () => ownWorlds.clear());
  session.on("Runtime.consoleAPICalled", ({ type, args, executionContextId }) => {
    if (args.length > 0) note(type, printedText(args), executionContextId);
  });
  session.on("Runtime.exceptionThrown", ({ exceptionDetails }) => {
    const { text, exception, executionContextId } = exceptionDetails;
    const reason = exception ? ` ${printedText([exception])}` : "";
    note("error", text + reason, executionContextId);
  });
  session.on("Log.entryAdded", ({ entry: { source, level, text } }) => {
    // Requests are told with their addresses, and workers speak for themselves.
    if (source !== "network" && source !== "worker") note(level, text);
  });
  session.tell("Runtime.enable");
  session.tell("Log.enable");
}
