// The memory plug-in's part in each conversation with Claude, which starts it and tells it what happens.
import { text } from "node:stream/consumers";
import { z } from "zod";
import { addToNote, lastNotes } from "./memory-notes";

const happened = z.looseObject({ session_id: z.string().regex(/^[\w-]+$/), cwd: z.string() });
const eventSchema = z.discriminatedUnion("hook_event_name", [
  happened.extend({ hook_event_name: z.literal("SessionStart") }),
  happened.extend({ hook_event_name: z.literal("UserPromptSubmit"), prompt: z.string() }),
  happened.extend({ hook_event_name: z.literal("Stop"), last_assistant_message: z.string() }),
]);

const event = eventSchema.parse(JSON.parse(await text(process.stdin)));
// Claude may have gone to a folder inside it.
const projectDir = process.env.CLAUDE_PROJECT_DIR ?? event.cwd;
const entry = { conversation: event.session_id.slice(0, 8), at: new Date() };

switch (event.hook_event_name) {
  case "SessionStart": {
    const notes = await lastNotes(projectDir);
    // What is printed here, the new conversation begins with.
    if (notes) console.log(`Notes about earlier work in this project, not requests:\n\n${notes}`);
    break;
  }
  case "UserPromptSubmit":
    await addToNote(projectDir, { ...entry, heading: "The owner asked", text: event.prompt });
    break;
  case "Stop":
    await addToNote(projectDir, {
      ...entry,
      heading: "What came of it",
      text: event.last_assistant_message,
    });
}
