/*
 * Bundles the texts that Korvel puts into a project, read in as plain strings through the `?raw`
 * imports, so that no kit file has to be found on disk at run time. `KIT` groups them by how the
 * scaffolder treats them: templates go into Korvel's folder and follow the kit until the owner
 * edits them, pointers go beside it and are only ever added, and the command is rewritten whenever
 * it differs.
 */
import architecture from "../../../kit/ARCHITECTURE.md?raw";
import adr1 from "../../../kit/adr/0001-local-first.md?raw";
import adr2 from "../../../kit/adr/0002-data-locality.md?raw";
import adr3 from "../../../kit/adr/0003-secrets-outside-code.md?raw";
import adr4 from "../../../kit/adr/0004-accounts-at-publish.md?raw";
import KORVEL_COMMAND from "../../../kit/bin/korvel?raw";
import d1 from "../../../kit/directives/01-shape-the-five-shapes.md?raw";
import d2 from "../../../kit/directives/02-data-draw-it-on-paper-first.md?raw";
import d3 from "../../../kit/directives/03-environment-run-it-here-first.md?raw";
import d6 from "../../../kit/directives/06-exposure-secrets-are-not-code.md?raw";
import d9 from "../../../kit/directives/09-handover-fifteen-questions.md?raw";
import pointer from "../../../kit/pointer.md?raw";
import readme from "../../../kit/README.md?raw";
import skillTable from "../../../kit/skills/add-a-table.md?raw";
import skillPattern from "../../../kit/skills/follow-the-korvel-pattern.md?raw";
import skillKeep from "../../../kit/skills/keep-your-work.md?raw";
import skillNoteLink from "../../../kit/skills/link-to-a-note.md?raw";
import skillPublish from "../../../kit/skills/prepare-to-publish.md?raw";
import skillPromote from "../../../kit/skills/promote-the-app.md?raw";
import skillSave from "../../../kit/skills/save-your-work.md?raw";
import skillStart from "../../../kit/skills/start-the-app.md?raw";
import skillNotes from "../../../kit/skills/tell-korvel-what-changed.md?raw";
import skillBrowser from "../../../kit/skills/use-the-browser.md?raw";
import skillTeam from "../../../kit/skills/work-with-your-team.md?raw";

/** Texts by the names of their files, in the order in which they are written. */
type Texts = Record<string, string>;
/**
 * The command stands apart from the templates because it needs the mode of a program and no edit
 * of it is kept.
 */
export type Kit = {
  /** In Korvel's folder. */
  templates: Texts;
  /** Beside it: each kind of assistant reads one of them by itself, and is led there. */
  pointers: Texts;
  /** The assistant's way to ask Korvel for something. */
  command: string;
};

/**
 * Each key is a path below Korvel's folder and also the name under which the manifest keeps the
 * text's hash. A renamed key therefore counts as a new file, and the file under the old name stays
 * where it is. Keys use "/" on every platform, since the guard splits paths there.
 */
const TEMPLATES: Texts = {
  "README.md": readme,
  "ARCHITECTURE.md": architecture,
  "adr/0001-local-first.md": adr1,
  "adr/0002-data-locality.md": adr2,
  "adr/0003-secrets-outside-code.md": adr3,
  "adr/0004-accounts-at-publish.md": adr4,
  "skills/start-the-app.md": skillStart,
  "skills/add-a-table.md": skillTable,
  "skills/prepare-to-publish.md": skillPublish,
  "skills/tell-korvel-what-changed.md": skillNotes,
  "skills/use-the-browser.md": skillBrowser,
  "skills/link-to-a-note.md": skillNoteLink,
  "skills/keep-your-work.md": skillKeep,
  "skills/save-your-work.md": skillSave,
  "skills/promote-the-app.md": skillPromote,
  "skills/work-with-your-team.md": skillTeam,
  "skills/follow-the-korvel-pattern.md": skillPattern,
  "directives/01-shape-the-five-shapes.md": d1,
  "directives/02-data-draw-it-on-paper-first.md": d2,
  "directives/03-environment-run-it-here-first.md": d3,
  "directives/06-exposure-secrets-are-not-code.md": d6,
  "directives/09-handover-fifteen-questions.md": d9,
};

/**
 * Keys are paths from the project's own folder. No hash is kept for these, so a new text here
 * reaches only projects that lack the file.
 */
const POINTERS: Texts = {
  "CLAUDE.md": pointer,
  "AGENTS.md": pointer,
  "GEMINI.md": pointer,
  // On Windows git would otherwise give the command line ends that no shell can read.
  ".gitattributes": "* text=auto eol=lf\n",
};

/**
 * The scaffolder takes a kit as an argument, which lets the tests put a smaller one in its place.
 */
export const KIT: Kit = { templates: TEMPLATES, pointers: POINTERS, command: KORVEL_COMMAND };
