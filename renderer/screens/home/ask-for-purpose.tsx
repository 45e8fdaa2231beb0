/*
 * Offers a button that sends the assistant a request to write down the app's purpose, naming the
 * notes file and the skill to follow. It works only while the assistant is running; otherwise it
 * is disabled and a line below says to start the assistant first.
 */
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";

const NOTES_FILE = ".korvel/app-notes.json";
const NOTES_SKILL = ".korvel/skills/tell-korvel-what-changed.md";

/** Has the assistant write down what the app is for. */
export function AskForPurpose({ project }: { project: KorvelProject }) {
  const { ask, running } = useAskAssistant(project);

  // The sentence is returned only after ask has resolved, so a failed request is not reported as
  // sent.
  async function askForPurpose(): Promise<string> {
    await ask(t("home.request.purpose", { notes: NOTES_FILE, skill: NOTES_SKILL }));
    return t("screens-main.home.purpose.asked");
  }

  return (
    <>
      <AskButton
        size="small"
        variant={running ? "primary" : "secondary"}
        disabled={!running}
        ask={askForPurpose}
        failed={(message) => t("screens-main.home.purpose.couldNotReach", { message })}
      >
        {t("screens-main.home.purpose.ask")}
      </AskButton>
      {!running && <p>{t("screens-main.home.purpose.startFirst")}</p>}
    </>
  );
}
