export const HIDDEN = "[hidden]";
const MOST_DETAIL = 1500;
const SHORTEST_SECRET = 4;

/** Texts inside other texts have their quotes escaped. */
const QUOTE = String.raw`\\*["']`;
/** An unclosed value belongs to a text that was cut. */
const QUOTED_VALUE = String.raw`(?<quote>${QUOTE}).*?(?:\k<quote>|$)`;
const SEPARATOR = String.raw`(?<end>${QUOTE})?\s*[:=]\s*`;
/** "Bearer", "ApiKey", "AWS4-HMAC-SHA256": any scheme may stand before the value. */
const SCHEME = String.raw`(?:basic|bearer|token)\s*|[a-z]+\d?(?:-[a-z\d]+)*[^\S\r\n]+`;

const AUTHORIZATION = new RegExp(
  String.raw`authorization${SEPARATOR}(?:${SCHEME})?(?:${QUOTED_VALUE}|[^\s'"]*)`,
  "gim",
);
const ACCESS_TOKEN = new RegExp(
  String.raw`x-access-token(?:${SEPARATOR}(?:${QUOTED_VALUE}|[^\s@'"]*))?`,
  "gim",
);
const RAILWAY_SETTING = new RegExp(
  String.raw`\b(?<name>RAILWAY_(?:API_|PROJECT_)?TOKEN)${SEPARATOR}(?:${QUOTED_VALUE}|[^\s'",}]+)`,
  "gim",
);
const JSON_TOKEN =
  /(?<field>"(?:token|apiToken|accessToken|api_token|access_token)\\*"\s*:\s*(?<quote>\\*"))[^"]*?(?:\k<quote>|$)/gi;
const ADDRESS_CREDENTIALS = /(?<=\b[a-z][a-z\d+.-]*:\/\/)[^\s/@'"]+@/gi;
const GITHUB_TOKEN = /\bgh[pousr]_[A-Za-z\d]{20,}\b/g;
const GITHUB_FINE_GRAINED_TOKEN = /\bgithub_pat_\w{20,}\b/g;

/** The text without what grants access: the named secrets, and whatever looks like one. */
export function withoutSecrets(text: string, secrets: readonly string[]): string {
  return secrets
    .filter((secret) => secret.length >= SHORTEST_SECRET)
    .reduce((cleaned, secret) => cleaned.replaceAll(secret, HIDDEN), text)
    .replace(AUTHORIZATION, `Authorization: ${HIDDEN}$<end>`)
    .replace(ACCESS_TOKEN, `${HIDDEN}$<end>`)
    .replace(ADDRESS_CREDENTIALS, `${HIDDEN}@`)
    .replace(GITHUB_TOKEN, HIDDEN)
    .replace(GITHUB_FINE_GRAINED_TOKEN, HIDDEN)
    .trim()
    .slice(0, MOST_DETAIL);
}

/** As `withoutSecrets`, for what Railway and its tools print; on one line. */
export function cleanSendDetail(detail: string): string {
  const cleaned = detail
    .replace(RAILWAY_SETTING, `$<name>=${HIDDEN}$<end>`)
    .replace(JSON_TOKEN, `$<field>${HIDDEN}$<quote>`)
    .replace(/\s+/g, " ");
  return withoutSecrets(cleaned, []);
}
