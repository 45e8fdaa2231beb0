import { setTimeout as pause } from "node:timers/promises";
import type { PlaceDbTarget } from "../../../shared/contract/place-data";
import { isMissing } from "../system/run-program";
import type { RailwayCli } from "./railway-cli";
import { RailwayTunnelError } from "./railway-tunnel-error";

const TUNNEL_READY_TIMEOUT_MS = 15_000;
/** A piece of the tool's output may end within the address, so it is whole only before white space. */
const CONNECTION_URL_PATTERN = /postgres(?:ql)?:\/\/\S+(?=\s)/;
const MOST_REMEMBERED = 10_000;
const RAILWAY_REFUSED_PATTERN =
  /open failed: connect failed|port forwarding rides your|closed by remote host/i;

type Tool = Awaited<ReturnType<RailwayCli["connect"]>>;
type Tunnel = {
  connectionString: string;
  target: PlaceDbTarget;
  close: () => void;
  /** Railway may say only after a failed connection that it refuses it. */
  refusedWithin: (ms: number) => Promise<boolean>;
};

/** Waits until the tool has made its way to a database. It fails with `RailwayTunnelError`. */
export async function openTunnel({ child, end: close, cwd, ifMissing }: Tool): Promise<Tunnel> {
  let refuse = () => {};
  const refused = new Promise<true>((resolve) => {
    refuse = () => resolve(true);
  });

  const connectionString = new Promise<string>((resolve, reject) => {
    const fail = (reason: RailwayTunnelError["reason"]) => reject(new RailwayTunnelError(reason));
    const timer = setTimeout(() => fail("cannot-open"), TUNNEL_READY_TIMEOUT_MS);
    child.once("error", (cause) => fail(isMissing(cause, { cwd }) ? ifMissing : "cannot-open"));
    child.once("close", () => {
      clearTimeout(timer);
      fail("cannot-open");
    });
    for (const output of [child.stdout, child.stderr]) {
      let said = "";
      output.setEncoding("utf8").on("data", (piece: string) => {
        // It goes on talking for as long as the tunnel is open.
        said = (said + piece).slice(-MOST_REMEMBERED);
        if (RAILWAY_REFUSED_PATTERN.test(said)) {
          refuse();
          fail("railway-refused");
        }
        const [address] = CONNECTION_URL_PATTERN.exec(said) ?? [];
        if (address !== undefined) resolve(address);
      });
    }
  });

  try {
    const address = await connectionString;
    return {
      connectionString: address,
      target: targetOf(address),
      close,
      refusedWithin: (ms) => Promise.race([refused, pause(ms, false)]),
    };
  } catch (cause) {
    close();
    throw cause;
  }
}

function targetOf(address: string): PlaceDbTarget {
  const { hostname: host, port } = URL.canParse(address)
    ? new URL(address)
    : { hostname: "", port: "" };
  if (host && port) return { host, port: Number(port) };
  throw new RailwayTunnelError("cannot-open");
}
