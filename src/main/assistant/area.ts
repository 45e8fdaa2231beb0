import type { Area } from "../area";
import type { AssistantRequests } from "./assistant-requests";
import { createCommandRouter } from "./command-family";

/** Carries out what the assistant asks by the commands of the other areas. */
export function createAssistantArea(
  assistantRequests: AssistantRequests,
  others: readonly Area[],
): Area {
  const families = others.flatMap(({ commands }) => commands ?? []);
  assistantRequests.answerAssistantCommandsWith(createCommandRouter(families));

  return {
    windowOpened: assistantRequests.attachAssistantRequests,
    projectShown(project) {
      // The window need not wait until the assistant can ask.
      if (project) assistantRequests.watch(project.id, project.localPath);
      else assistantRequests.stop();
    },
    projectGone: ({ localPath }) => assistantRequests.forget(localPath),
  };
}
