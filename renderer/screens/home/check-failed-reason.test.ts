/*
 * Checks which error messages are shown as they are and which give way to a general sentence.
 */
import { expect, test } from "vitest";
import { checkFailedReason } from "./check-failed-reason";

/**
 * Has to equal the text behind the fallback key word for word.
 */
const fallback = "Something in this folder stopped the check. Your assistant can find out what.";

// Spaces around a message are trimmed. The limit is inclusive: 200 characters pass, 201 do not.
test.each([
  { message: " The folder is not on this disk. ", reason: "The folder is not on this disk." },
  {
    message: "La carpeta ya no está en este disco.",
    reason: "La carpeta ya no está en este disco.",
  },
  { message: "", reason: fallback },
  { message: "Command failed: git ls-files", reason: fallback },
  { message: "ENOENT: no such file or directory", reason: fallback },
  { message: "o".repeat(200), reason: "o".repeat(200) },
  { message: "o".repeat(201), reason: fallback },
])("$message: $reason", ({ message, reason }) => {
  expect(checkFailedReason(new Error(message))).toBe(reason);
});
