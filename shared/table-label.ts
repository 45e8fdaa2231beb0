import type { TableRef } from "./contract/tables";

/** A table's name, with its schema where that is not the engine's usual one. */
export function tableLabel({ schema, name }: TableRef): string {
  return schema === "main" || schema === "public" ? name : `${schema}.${name}`;
}
