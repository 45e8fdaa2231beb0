import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";

/**
 * Why a question has no answer. One that was never answered forgets it each time that it is asked again,
 * and the words on the screen would come and go.
 */
export function useLastError({ error, isPending }: Pick<UseQueryResult, "error" | "isPending">) {
  const [last, keep] = useState(error);
  if (error && error !== last) keep(error);
  return error ?? (isPending ? last : null);
}
