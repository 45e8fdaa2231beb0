import "../../renderer/main";
import { askInProject } from "../../renderer/screens/assistant/ask-assistant";
import { noteOpenStore } from "../../renderer/screens/assistant/note-open-store";

/** The whole window. Terminals, where note links are pressed, are driven from the tests. */
declare global {
  var pressNoteLink: (linkText: string) => void;
  var noteTrouble: () => string | undefined;
  /** As every button does that has the assistant of the first project work. */
  var askAssistant: (request: string) => Promise<string>;
}
globalThis.pressNoteLink = (linkText) => noteOpenStore.getState().ask(linkText);
globalThis.noteTrouble = () => noteOpenStore.getState().trouble?.sentence;
globalThis.askAssistant = (request) =>
  askInProject({ id: "1", localPath: "/home/ana/bakery" }, request);
