import { format } from "node:util";
import type { Protocol } from "devtools-protocol";

type Value = Protocol.Runtime.RemoteObject;

/** What a page has printed, as a developer would read it. */
export function printedText(values: Value[]): string {
  return format(...values.map(plain));
}

/** Numbers and words stay what they are, for "%d" and "%s". */
function plain({ value, unserializableValue, description, subtype, preview }: Value): unknown {
  if (value !== undefined || subtype === "null") return value ?? null;
  // A date, an element or an error describes itself.
  const hasParts = preview && !preview.entries && (!subtype || subtype === "array");
  return hasParts ? describeParts(preview) : (unserializableValue ?? description);
}

function describeParts(preview: Protocol.Runtime.ObjectPreview): string {
  const isList = preview.subtype === "array";
  const parts = preview.properties.map(({ name, type, value = type }) => {
    const text = type === "string" ? JSON.stringify(value) : value;
    return isList ? text : `${name}: ${text}`;
  });
  if (preview.overflow) parts.push("…");
  if (isList) return `[${parts.join(", ")}]`;
  const kind = preview.description === "Object" ? "" : `${preview.description} `;
  return `${kind}{${parts.join(", ")}}`;
}
