/*
 * Words a size in steps of 1000: 999 stays in bytes, 1500 becomes 2 KB and 2500000 becomes 2.5 MB
 * in English.
 */
import { formatNumber, t } from "../../../shared/texts/lookup";

const KB = 1000;
const MB = 1000 * KB;

export function formatFileSize(bytes: number): string {
  if (bytes < KB) return t("screens-data.size.bytes", { count: bytes });
  if (bytes < MB) return `${formatNumber(Math.round(bytes / KB))} KB`;
  const oneDecimal = { minimumFractionDigits: 1, maximumFractionDigits: 1 };
  return `${formatNumber(bytes / MB, oneDecimal)} MB`;
}
