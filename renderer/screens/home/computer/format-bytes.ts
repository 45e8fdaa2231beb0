import { formatNumber, getLanguage } from "../../../../shared/texts/lookup";

const KB = 1024;
const MB = 1024 * KB;

/** A size in whole numbers, which stays on one line. */
export function formatBytes(bytes: number): string {
  const unit = getLanguage() === "fr" ? "o" : "B";
  return bytes < MB
    ? `${formatNumber(Math.max(1, Math.round(bytes / KB)))}\u00a0K${unit}`
    : `${formatNumber(Math.round(bytes / MB))}\u00a0M${unit}`;
}
