/*
 * Checks both cleaners: withoutSecrets with named secrets and known patterns, then
 * cleanSendDetail, which handles Railway settings and JSON tokens first, joins the lines and hands
 * the result to withoutSecrets. A last test feeds in a very long text.
 */
import { expect, test } from "vitest";
import { cleanSendDetail, withoutSecrets } from "./redaction";

/**
 * 21 letters and digits, just over the 20 that the patterns for GitHub's tokens ask for; the case
 * with 19 stays as it is.
 */
const letters = "aB3".repeat(7);

// "abc" is shorter than the four characters that a named secret needs, so only "abcd" is hidden.
// In the authorization cases the quote that closed the name returns after the hidden value, which
// is why the cleaned JSON no longer parses. The last case is trimmed before it is cut, so its
// leading space takes none of the 1500 characters.
test.each([
  // Named secrets
  { text: "abc abcd xabcdx", secrets: ["abc", "abcd"], cleaned: "abc [hidden] x[hidden]x" },
  { text: "$& is a.b+c", secrets: ["a.b+c"], cleaned: "$& is [hidden]" },

  // Authorisation values
  { text: "authorization: bearer x1 refused", cleaned: "Authorization: [hidden] refused" },
  { text: "Proxy-Authorization=x1", cleaned: "Proxy-Authorization: [hidden]" },
  { text: "Authorization:", cleaned: "Authorization: [hidden]" },
  { text: "Authorization: x1\nfatal: no", cleaned: "Authorization: [hidden]\nfatal: no" },
  { text: "Authorization: ApiKey x1 refused", cleaned: "Authorization: [hidden] refused" },
  { text: "Authorization: AWS4-HMAC-SHA256 x1", cleaned: "Authorization: [hidden]" },
  { text: "-H 'Authorization: Basic eDE=' -v", cleaned: "-H 'Authorization: [hidden]' -v" },
  { text: 'authorization = "Bearer x1" no', cleaned: "Authorization: [hidden] no" },
  { text: '{"authorization":"Bearer x1","a":1}', cleaned: '{"Authorization: [hidden]","a":1}' },
  {
    text: String.raw`"{\"authorization\":\"Key x1 x2\",\"a\":1}"`,
    cleaned: String.raw`"{\"Authorization: [hidden]\",\"a\":1}"`,
  },
  { text: '{"authorization":"Bearer x1 x2', cleaned: '{"Authorization: [hidden]"' },

  // Credentials in addresses
  { text: "https://x-access-token:x1@github.com/a", cleaned: "https://[hidden]@github.com/a" },
  { text: '{"x-access-token": "x1 x2"}', cleaned: '{"[hidden]"}' },
  { text: "x-access-token is old", cleaned: "[hidden] is old" },
  { text: "postgres://me:x1@host:5432/db?a=b", cleaned: "postgres://[hidden]@host:5432/db?a=b" },
  { text: "git+ssh://git@host/a", cleaned: "git+ssh://[hidden]@host/a" },
  { text: "https://host/a@b git@host:a/b.git", cleaned: "https://host/a@b git@host:a/b.git" },

  // GitHub's own tokens
  { text: `(ghp_${letters}) gho_${letters}.`, cleaned: "([hidden]) [hidden]." },
  { text: `github_pat_${letters}_${letters}`, cleaned: "[hidden]" },
  { text: `ghp_${"a".repeat(19)}`, cleaned: `ghp_${"a".repeat(19)}` },
  { text: `GHP_${letters} xghp_${letters}`, cleaned: `GHP_${letters} xghp_${letters}` },

  { text: " \n a  b \t", cleaned: "a  b" },
  { text: ` ${"a".repeat(2000)}`, cleaned: "a".repeat(1500) },
])("without secrets: $text", ({ text, secrets = [], cleaned }) => {
  // Most cases name no secrets, so there the patterns alone must find what to hide.
  expect(withoutSecrets(text, secrets)).toBe(cleaned);
});

// A bare `apiToken: x1` stays, since that pattern wants the name in double quotes. After
// `RAILWAY_TOKEN=` the separator also takes spaces, so with an empty setting the next word, "is",
// is hidden in its place.
test.each([
  { text: " It failed.\r\n\n Why? ", cleaned: "It failed. Why?" },
  { text: "railway_token : x1, b", cleaned: "railway_token=[hidden], b" },
  { text: "RAILWAY_API_TOKEN=x1}", cleaned: "RAILWAY_API_TOKEN=[hidden]}" },
  { text: 'RAILWAY_PROJECT_TOKEN="x1 x2" up', cleaned: "RAILWAY_PROJECT_TOKEN=[hidden] up" },
  { text: '{"RAILWAY_TOKEN": "x1"}', cleaned: '{"RAILWAY_TOKEN=[hidden]"}' },
  { text: "RAILWAY_TOKEN= is not set", cleaned: "RAILWAY_TOKEN=[hidden] not set" },
  { text: '{"apiToken" : "x1", "a": "b"}', cleaned: '{"apiToken" : "[hidden]", "a": "b"}' },
  { text: String.raw`{\"token\":\"x1\"}`, cleaned: String.raw`{\"token\":\"[hidden]\"}` },
  { text: '{"access_token":"x1', cleaned: '{"access_token":"[hidden]"' },
  { text: "apiToken: x1", cleaned: "apiToken: x1" },
  { text: "Authorization:\n Bearer\n x1", cleaned: "Authorization: [hidden]" },
])("the detail of a send: $text", ({ text, cleaned }) => {
  expect(cleanSendDetail(text)).toBe(cleaned);
});

test("a long log without a break is cleaned in a moment", () => {
  // 1.2 million characters that could all belong to an address's scheme, with the `://` only at
  // the end: a pattern that began anew at each of them would need time that grows with the square
  // of the length.
  const log = "a.b-c+".repeat(200_000);
  expect(cleanSendDetail(`${log}://me:x1@host`)).toHaveLength(1500);
});
