import { isLoopbackHost } from "../../../shared/loopback";

const HAS_SCHEME = /^[a-z][a-z\d+.-]*:/i;
const HOST_AND_PORT = /^[^\s:/?#]+:\d+(?:$|[/?#])/;

/** The address as browsers write it, or null when it doesn't lead to a place on the web. */
export function webAddressOf(raw: string): string | null {
  if (!URL.canParse(raw)) return null;
  const { protocol, href } = new URL(raw);
  return protocol === "http:" || protocol === "https:" ? href : null;
}

export function isWebAddress(address: string): boolean {
  return webAddressOf(address) !== null;
}

/** Reads what a person types into an address bar, where "localhost:3000" needs nothing in front. */
export function typedWebAddress(typed: string): string | null {
  const text = typed.trim();
  const isWhole = HAS_SCHEME.test(text) && !HOST_AND_PORT.test(text);
  return webAddressOf(isWhole ? text : `http://${text}`);
}

/** Whether an address is a page on this computer, the only kind on which the assistant may act. */
export function mayAct(address: string): boolean {
  return isWebAddress(address) && isLoopbackHost(new URL(address).hostname);
}

/** The port of an address on this computer, and null for any other. */
export function localPortOf(address: string): number | null {
  if (!mayAct(address)) return null;
  const { port, protocol } = new URL(address);
  return Number(port || (protocol === "https:" ? 443 : 80));
}
