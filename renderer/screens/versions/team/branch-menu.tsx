/*
 * A button with the current branch and, when opened, a menu of branches in three groups. Choosing
 * one switches the project to it, and the menu closes once the screen has followed. The button
 * goes by the `current` prop, while the tick in the menu goes by the branches that were read.
 * Failures of reading and of switching are shown at the foot of the menu, which stays open for
 * them.
 */
import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { type BranchRow, teamSwitchChannel } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import { teamBranchesQuery } from "../../../queries";
import { useToday } from "../../../use-today";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import { useDismiss } from "../../../widgets/use-dismiss";
import styles from "./branch-menu.module.css";
import { type BranchTone, branchSubLine, pillFor } from "./branch-words";

type Props = {
  projectId: string;
  /** Null when git stands on none, and undefined until that is known. */
  current: string | null | undefined;
  tone: BranchTone;
  /** Resolves when the screen shows the branch. */
  onMoved: () => Promise<void>;
  onNewBranch: () => void;
};

/** The branch that the owner works on, and the way to the others. */
export function BranchMenu({ projectId, current, tone, onMoved, onNewBranch }: Props) {
  const [isOpen, setOpen] = useState(false);
  const container = useRef<HTMLDivElement>(null);
  const now = useToday();
  const queryClient = useQueryClient();
  // Read once it is open, they would push away what stands under them.
  useEffect(() => {
    // Fills the cache entry that the query below reads when the menu opens. `prefetchQuery`
    // doesn't throw, so nothing is caught here; a failure appears through `useQuery`.
    void queryClient.prefetchQuery(teamBranchesQuery(projectId));
  }, [queryClient, projectId]);
  const { data: branches, error } = useQuery({
    ...teamBranchesQuery(projectId),
    enabled: isOpen,
  });
  // Pending until `onMoved` has resolved as well, so the rows stay disabled and the icon keeps
  // turning until the screen shows the branch. If either step fails, `onSuccess` is not called and
  // the menu stays open with the message.
  const move = useMutation({
    mutationFn: async (name: string) => {
      await call(teamSwitchChannel, { projectId, name });
      await onMoved();
    },
    onSuccess: close,
  });

  /** Whoever came here by keyboard goes on from the button. */
  function close() {
    // Asked before the menu goes, because a focused row vanishes with it. If the focus is
    // elsewhere, it is left there.
    const hadFocus = container.current?.contains(document.activeElement);
    setOpen(false);
    // The first button in the container is the one that opens the menu, since the menu stands
    // after it.
    if (hadFocus) container.current?.querySelector("button")?.focus();
  }
  useDismiss(container, isOpen, close);

  function toggle() {
    // Clears the failure of an earlier switch, which would otherwise be there again when the menu
    // is opened.
    move.reset();
    setOpen(!isOpen);
  }

  // Draws one titled group, or nothing for an empty one, so no heading stands alone. The shared
  // branches are drawn with `hasPills` false.
  function group(title: string, rows: readonly BranchRow[], hasPills = true) {
    if (rows.length === 0) return null;
    // With main as the current branch, the rows a, main, b come out as main, a, b: the current one
    // moves to the front and the others keep their order. It is also disabled, as there is nothing
    // to switch to.
    const isCurrent = (row: BranchRow) => row.name === branches?.current;
    return (
      <section aria-label={title}>
        <h3>{title}</h3>
        {[...rows.filter(isCurrent), ...rows.filter((row) => !isCurrent(row))].map((row) => {
          // Null or another empty value means no pill, whatever the group allows.
          const pill = pillFor(row.pr);
          return (
            <button
              key={row.name}
              type="button"
              className={styles.item}
              aria-current={isCurrent(row)}
              disabled={isCurrent(row) || move.isPending}
              onClick={() => move.mutate(row.name)}
            >
              <span className={styles.check}>
                {isCurrent(row) && <Icon name="tick" size={14} />}
                {move.isPending && move.variables === row.name && (
                  <Icon name="sync" size={14} isTurning />
                )}
              </span>
              <code title={row.name} dir="auto">
                {row.name}
              </code>
              {hasPills && pill && (
                <span className={styles.pill} data-tone={pill.tone}>
                  {pill.label}
                </span>
              )}
              <small>{branchSubLine(row, now)}</small>
            </button>
          );
        })}
      </section>
    );
  }

  // The reading note appears only while there are neither branches nor an error. Branches read
  // before stay listed beside a later error.
  return (
    <div ref={container} className={styles.branch}>
      <Button
        size="small"
        ariaExpanded={isOpen}
        ariaLabel={buttonLabel(current)}
        title={current ?? undefined}
        onClick={toggle}
      >
        <Icon name="branch" />
        <code className={styles.name}>
          {current === null ? t("screens-more.branch.none") : current}
        </code>
        <span className={styles.dot} data-tone={tone} />
        <Icon name="chev" size={12} />
      </Button>
      {isOpen && (
        <div className={styles.menu}>
          {branches && (
            <>
              {group(t("screens-more.branch.yours"), branches.mine)}
              {group(t("screens-more.branch.team"), branches.team)}
              {group(t("screens-more.branch.shared"), branches.shared, false)}
            </>
          )}
          {!branches && !error && (
            <p role="status" className={styles.note}>
              {t("screens-more.branch.reading")}
            </p>
          )}
          <hr />
          <button
            type="button"
            className={styles.item}
            onClick={() => {
              // Closing comes first, so the focus is back on the button before `onNewBranch` runs
              // and may move it elsewhere.
              close();
              onNewBranch();
            }}
          >
            <Icon name="plus" size={14} />
            {t("screens-more.branch.new")}
          </button>
          {[error, move.error].map(
            (failure) =>
              failure && (
                <p key={failure.message} role="alert" className={styles.failure}>
                  {failure.message}
                </p>
              ),
          )}
        </div>
      )}
    </div>
  );
}

function buttonLabel(current: string | null | undefined): string {
  // Undefined and null are kept apart: the first means the branch is not known yet, the second
  // that there is none.
  if (current === undefined) return t("screens-more.branch.reading");
  return current === null
    ? t("screens-more.branch.labelNone")
    : t("screens-more.branch.label", { name: current });
}
