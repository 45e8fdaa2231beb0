const KEEP_ENTRIES = 300;
/** Also the most of a page's own words that an answer repeats. */
export const MAX_ENTRY_TEXT = 1000;

type Printed = { level: string; text: string };
type Asked = {
  id: string;
  verb: string;
  address: string;
  /** Null while there is no answer, and when none came. */
  status: number | null;
  /** From the question to its end, or null before that. */
  ms: number | null;
  startedAt: number;
};

/** The newest of what a page printed and asked for, oldest first. */
export function createPageLog() {
  const printed: Printed[] = [];
  const asked: Asked[] = [];

  function notePrinted(level: string, text: string): void {
    remember(printed, { level, text: text.slice(0, MAX_ENTRY_TEXT) });
  }

  function noteAsked(id: string, verb: string, address: string): void {
    remember(asked, {
      id,
      verb,
      address: address.slice(0, MAX_ENTRY_TEXT),
      status: null,
      ms: null,
      startedAt: Date.now(),
    });
  }

  function noteCompleted(id: string, status: number | null): void {
    const entry = asked.find((one) => one.id === id);
    if (!entry) return;
    entry.status = status;
    entry.ms = Math.max(0, Date.now() - entry.startedAt);
  }

  function forgetPrinted(): void {
    printed.length = 0;
  }

  function forgetWhatThePageSaid(): void {
    forgetPrinted();
    asked.length = 0;
  }

  return {
    printed,
    asked,
    notePrinted,
    noteAsked,
    noteCompleted,
    forgetPrinted,
    forgetWhatThePageSaid,
  };
}

function remember<Entry>(entries: Entry[], entry: Entry): void {
  entries.push(entry);
  if (entries.length > KEEP_ENTRIES) entries.shift();
}
