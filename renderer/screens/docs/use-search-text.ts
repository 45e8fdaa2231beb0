import { useEffect, useState } from "react";

const TYPING_SETTLES_MS = 250;

/** What is typed into the search, and what is searched for once the typing has settled. */
export function useSearchText() {
  const [typed, type] = useState("");
  const [settled, settle] = useState("");

  useEffect(() => {
    const timer = setTimeout(() => settle(typed.trim()), TYPING_SETTLES_MS);
    return () => clearTimeout(timer);
  }, [typed]);

  function clear() {
    type("");
    settle("");
  }

  return { typed, settled, type, clear };
}
