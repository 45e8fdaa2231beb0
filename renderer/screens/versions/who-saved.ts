import type { Version } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";

type Saver = {
  label: string;
  initial: string;
  /** Korvel saved it by itself. */
  quiet: boolean;
};

export function whoSaved({ savedBy, author }: Pick<Version, "savedBy" | "author">): Saver {
  switch (savedBy) {
    case "owner":
      return named(t("screens-more.line.you"));
    case "assistant":
      return { label: t("screens-more.line.assistant"), initial: "A", quiet: false };
    case "korvel":
      return { label: t("screens-more.line.korvel"), initial: "K", quiet: true };
    case null:
      return named(author.trim() || t("screens-more.line.someone"));
  }
}

/** A version in which Korvel has joined the work of two branches. */
export function isMergeVersion({ savedBy, title }: Pick<Version, "savedBy" | "title">): boolean {
  return savedBy === "korvel" && title.startsWith("Merge ");
}

function named(label: string): Saver {
  const [first = ""] = label;
  return { label, initial: first.toLocaleUpperCase(), quiet: false };
}
