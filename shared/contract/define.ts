/*
 * Ties a name to the schemas of what travels under it. The generics keep each schema's exact type,
 * so both ends can infer theirs from one definition.
 */
import type { z } from "zod";

export type ChannelDefinition<Input extends z.ZodType, Output extends z.ZodType> = {
  name: string;
  input: Input;
  output: Output;
};

export type EventDefinition<Payload extends z.ZodType> = { name: string; payload: Payload };

/**
 * Registers nothing and doesn't check the name. `channels.ts` later knows a channel by its `input`
 * key and an event by `payload`.
 */
export function defineChannel<Input extends z.ZodType, Output extends z.ZodType>(
  name: string,
  input: Input,
  output: Output,
): ChannelDefinition<Input, Output> {
  return { name, input, output };
}

export function defineEvent<Payload extends z.ZodType>(
  name: string,
  payload: Payload,
): EventDefinition<Payload> {
  return { name, payload };
}
