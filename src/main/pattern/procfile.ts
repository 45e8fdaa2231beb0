import { linesOf } from "./lines-of";

type Procfile = { web: string | null; release: string | null };

/** How an app starts, and what runs before that wherever it is put online. */
export function procfileLines(text: string | null): Procfile {
  const commands = new Map<string, string>();
  for (const line of linesOf(text)) {
    const [, name, written = ""] = /^\s*([\w-]+)\s*:(.*)/s.exec(line) ?? [];
    const command = written.trim();
    if (name && command && !commands.has(name)) commands.set(name, command);
  }
  return { web: commands.get("web") ?? null, release: commands.get("release") ?? null };
}
