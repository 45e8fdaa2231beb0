import { mayAct, typedWebAddress } from "./web-address";

export type AppAddress = { address: string; port: number };

/** Where an app on this computer is, from what it printed or else from its project's port. */
export function appAddress(printed: string | null, port: number | null): AppAddress | null {
  if (printed === null && port === null) return null;
  const address = typedWebAddress(printed ?? `localhost:${port}`);
  if (address === null || !mayAct(address)) return null;

  const url = new URL(address);
  const usualPort = url.protocol === "https:" ? 443 : 80;
  return { address, port: Number(url.port || usualPort) };
}

export function isOnApp(pageAddress: string, app: string): boolean {
  return URL.canParse(pageAddress) && new URL(pageAddress).origin === new URL(app).origin;
}
