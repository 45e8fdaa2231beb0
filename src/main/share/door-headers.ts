import type { IncomingHttpHeaders } from "node:http";

/** What pages are made of. A database may have any other name. */
const PART_OF_PAGE =
  /^[^%?]*\.(?:avif|[cm]?[jt]sx?|css|gif|html?|ico|jpe?g|json|less|m4[av]|map|mov|mp[34]|og[gv]|pdf|png|s[ac]ss|svelte|svg|vue|wasm|wav|web[mp]|woff2?)(?:\?|$)/i;

/** Of a visit, what the app would be told by a browser on this computer. Others it may turn away. */
export function asAtHome(
  address: string,
  headers: IncomingHttpHeaders,
  home: string,
): IncomingHttpHeaders {
  const told: IncomingHttpHeaders = { ...headers, host: home };
  for (const name of ["origin", "referer"] as const) {
    const from = headers[name];
    // Another site's own name stays, by which the app knows a forged request.
    if (!from || !URL.canParse(from) || new URL(from).host !== headers.host) continue;
    told[name] = from.replace(new URL(from).origin, `http://${home}`);
  }
  const left = ["forwarded", "x-forwarded-host", "x-forwarded-port", "x-forwarded-proto"];
  // Only the plain beginning of an answer tells a database.
  if (!PART_OF_PAGE.test(address)) left.push("accept-encoding", "range");
  for (const name of left) delete told[name];
  return told;
}

/** Of the app's answer, what holds for a visitor too. */
export function asOutside(headers: IncomingHttpHeaders, home: string): IncomingHttpHeaders {
  const told = { ...headers };
  delete told.connection;
  const cookies = headers["set-cookie"];
  if (cookies) told["set-cookie"] = cookies.map((cookie) => cookie.replace(/; *domain=[^;]*/i, ""));
  const to = headers.location;
  if (to && URL.canParse(to) && new URL(to).host === home) {
    told.location = to.replace(/^\w+:\/\/[^/?#]*/, "") || "/";
  }
  return told;
}
