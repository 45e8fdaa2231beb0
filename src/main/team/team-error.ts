import { t, tp } from "../../../shared/texts/lookup";
import { hintOf } from "../hint-error";
import { isUnsafeFolderError, saidBy } from "../history/git-failures";
import { ProviderError } from "../providers/provider-error";

type Kind = "failed" | "auth" | "no-access" | "offline" | "rejected" | "local-data";
type More = { raw?: boolean; said?: string; cause?: unknown };

/** Why work with the team's versions did not happen. */
export class TeamError extends Error {
  override name = "TeamError";
  readonly kind: Kind;
  /** The message is git's own words, and not a sentence for the owner. */
  readonly raw: boolean;
  /** What git said, or which setting, addresses or files it is about; in English. */
  readonly said: string;
  readonly #sentence: () => string;

  /** A failure that is kept gives its sentence as a function, which follows the owner's language. */
  constructor(
    kind: Kind,
    sentence: string | (() => string),
    { raw = false, said = "", cause }: More = {},
  ) {
    const say = typeof sentence === "string" ? () => sentence : sentence;
    super(say(), { cause });
    this.#sentence = say;
    this.kind = kind;
    this.raw = raw;
    this.said = said;
  }

  /** What the owner reads. */
  get hint(): string {
    return this.raw ? t("main.team.gitDidNotFinish") : this.#sentence();
  }
}

/** By git's words, which its environment keeps English. The first that fits decides. */
const NETWORK_FAILURES: { words: RegExp; kind: Kind; sentence: () => string }[] = [
  {
    // Where GitHub does not take the token, git would ask for a name, and finds nobody to ask.
    words:
      /authentication failed|error: 403\b|invalid credentials|could not read (?:username|password)|terminal prompts disabled/i,
    kind: "auth",
    sentence: () => t("main.team.auth"),
  },
  {
    words: /repository not found|remote: not found/i,
    kind: "no-access",
    sentence: () => t("main.team.noAccess"),
  },
  {
    words: /requested URL returned error: 3\d\d/i,
    kind: "failed",
    sentence: () => t("main.team.moved"),
  },
  {
    words: /could not resolve host|unable to access 'http|connection timed out|failed to connect/i,
    kind: "offline",
    sentence: () => tp("main.team.offline"),
  },
];

/** For a command that reached for the network. */
export function teamErrorFrom(cause: unknown): TeamError {
  const said = saidBy(cause);
  const known = NETWORK_FAILURES.find(({ words }) => words.test(said));
  if (cause instanceof TeamError || !known) return localErrorFrom(cause);
  return new TeamError(known.kind, known.sentence, { said, cause });
}

export function localErrorFrom(cause: unknown): TeamError {
  if (cause instanceof TeamError) return cause;
  if (isUnsafeFolderError(cause) && hintOf(cause) === null) {
    const { setting } = cause;
    if (setting === undefined) {
      return new TeamError("failed", t("main.checkpoints.unsafeFolder"), { cause });
    }
    const said = `The folder's git setting ${setting}.`;
    return new TeamError("failed", t("main.team.unsafeSettings"), { said, cause });
  }
  if (cause instanceof Error && "hint" in cause && typeof cause.hint === "string") {
    const said = cause.cause === undefined ? "" : saidBy(cause.cause);
    return new TeamError("failed", cause.hint, { said, cause });
  }
  const said = saidBy(cause).trim();
  const firstLine = said.split("\n", 1)[0]?.trim() || "Git could not finish.";
  return new TeamError("failed", firstLine, { raw: true, said, cause });
}

/** For a question that git can't answer. That Korvel does not work with a folder is no answer. */
export function nullUnlessRefused(cause: unknown): null {
  if (cause instanceof TeamError && !cause.raw) throw cause;
  return null;
}

/** For which GitHub has to be connected again. */
export function isRefusedToken(cause: unknown): boolean {
  if (cause instanceof ProviderError) return cause.status === 401;
  return cause instanceof TeamError && cause.kind === "auth";
}
