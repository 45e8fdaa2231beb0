import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { lookForGit } from "./look-for-git";

const OFTEN_MS = 5000;
const SELDOM_MS = 30_000;
const LONG_WAIT_MS = 2 * 60 * 1000;

/** Looks for git while the owner may be installing it, and when they come back to the window. */
export function useGitWait(isWaiting: boolean): void {
  const queryClient = useQueryClient();

  useEffect(() => {
    if (!isWaiting) return;
    const begunAt = Date.now();
    const look = () => void lookForGit(queryClient);
    let timer = setTimeout(lookOnAndOn, OFTEN_MS);
    function lookOnAndOn() {
      look();
      timer = setTimeout(lookOnAndOn, Date.now() - begunAt < LONG_WAIT_MS ? OFTEN_MS : SELDOM_MS);
    }

    addEventListener("focus", look);
    return () => {
      clearTimeout(timer);
      removeEventListener("focus", look);
    };
  }, [queryClient, isWaiting]);
}
