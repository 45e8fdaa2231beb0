import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { whyNoEncryption } from "./why-no-encryption";

const file = "D:\\Windows\\System32\\vcruntime140.dll";
const command = "winget install Microsoft.VCRedist.2015+.x64";

test.each([
  { platform: "win32", files: [], sentence: t("main.vault.needsVisualCpp", { command }) },
  { platform: "win32", files: [file], sentence: t("main.vault.noEncryption") },
  { platform: "darwin", files: [], sentence: t("main.vault.noEncryption") },
  { platform: "linux", files: [], sentence: t("main.vault.noEncryption") },
])("$platform with $files: $sentence", ({ platform, files, sentence }) => {
  const exists = (path: string) => files.includes(path);
  const surroundings = { platform, env: { SystemRoot: "D:\\Windows" }, exists };
  expect(whyNoEncryption(surroundings, "x64")).toBe(sentence);
});
