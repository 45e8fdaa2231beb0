import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { isOnPath } from "../scripts/prepare.mjs";
import { median } from "./median";

/** A terminal tells where its cursor stands only once it has taken all that came before. */
const PRINT_AND_WAIT = `
stty -echo -icanon
for round in 1 2 3 4 5; do
  start=$(date +%s%N); cat "$0"; printf '\\033[6n'; read -r -d R; end=$(date +%s%N)
  echo $(( (end - start) / 1000000 )) >> "$0.gnome"
done`;

/** How long GNOME's own terminal takes to show a file; null where it is not installed. */
export function timeOfGnomeTerminal(file: string): number | null {
  if (!["gnome-terminal", "dbus-run-session"].every(isOnPath)) return null;
  const terminal = ["gnome-terminal", "--wait", "--", "bash", "-c", PRINT_AND_WAIT, file];
  execFileSync("dbus-run-session", ["--", ...terminal], { stdio: "ignore" });
  return median(readFileSync(`${file}.gnome`, "utf8").trim().split("\n").map(Number));
}
