import type { z } from "zod";
import type { ChannelDefinition } from "../../../shared/contract/define";
import { t } from "../../../shared/texts/lookup";
import { whyNotWritten } from "../fs/why-not-written";
import { hintOf } from "../hint-error";
import { logFailure } from "../log-failure";

type Handler = (input: unknown) => Promise<unknown>;
type Channel = ChannelDefinition<z.ZodType, z.ZodType>;

export type Registry = ReturnType<typeof createRegistry>;

export function createRegistry() {
  const channels = new Map<string, { definition: Channel; handler: Handler }>();

  function register<Input extends z.ZodType, Output extends z.ZodType>(
    definition: ChannelDefinition<Input, Output>,
    handler: (input: z.output<Input>) => Promise<z.input<Output>>,
  ): void {
    const { name } = definition;
    if (channels.has(name)) throw new Error(`Channel already registered: ${name}`);
    channels.set(name, { definition, handler: handler as Handler });
  }

  async function dispatch(name: string, input: unknown): Promise<unknown> {
    const channel = channels.get(name);
    if (!channel) throw new Error(`Unknown channel: ${name}`);
    const { definition, handler } = channel;

    const asked = definition.input.safeParse(input);
    if (!asked.success) throw new Error(`Invalid input for ${name}: ${reasonOf(asked.error)}`);

    const answer = definition.output.safeParse(await handler(asked.data).catch(passOn(name)));
    if (!answer.success) throw new Error(`Invalid output from ${name}: ${reasonOf(answer.error)}`);
    return answer.data;
  }

  return { register, dispatch, channelNames: () => [...channels.keys()] };
}

/** Of an error with a hint only the hint travels on; the log keeps the rest. */
function passOn(channel: string) {
  return (error: unknown): never => {
    logFailure(channel, error);
    const hint = hintOf(error);
    if (hint !== null) throw new Error(hint);
    const reason = whyNotWritten(error);
    throw reason ? new Error(t(reason)) : error;
  };
}

/** Names the places that failed, never what stood there: it can be a token. */
function reasonOf(error: z.ZodError): string {
  return error.issues.map(({ path, message }) => [...path, message].join(": ")).join("; ");
}
