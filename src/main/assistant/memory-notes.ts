import { readdir } from "node:fs/promises";
import { join } from "node:path";
import { scrubText } from "../../../shared/crash-reports/scrub-text";
import { withoutUnseen } from "../../../shared/without-unseen";
import { guardedFolder } from "../fs/guarded-folder";
import { isFolder } from "../fs/is-folder";

const NOTES_DIR = ".memsearch";
/** In the order of their names they are in that of their beginnings. */
const NOTE = /^\d{4}-\d\d-\d\d \d\d\.\d\d [\w-]+\.md$/;
const MOST_LETTERS = 1200;
const MOST_REMEMBERED = 6000;
const MOST_NOTES = 3;
/** The notes stay with the owner, and may name the owner's folders. */
const PLACES = { home: "", userData: "", hostname: "" };

type Entry = { conversation: string; heading: string; text: string; at: Date };

/** Each conversation has a note of its own, so that two at once don't mix. */
export async function addToNote(projectDir: string, entry: Entry): Promise<void> {
  const ending = ` ${entry.conversation}.md`;
  const { day, time } = localTime(entry.at);
  const begun = (await notesIn(projectDir)).find((name) => name.endsWith(ending));
  const note = begun ?? `${day} ${time.replace(":", ".")}${ending}`;
  const text = `## ${day} ${time} ${entry.heading}\n\n${kept(entry.text)}\n\n`;
  await guardedFolder(projectDir).append(`${NOTES_DIR}/${note}`, text);
}

/** What was noted last, with the newest at the end; nothing where there are no notes. */
export async function lastNotes(projectDir: string): Promise<string> {
  const { read } = guardedFolder(projectDir);
  const names = (await notesIn(projectDir)).slice(-MOST_NOTES);
  const texts = await Promise.all(names.map((name) => read(`${NOTES_DIR}/${name}`)));
  const entries = texts.join("").split(/^(?=## )/m);
  while (entries.length > 1 && entries.join("").length > MOST_REMEMBERED) entries.shift();
  return entries.join("").trim();
}

async function notesIn(projectDir: string): Promise<string[]> {
  const folder = join(projectDir, NOTES_DIR);
  if (!isFolder(folder)) return [];
  return (await readdir(folder)).filter((name) => NOTE.test(name)).sort();
}

function kept(text: string): string {
  const lines = withoutUnseen(text.slice(0, MOST_LETTERS)).split("\n");
  const isWhole = text.length <= MOST_LETTERS;
  return `${lines.map((line) => scrubText(line, PLACES)).join("\n")}${isWhole ? "" : " […]"}`;
}

function localTime(at: Date): { day: string; time: string } {
  const [year, ...rest] = [
    at.getFullYear(),
    at.getMonth() + 1,
    at.getDate(),
    at.getHours(),
    at.getMinutes(),
  ].map((part) => String(part).padStart(2, "0"));
  const [month, date, hours, minutes] = rest;
  return { day: `${year}-${month}-${date}`, time: `${hours}:${minutes}` };
}
