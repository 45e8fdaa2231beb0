import { z } from "zod";
import { PROVIDER_LABEL, type ProviderId } from "../../../shared/contract/accounts";
import { oneLine } from "../../../shared/one-line";
import type { TextKey } from "../../../shared/texts/catalogue";
import { inEnglish, t } from "../../../shared/texts/lookup";
import { readAnswer } from "../downloads/read-answer";
import { ProviderError } from "./provider-error";

/** How long a provider may take for one answer. */
const PATIENCE_MS = 60_000;
const MOST_OF_THEIR_WORDS = 300;

/** Anything else cannot travel in a header, so no token holds it. */
const TOKEN = /^[\x21-\x7e]+$/;

const UNREADABLE = {
  github: "main.provider.unreadable",
  railway: "main.provider.railwayUnreadable",
} as const;

const refusalSchema = z.object({ error: z.unknown(), message: z.unknown() }).partial();

export type JsonRequest<Answer extends z.ZodType> = {
  url: string;
  /** What has to come back. */
  answer: Answer;
  method?: "GET" | "POST" | "PUT";
  token?: string;
  headers?: Record<string, string>;
  body?: unknown;
  expectStatus?: readonly number[];
};

type Needs = { fetchImpl: typeof fetch };
export type HttpClient = ReturnType<typeof createHttpClient>;

/** Asks a provider for JSON. Whatever else comes of it is a `ProviderError`. */
export function createHttpClient(provider: ProviderId, { fetchImpl }: Needs) {
  const label = PROVIDER_LABEL[provider];

  async function json<Answer extends z.ZodType>({
    url,
    answer,
    method = "GET",
    token,
    headers = {},
    body,
    expectStatus = [200],
  }: JsonRequest<Answer>): Promise<z.output<Answer>> {
    // The request would fail with a message that quotes it.
    if (token !== undefined && !TOKEN.test(token)) throw refused(401, null);

    const { status, text } = await ask(url, {
      method,
      headers: {
        accept: "application/json",
        ...(body !== undefined && { "content-type": "application/json" }),
        ...(token !== undefined && { authorization: `Bearer ${token}` }),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!expectStatus.includes(status)) throw refused(status, theirOwnWords(text, token));

    const parsed = answer.safeParse(parseJson(text));
    if (parsed.success) return parsed.data;
    throw failure(UNREADABLE[provider], `${label} sent a response Korvel could not read`, status);
  }

  /** What became of a send to Railway is kept in the project, for assistants to read. */
  function failure(key: TextKey, short: string, status: number | null, cause?: unknown) {
    const message = provider === "railway" ? inEnglish(key, { label }) : short;
    return new ProviderError(message, { provider, status, hint: () => t(key, { label }), cause });
  }

  async function ask(url: string, request: RequestInit): Promise<{ status: number; text: string }> {
    try {
      const signal = AbortSignal.timeout(PATIENCE_MS);
      const answer = await fetchImpl(url, { ...request, signal });
      return { status: answer.status, text: await readAnswer(answer) };
    } catch (cause) {
      throw failure("main.provider.unreachable", `Could not reach ${label}`, null, cause);
    }
  }

  function refused(status: number, said: string | null): ProviderError {
    const hint = () => {
      const ours = t(hintFor(status), { label });
      return said ? t("main.provider.hintWithTheirWords", { hint: ours, label, said }) : ours;
    };
    return new ProviderError(`${label} responded with ${status}`, {
      provider,
      status,
      hint,
    });
  }

  return { json };
}

function hintFor(status: number) {
  if (status === 401) return "main.provider.hint.401";
  if (status === 403) return "main.provider.hint.403";
  if (status === 404) return "main.provider.hint.404";
  if (status === 429) return "main.provider.hint.429";
  if (status >= 500) return "main.provider.hint.5xx";
  if (status >= 200 && status < 300) return "main.provider.hint.2xx";
  return "main.provider.hint.other";
}

/** What the provider says about its refusal, unless it repeats the token. */
function theirOwnWords(text: string, token: string | undefined): string | null {
  const { data } = refusalSchema.safeParse(parseJson(text));
  const inner = refusalSchema.safeParse(data?.error).data?.message;
  const said = [inner, data?.error, data?.message].find((words) => typeof words === "string");
  if (typeof said !== "string") return null;

  const words = oneLine(said).trim();
  return token && words.includes(token) ? null : words.slice(0, MOST_OF_THEIR_WORDS);
}

/** Undefined for what is no JSON. */
function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
