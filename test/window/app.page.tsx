import "../../renderer/main";
import { noteOpenStore } from "../../renderer/screens/assistant/note-open-store";

/** The whole window. Terminals, where note links are pressed, are driven from the tests. */
declare global {
  var pressNoteLink: (linkText: string) => void;
  var noteTrouble: () => string | undefined;
}
globalThis.pressNoteLink = (linkText) => noteOpenStore.getState().ask(linkText);
globalThis.noteTrouble = () => noteOpenStore.getState().trouble?.sentence;
