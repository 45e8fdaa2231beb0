/*
 * Puts one named piece of the window's interface at a time on a real page, for a test to drive.
 * The test calls the global showPiece with a key of PIECES, and one shared root renders that
 * element. What a piece reports to its owner goes through tell into the global heard, which begins
 * empty at each load.
 */
import { type ReactNode, StrictMode, useState } from "react";
import { createRoot } from "react-dom/client";
import { AddProjectDialog } from "../../renderer/dialogs/add-project-dialog";
import { CommandPalette } from "../../renderer/dialogs/command-palette";
import { projectsRecovery, RecoveryPanel } from "../../renderer/dialogs/recovery-panel";
import { RemoveProjectDialog } from "../../renderer/dialogs/remove-project-dialog";
import { QueryProvider } from "../../renderer/root/query-provider";
import { applyStoredTheme } from "../../renderer/theme/theme-choice";
import { useTheme } from "../../renderer/theme/use-theme";
import { ResizableList } from "../../renderer/widgets/resizable-list";
import "../../renderer/theme/global.css";

/**
 * Taken from the keys of PIECES, so a new entry there is at once a name that showPiece accepts.
 */
export type Piece = keyof typeof PIECES;
declare global {
  // Has to be var: let or const in a global declaration would not become a property of globalThis.
  var showPiece: (piece: Piece) => void;
  /** What the pieces told their owner, in order. */
  var heard: unknown[];
}

globalThis.heard = [];
const tell = (what: unknown) => globalThis.heard.push(what);

/** A button that opens a piece, which can close itself. */
function Opener({ name, piece }: { name: string; piece: (close: () => void) => ReactNode }) {
  // The piece is mounted only while this is true, so its component state is gone after a close and
  // the next opening starts afresh.
  const [open, setOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        {name}
      </button>
      {open && piece(() => setOpen(false))}
    </>
  );
}

function Palette() {
  const [open, setOpen] = useState(false);
  const commands = ["Go home", "Add project"].map((title) => ({
    id: title,
    title,
    run: () => tell(title),
  }));
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        palette
      </button>
      <CommandPalette commands={commands} open={open} onClose={() => setOpen(false)} />
    </>
  );
}

function Theme() {
  const { choice, chooseTheme } = useTheme();
  return (
    <>
      <output>{choice}</output>
      <button type="button" onClick={() => chooseTheme("dark")}>
        dark
      </button>
      <button type="button" onClick={() => chooseTheme("system")}>
        system
      </button>
    </>
  );
}

/**
 * The spread comes first, so that onReset and pending replace whatever projectsRecovery gives
 * under these names. A reset is then only noted in heard.
 */
const recovery = { ...projectsRecovery(), onReset: () => tell("reset"), pending: false };
const shop = { id: "1", name: "Shop", localPath: "/home/anna/shop" };

/**
 * In stacked, the upper Opener is part of the lower one's piece, so closing the lower panel takes
 * the upper away too.
 */
const PIECES = {
  add: (
    <Opener
      name="add"
      piece={(close) => (
        <AddProjectDialog
          onCancel={close}
          onAdded={(project) => {
            tell(project);
            close();
          }}
          onOpenFromGitHub={() => tell("github")}
        />
      )}
    />
  ),
  remove: (
    <Opener
      name="remove"
      piece={(close) => <RemoveProjectDialog project={shop} onCancel={close} onRemoved={tell} />}
    />
  ),
  recovery: <RecoveryPanel {...recovery} />,
  stacked: (
    <Opener
      name="lower"
      piece={(closeLower) => (
        <>
          <RecoveryPanel {...recovery} title="Lower" onClose={closeLower} />
          <Opener
            name="upper"
            piece={(closeUpper) => (
              <RecoveryPanel {...recovery} title="Upper" onClose={closeUpper} />
            )}
          />
        </>
      )}
    />
  ),
  palette: <Palette />,
  theme: <Theme />,
  list: (
    <div style={{ display: "flex", gap: 20, height: 400 }}>
      <ResizableList list="notes" fallback={288} label="Wider">
        <p>Notes</p>
      </ResizableList>
    </div>
  ),
};

// Runs before any rendering, so a reloaded page has its stored look even while no piece is shown.
applyStoredTheme();
const root = createRoot(document.getElementById("root") as HTMLElement);
globalThis.showPiece = (piece) =>
  root.render(
    <StrictMode>
      <QueryProvider>{PIECES[piece]}</QueryProvider>
    </StrictMode>,
  );
