import { setTimeout as pause } from "node:timers/promises";
import type { Session } from "../pipe-client";

/** A page that says nothing for so long may be busy with a script that never rests. */
const MOST_SILENCE_MS = 1000;

/** Also ends a script that never rests, or that waits for an answer to a question. */
export function endScript(session: Session): void {
  session.tell("Runtime.terminateExecution");
  decline(session);
}

/**
 * The browser cannot leave a page while a script runs in it, nor end the script any more then. False
 * when the page goes on asking questions, which nothing ends.
 */
export async function endRestlessScript(session: Session): Promise<boolean> {
  let isAsking = false;
  const stopDeclining = session.on("Page.javascriptDialogOpening", () => {
    isAsking = true;
    decline(session);
  });
  decline(session);
  let isAwake = await answersSoon(session.ask("Runtime.evaluate", { expression: "0" }));
  if (!isAwake) {
    isAsking = false;
    isAwake = await answersSoon(session.ask("Runtime.terminateExecution"));
  }
  stopDeclining();
  return isAwake || !isAsking;
}

function decline(session: Session): void {
  session.tell("Page.handleJavaScriptDialog", { accept: false });
}

/** Whatever it answers, and whether it does. */
export function answersSoon(answer: Promise<unknown>): Promise<boolean> {
  const hasAnswered = () => true;
  return Promise.race([
    answer.then(hasAnswered, hasAnswered),
    pause(MOST_SILENCE_MS, false, { ref: false }),
  ]);
}
