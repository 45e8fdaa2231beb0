import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import {
  type GitAskOutcome,
  type GitReadiness,
  gitAskChannel,
} from "../../../../shared/contract/git-setup";
import { getPlatform } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import type { Known } from "../known";
import { whatWentWrong } from "../what-went-wrong";
import { gitOutcomeCard } from "./git-card";
import { lookForGit } from "./look-for-git";

const ASK = ["git-ask"];

/** Asks the system for git, and keeps how that went: it concerns every project. */
export function useGitAsk(projectId: string, git: Known<GitReadiness>) {
  const queryClient = useQueryClient();
  const { mutate, reset, isPending, data, error, variables } = useMutation({
    mutationKey: ASK,
    mutationFn: (_askedIn: string) => call(gitAskChannel, {}),
    onSettled: () => lookForGit(queryClient),
  });
  const outcome: GitAskOutcome | undefined = error
    ? { state: "cannot-ask", detail: whatWentWrong(error) }
    : data;

  // With nothing to press, it would only hide what another project lacks.
  const isOver = outcome && variables !== projectId && !gitOutcomeCard(outcome, git).button;
  useEffect(() => {
    if (isOver) reset();
  }, [isOver, reset]);

  return {
    askedForGit: outcome && !isOver ? outcome : null,
    isAskingForGit: isPending,
    askForGit: () => {
      // A second press may come before the button is drawn anew.
      if (queryClient.isMutating({ mutationKey: ASK }) === 0) mutate(projectId);
    },
    lookAgain: () => {
      // On Windows git is looked for until it answers, and the reason stays.
      if (getPlatform() !== "win32") reset();
      void lookForGit(queryClient);
    },
  };
}
