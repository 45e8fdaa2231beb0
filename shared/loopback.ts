/** Whether a host name, as an address holds it, is this computer itself. */
export function isLoopbackHost(hostname: string): boolean {
  const host = hostname
    .toLowerCase()
    .replace(/^\[(.*)\]$/, "$1")
    .replace(/\.$/, "");
  if (host === "localhost" || host === "::1" || isIpv4Loopback(host)) return true;

  const mapped = /^::ffff:(.*)$/.exec(host)?.[1] ?? "";
  return isIpv4Loopback(mapped) || /^7f[\da-f]{2}:[\da-f]{1,4}$/.test(mapped);
}

function isIpv4Loopback(host: string): boolean {
  const parts = host.split(".");
  return (
    parts.length === 4 &&
    parts[0] === "127" &&
    parts.every((part) => /^\d{1,3}$/.test(part) && Number(part) <= 255)
  );
}
