import { QUICK_TUNNEL_DOMAIN } from "../ports/quick-tunnel-domain";

/** The service's own address stands in the same lines. */
const NOT_A_LINK = ["api"];

const ADDRESS = new RegExp(
  `https://([a-z\\d](?:[a-z\\d-]*[a-z\\d])?)\\.${QUICK_TUNNEL_DOMAIN.replace(".", "\\.")}(?![a-z\\d.-])`,
  "gi",
);

/** The link that `cloudflared` has printed in a line. */
export function readShareAddress(line: string): string | null {
  const names = [...line.matchAll(ADDRESS)].map(([, name = ""]) => name.toLowerCase());
  const name = names.find((name) => !NOT_A_LINK.includes(name));
  return name === undefined ? null : `https://${name}.${QUICK_TUNNEL_DOMAIN}`;
}
