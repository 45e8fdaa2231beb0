import { useMutation } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { Button } from "../../widgets/button";
import { AssistantWaits } from "./ask-assistant";
import styles from "./ask-button.module.css";
import { useSessions } from "./session-store";

type Props = {
  /** Gives the sentence to show then. */
  ask: () => Promise<string>;
  /** Puts the reason into a sentence when the assistant could not be reached. */
  failed: (message: string) => string;
  variant?: "primary" | "secondary";
  size?: "regular" | "small";
  disabled?: boolean;
  /** Stands beside the button. */
  aside?: ReactNode;
  children: ReactNode;
};

/** Asks the assistant for something, once at a time, and tells what became of it. */
export function AskButton({
  ask,
  failed,
  variant = "primary",
  size,
  disabled = false,
  aside,
  children,
}: Props) {
  const { mutate, isPending, error, data } = useMutation({ mutationFn: ask });
  const sessions = useSessions((state) => state.sessions);
  const failure = error && failureWords(error);

  function failureWords(error: Error): string | null {
    if (!(error instanceof AssistantWaits)) return failed(error.message);
    // One that has ended waits for nothing.
    const isThere = sessions.some(
      ({ id, status, agent }) => id === error.sessionId && status === "running" && agent !== null,
    );
    return isThere ? error.message : null;
  }

  return (
    <div className={styles.asking}>
      <div className={styles.buttons}>
        <Button
          variant={variant}
          size={size}
          disabled={disabled || isPending}
          onClick={() => mutate()}
        >
          {children}
        </Button>
        {aside}
      </div>
      <p role="status" className={styles.reply} data-failure={error !== null}>
        {failure ?? data}
      </p>
    </div>
  );
}
