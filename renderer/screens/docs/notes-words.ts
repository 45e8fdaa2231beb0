/*
 * Chooses the words the notes screen shows around its queries. The functions for the list, the
 * search and the opened note share one order: an error comes first, then a missing answer counts
 * as loading, then the answer itself is judged. They return null when there is something to show,
 * so a caller can draw the content exactly when no Saying comes back. Shortened lists and partial
 * searches get separate words that stand beside the results.
 */
import type {
  DocMatch,
  DocsList,
  DocsReadResult,
  DocsSearchResult,
} from "../../../shared/contract/docs";
import { t } from "../../../shared/texts/lookup";
import { formatFileSize } from "./format-file-size";

/** What stands where notes would be. */
export type Saying = { headline: string; detail?: string; state?: "loading" | "failed" };

/**
 * The part of a query's result that is needed here, so tests or callers can pass a plain object.
 */
type Answer<Data> = { data: Data | undefined; error: Error | null };

/**
 * An empty list is an answer, not a failure, and so has a headline without a state.
 */
export function fileListNote({ data, error }: Answer<DocsList>): Saying | null {
  if (error) return failed(t("screens-data.notes.list.failed"), error);
  if (!data) return loading(t("screens-data.notes.list.loading"));
  return data.files.length === 0 ? { headline: t("screens-data.notes.list.empty") } : null;
}

export function truncationNote({ truncated }: DocsList): string | null {
  return truncated ? t("screens-data.notes.list.truncated") : null;
}

/**
 * When nothing was found, the detail admits that some notes were not looked at; after a full
 * search it is left out.
 */
export function searchNote(
  { data, error }: Answer<DocsSearchResult>,
  query: string,
): Saying | null {
  if (error) return failed(t("screens-data.notes.search.failed"), error);
  if (!data) return loading(t("screens-data.notes.search.loading"));
  if (data.files.length > 0) return null;
  return {
    headline: t("screens-data.notes.search.none", { query }),
    detail: coversAll(data) ? undefined : t("screens-data.notes.search.notEverything"),
  };
}

/**
 * For a search with results: null when every note was covered, otherwise a warning that there may
 * be more.
 */
export function partialSearchNote(result: DocsSearchResult): string | null {
  return coversAll(result) ? null : t("screens-data.notes.search.partial");
}

/** Notes that are not even listed were not looked at either. */
function coversAll({ readEverything, truncated }: DocsSearchResult): boolean {
  return readEverything && !truncated;
}

/**
 * A match in the name alone gets no explanation.
 */
export function whyThisNoteMatched(where: DocMatch["where"]): string | undefined {
  switch (where) {
    case "name":
      return undefined;
    case "contents":
      return t("screens-data.notes.match.contents");
    case "both":
      return t("screens-data.notes.match.both");
  }
}

/**
 * Without data the state is undefined, which is how loading is told apart from the four answers.
 */
export function selectedFileNote({ data, error }: Answer<DocsReadResult>): Saying | null {
  if (error) return failed(t("screens-data.notes.open.failed"), error);
  switch (data?.state) {
    case undefined:
      return loading(t("screens-data.notes.open.loading"));
    case "ok":
      return null;
    case "missing":
      return { headline: t("screens-data.notes.open.missing") };
    case "unreadable":
      return { headline: t("screens-data.notes.open.unreadable") };
    case "too-large":
      // The only answer whose headline carries a value, the file's size in readable form.
      return {
        headline: t("screens-data.notes.open.tooLarge", { size: formatFileSize(data.sizeBytes) }),
        detail: t("screens-data.notes.open.split"),
      };
  }
}

export function folderCountLabel(count: number): string {
  return t("screens-data.notes.folderCount", { count });
}

function loading(headline: string): Saying {
  return { headline, state: "loading" };
}

/**
 * The error's own message is shown as the detail, unchanged.
 */
function failed(headline: string, { message }: Error): Saying {
  return { headline, detail: message, state: "failed" };
}
