export type BadgeTone = "here" | "accent" | "attn" | "muted" | "violet" | "error" | "good";
type FileBadge = { label: string | null; tone: BadgeTone };

const BADGES: { kinds: string[]; label?: string; tone: BadgeTone }[] = [
  { kinds: ["tsx", "jsx"], tone: "here" },
  { kinds: ["ts", "mts", "cts"], label: "TS", tone: "accent" },
  { kinds: ["js", "mjs", "cjs"], label: "JS", tone: "attn" },
  { kinds: ["json"], label: "{}", tone: "attn" },
  { kinds: ["md", "mdx"], label: "MD", tone: "muted" },
  { kinds: ["css", "scss"], label: "CSS", tone: "violet" },
  { kinds: ["html"], label: "<>", tone: "error" },
  { kinds: ["sql"], label: "SQL", tone: "good" },
];

/** The badge of a file by its name. Without a label it is a plain page. */
export function fileIcon(name: string): FileBadge {
  const [, kind = ""] = /\.([^.]*)$/.exec(name.toLowerCase()) ?? [];
  const badge = BADGES.find(({ kinds }) => kinds.includes(kind));
  return badge
    ? { label: badge.label ?? kind.toUpperCase(), tone: badge.tone }
    : { label: null, tone: "muted" };
}
