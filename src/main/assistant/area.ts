import type { Area } from "../area";
import type { AssistantRequests } from "./assistant-requests";
import { createCommandRouter } from "./command-family";

/** Carries out what the assistant asks by the commands of the other areas. */
export function createAssistantArea(requests: AssistantRequests, others: readonly Area[]): Area {
  const families = others.flatMap(({ commands }) => commands ?? []);
  requests.answerAssistantCommandsWith(createCommandRouter(families));

  return {
    windowOpened: requests.attachAssistantRequests,
    projectShown(project) {
      // The window need not wait until the assistant can ask.
      if (project) requests.watch(project.id, project.localPath);
      else requests.stop();
    },
    projectGone: ({ localPath }) => requests.forget(localPath),
  };
}
