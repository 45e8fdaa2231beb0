import type { z } from "zod";
import type { EventDefinition } from "../../../shared/contract/define";
import type { ShellWindow, ShellWindows } from "../../shell/shell";

/** Pushes an event to one window, unless it has gone. Resolves when the page is done with it. */
export async function pushTo<Payload extends z.ZodType>(
  window: ShellWindow,
  event: EventDefinition<Payload>,
  payload: z.input<Payload>,
): Promise<void> {
  if (!window.isDestroyed()) await window.push(event.name, payload);
}

export function pushToAll<Payload extends z.ZodType>(
  windows: Pick<ShellWindows, "all">,
  event: EventDefinition<Payload>,
  payload: z.input<Payload>,
): void {
  for (const window of windows.all()) pushTo(window, event, payload);
}
