/*
 * Decides whether the app's local database can be read and, where it cannot, finds the title and
 * body that tell why. The search may still be running or may have failed, and both are answered
 * before the states of a finished one. Nothing here looks for the database itself.
 */
import type { DatabaseKind } from "../../../shared/contract/environment";
import type { LocalDatabaseTarget } from "../../../shared/contract/local-db";
import { t } from "../../../shared/texts/lookup";
import type { Known } from "../../known-fact";

type Words = { title: string; body: string };

export function isReadable(target: LocalDatabaseTarget): boolean {
  return target.state === "sqlite" || target.state === "postgres";
}

/** Why there is nothing of the app's data to look at on this computer. */
export function nothingToRead(detected: Known<LocalDatabaseTarget>): Words {
  // Undefined means that the answer is still to come, while "unknown" below means that looking
  // brought none. Both must be dealt with first, as neither has a state to switch on.
  if (detected === undefined) {
    return {
      title: t("screens-data.empty.looking.title"),
      body: t("screens-data.empty.looking.body"),
    };
  }
  if (detected === "unknown") {
    return {
      title: t("screens-data.empty.couldNotLook.title"),
      body: t("screens-data.empty.couldNotLook.body"),
    };
  }
  // There is no default on purpose of the types: under strict null checks, a state added to the
  // contract without a case here fails to compile, as the function could then end without words.
  switch (detected.state) {
    case "no-project":
      return {
        title: t("screens-data.empty.title.noProject"),
        body: t("panes.local.target.noProject"),
      };
    case "folder-unavailable":
      return {
        title: t("screens-data.empty.title.folderUnavailable"),
        body: t("panes.local.target.folderUnavailable"),
      };
    case "none":
      return { title: t("screens-data.empty.title.none"), body: t("panes.local.target.none") };
    case "setting-unreadable":
      return {
        title: t("screens-data.empty.title.settingUnreadable"),
        body: t("panes.local.target.settingUnreadable", { origin: detected.origin }),
      };
    // Both can be read, and then nobody asks.
    case "sqlite":
      return { title: t("screens-data.empty.title.sqlite"), body: "" };
    case "postgres":
      return { title: t("screens-data.empty.title.postgres"), body: "" };
    case "unsupported-kind":
      return {
        title: t("screens-data.empty.title.unsupportedKind"),
        body: t("panes.local.target.unsupportedKind", {
          kind: kindWords(detected.kind),
          origin: detected.origin,
        }),
      };
    case "in-memory":
      return {
        title: t("screens-data.empty.title.inMemory"),
        body: t("panes.local.target.inMemory", { origin: detected.origin }),
      };
    // The origin "folder" is a marker and not a name to show, so it gets a text without one. Other
    // origins are named in theirs.
    case "outside-project":
      return {
        title: t("screens-data.empty.title.outsideProject"),
        body:
          detected.origin === "folder"
            ? t("panes.local.target.outsideProject")
            : t("panes.local.target.outsideProjectNamed", { origin: detected.origin }),
      };
  }
}

/**
 * Product names read the same in each language and stand here as they are. Only "other" needs a
 * text from the lookup.
 */
function kindWords(kind: DatabaseKind): string {
  switch (kind) {
    case "postgres":
      return "Postgres";
    case "mysql":
      return "MySQL";
    case "sqlite":
      return "SQLite";
    case "other":
      return t("panes.local.kind.other");
  }
}
