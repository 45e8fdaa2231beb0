import { expect, test } from "vitest";
import { programsOnPath } from "../../test/programs-on-path";
import { systemLanguages } from "./system-languages";

const REGISTRY = String.raw`
HKEY_CURRENT_USER\Control Panel\International\User Profile
    Languages    REG_MULTI_SZ    en-US\0fr-CA\0de
`;
const { locale } = Intl.DateTimeFormat().resolvedOptions();

type Desktop = {
  platform: NodeJS.Platform;
  programs?: { [program: string]: string };
  variables?: NodeJS.ProcessEnv;
  languages: string[];
};

test.each<Desktop>([
  { platform: "linux", variables: { LANGUAGE: "fr_CA:en", LANG: "C" }, languages: ["fr-CA", "en"] },
  { platform: "linux", variables: { LANG: "de_DE.UTF-8@euro" }, languages: ["de-DE"] },
  { platform: "linux", variables: { LANG: "C.UTF-8" }, languages: [] },
  {
    platform: "darwin",
    programs: { defaults: `echo '("pt-BR", "zh-Hans-CN", fr)'` },
    languages: ["pt-BR", "zh-Hans-CN", "fr"],
  },
  {
    platform: "win32",
    programs: { reg: `printf %s '${REGISTRY}'` },
    languages: ["en-US", "fr-CA", "de"],
  },
  { platform: "win32", programs: { reg: "exit 1" }, languages: [locale] },
])(
  "on $platform the owner reads $languages",
  ({ platform, programs = {}, variables, languages }) => {
    const environment = { ...programsOnPath(programs), ...variables };
    expect(systemLanguages(environment, platform)).toEqual(languages);
  },
);
