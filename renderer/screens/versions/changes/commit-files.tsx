/*
 * Reads the changes of one version and shows a summary, a searchable tree of files and the lines
 * of one file. The search narrows the files, the closed folders then shape the tree, and the file
 * shown is found from both. Until there are files to show, or when reading fails, a note stands in
 * for all of it.
 */
import { useQuery } from "@tanstack/react-query";
import { type CSSProperties, useEffect, useMemo, useRef, useState } from "react";
import type { FileChange, WhichVersion } from "../../../../shared/contract/changes";
import { t } from "../../../../shared/texts/lookup";
import { versionChangesQuery } from "../../../queries";
import { useLastError } from "../../../use-last-error";
import { Failure } from "../../../widgets/failure";
import { ChangeList } from "./change-list";
import type { View } from "./changed-lines";
import { changesNote } from "./changes-note";
import styles from "./commit-files.module.css";
import { FileChanges } from "./file-changes";
import { Summary } from "./summary";
import { fileId, treeRows } from "./tree-rows";

/**
 * One array for every render without data: a fresh `[]` each time would make the memos below run
 * again.
 */
const NO_FILES: FileChange[] = [];
const NONE_CLOSED: ReadonlySet<string> = new Set();

type Props = { projectId: string; of: WhichVersion };

/** What changed in a version, or in the work that is none yet: the files, and the lines of one of them. */
export function CommitFiles({ projectId, of }: Props) {
  const read = useQuery(versionChangesQuery(projectId, of));
  const { data } = read;
  const error = useLastError(read);
  const [query, setQuery] = useState("");
  const [closed, setClosed] = useState(NONE_CLOSED);
  const [picked, setPicked] = useState<string | null>(null);
  const [view, setView] = useState<View>("unified");

  const files = data?.files ?? NO_FILES;
  const matching = useMemo(() => filesMatching(files, query), [files, query]);
  // Measured on all the files and not on the matching ones, so a search doesn't change the room.
  const room = useMemo(() => roomFor(files), [files]);
  const tree = useMemo(() => treeRows(matching, closed), [matching, closed]);

  const viewer = useRef<HTMLDivElement>(null);
  const note = changesNote({ data, error });
  // `changesNote` builds a new object on each call; this boolean lets the effect run only when the
  // changes come into sight or go.
  const isShown = note === null;
  // The screen moves only as far as it has to.
  useEffect(() => {
    if (isShown) viewer.current?.scrollIntoView({ block: "nearest" });
  }, [isShown]);

  if (!data || note) {
    if (note?.state === "failed") return <Failure>{note.words}</Failure>;
    return (
      <p className={styles.note} data-state={note?.state}>
        {note?.words}
      </p>
    );
  }

  // The first file in the order of the tree, not of the data. Files in closed folders have no row
  // and are passed over.
  const first = tree.find(({ kind }) => kind === "file");
  // The picked file is sought among the matching ones and not in the tree, so closing its folder
  // doesn't take it off the screen. With nothing picked and all files in closed folders, none is
  // shown.
  const shown =
    matching.find((file) => fileId(file) === picked) ??
    matching.find((file) => fileId(file) === first?.id);
  const shownId = shown && fileId(shown);

  function toggle(path: string) {
    const next = new Set(closed);
    // `delete` answers false when the path was not closed, and then it is added. The work is done
    // on a copy, because React and the memo for the tree notice only a new set.
    if (!next.delete(path)) next.add(path);
    setClosed(next);
  }

  return (
    <>
      <Summary {...data} />
      <div ref={viewer} className={styles.viewer} style={room}>
        <ChangeList
          count={files.length}
          rows={tree.map((row) =>
            row.kind === "file" && row.id === shownId ? { ...row, selected: true } : row,
          )}
          query={query}
          onQuery={(next) => {
            setQuery(next);
            // A new search gives up the pick, so the first match in the tree is shown.
            setPicked(null);
          }}
          onFolder={toggle}
          onFile={setPicked}
        />
        {shown ? (
          <FileChanges key={shownId} file={shown} view={view} onView={setView} />
        ) : (
          <p className={styles.pick}>{t("screens-more.files.pick")}</p>
        )}
      </div>
    </>
  );
}

/** What the list and the longest of its files need: whichever is chosen, nothing else moves. */
function roomFor(files: readonly FileChange[]): CSSProperties {
  const rows = treeRows(files, NONE_CLOSED).length;
  // The 0 covers an empty list, as on the first render, where `Math.max` alone would give
  // -Infinity.
  const lines = Math.max(0, ...files.map((file) => file.lines.length));
  return { "--rows": rows, "--lines": lines } as CSSProperties;
}

function filesMatching(files: FileChange[], query: string): FileChange[] {
  // `name` holds the whole path, so "SRC " finds everything under src. A blank search hands back
  // the same array.
  const wanted = query.trim().toLowerCase();
  return wanted ? files.filter(({ name }) => name.toLowerCase().includes(wanted)) : files;
}
