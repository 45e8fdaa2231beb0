const { fetch } = globalThis;

/**
 * Asks a stand-in on this computer, and tells the addresses as if it were the internet. Others that
 * are here too are asked themselves.
 */
export function fetchFrom(standIn: string): typeof globalThis.fetch {
  return async function fetchThere(input, options) {
    const address = new URL(String(input));
    if (address.hostname === "localhost") return fetch(address, options);
    const here = new URL(address.pathname + address.search, standIn);
    const answer = await fetch(here, { ...options, redirect: "manual" });
    const next = answer.headers.get("location");
    if (next !== null) return fetchThere(new URL(next, address), options);
    return Object.defineProperty(answer, "url", { value: address.href });
  };
}
