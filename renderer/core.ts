import type { z } from "zod";
import type { ChannelDefinition, EventDefinition } from "../shared/contract/define";

/** Until the promise that a listener may give back resolves, the core holds back a flood of events. */
type Listener<Payload> = (payload: Payload) => unknown;

type Bridge = {
  invoke(channel: string, input?: unknown): Promise<unknown>;
  on(event: string, listener: Listener<unknown>): () => void;
  zoomFactor(): number;
};

declare global {
  /** Put into the page by the shell, before the page's own code runs. */
  var korvel: Bridge;
}

function bridge(): Bridge {
  return globalThis.korvel;
}

/** Asks the core. It checks what goes in and what comes out, so the answer is of the channel's type. */
export async function call<Input extends z.ZodType, Output extends z.ZodType>(
  definition: ChannelDefinition<Input, Output>,
  input: z.input<Input>,
): Promise<z.output<Output>> {
  try {
    return (await bridge().invoke(definition.name, input)) as z.output<Output>;
  } catch (error) {
    throw unwrapIpcError(error);
  }
}

export function subscribe<Payload extends z.ZodType>(
  definition: EventDefinition<Payload>,
  listener: Listener<z.output<Payload>>,
): () => void {
  return bridge().on(definition.name, (payload) => {
    const parsed = definition.payload.safeParse(payload);
    if (parsed.success) return listener(parsed.data);
    console.error(`Invalid payload for event ${definition.name}: ${parsed.error.message}`);
  });
}

/** Not a number where no bridge is, as in a page opened by hand. */
export function zoomFactor(): number {
  try {
    return bridge().zoomFactor();
  } catch {
    return Number.NaN;
  }
}

/** The core's own sentence, without the words that the transport puts before it. */
export function unwrapIpcError(error: unknown): Error {
  const message = error instanceof Error ? error.message : String(error);
  return new Error(message.replace(/^Error invoking remote method '[^']*':\s*(?:Error:\s*)?/, ""), {
    cause: error,
  });
}
