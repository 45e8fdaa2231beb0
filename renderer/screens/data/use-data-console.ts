import { useQuery } from "@tanstack/react-query";
import { useCallback, useRef, useState } from "react";
import type { z } from "zod";
import { dataConsoleSetChannel } from "../../../shared/contract/data-console";
import { call } from "../../core";
import { dataConsoleQuery } from "../../queries";

export type DataOnScreen = ReturnType<typeof useDataConsole>;

type Change = Omit<z.input<typeof dataConsoleSetChannel.input>, "projectId">;

/** What the owner and the assistant have put on the screen; null until the core has told. */
export function useDataConsole(projectId: string) {
  const { data: heard } = useQuery(dataConsoleQuery);

  // The screen shows what is typed and filtered before the core has heard of it, and the next press
  // builds on it. The core tells of each change before it answers, so once all are answered its own
  // state is the newest.
  const [ahead, setAhead] = useState<Pick<Change, "sql" | "filters">>({});
  const unanswered = useRef(0);

  const change = useCallback(
    (asked: Change) => {
      const { table, sql, filters } = asked;
      setAhead((before) => ({
        sql: sql ?? before.sql,
        // They belong to their table.
        filters: filters ?? (table === undefined ? before.filters : undefined),
      }));
      unanswered.current += 1;
      const settle = () => {
        unanswered.current -= 1;
        if (unanswered.current === 0) setAhead({});
      };
      // What is refused stays as it was, and the screen shows that.
      call(dataConsoleSetChannel, { projectId, ...asked }).then(settle, settle);
    },
    [projectId],
  );

  // Until the core has heard of this project, it still tells of the one before.
  const state = heard?.projectId === projectId ? heard : null;
  return {
    state,
    sql: ahead.sql ?? state?.sql ?? "",
    filters: ahead.filters ?? state?.filters ?? [],
    change,
  };
}
