import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import {
  type GitAskOutcome,
  type GitReadiness,
  gitAskChannel,
} from "../../../../shared/contract/git-setup";
import { getPlatform } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import type { Known } from "../../../known-fact";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { whatWentWrong } from "../what-went-wrong";
import { cardForGitAsk } from "./git-card";
import { lookForGit } from "./look-for-git";

/** Asks the system for git, and keeps how that went: it concerns every project. */
export function useGitAsk(projectId: string, git: Known<GitReadiness>) {
  const queryClient = useQueryClient();
  const asking = useOneAtATime(["git-ask"], (_askedIn: string) =>
    call(gitAskChannel, {}).finally(() => lookForGit(queryClient)),
  );
  const { answer, failure, asked } = asking;
  const outcome: GitAskOutcome | undefined =
    failure === undefined ? answer : { state: "cannot-ask", detail: whatWentWrong(failure) };

  // With nothing to press, it would only hide what another project lacks.
  const isOver = outcome && asked?.[0] !== projectId && !cardForGitAsk(outcome, git).button;
  const forget = useEffectEvent(asking.forget);
  useEffect(() => {
    if (isOver) forget();
  }, [isOver]);

  return {
    askedForGit: outcome && !isOver ? outcome : null,
    isAskingForGit: asking.isPending,
    askForGit: () => asking.start(projectId),
    lookAgain: () => {
      // On Windows git is looked for until it answers, and the reason stays.
      if (getPlatform() !== "win32") asking.forget();
      void lookForGit(queryClient);
    },
  };
}
