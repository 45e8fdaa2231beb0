import type { ShareState } from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";
import { readShareAddress } from "./read-share-address";
import { startTheProgram } from "./start-the-program";
import type { VisitorsDoor } from "./visitors-door";

const LOOK_EVERY_MS = 3000;

/** What the program says when a link has come to nothing. */
const ENDINGS = [
  { words: /\bUnable to reach the origin service\b/, state: "nothing-getting-through" },
  { words: /\binitial tunnel connection failed\b/, state: "could-not-join-up" },
] as const;
/** The program ends then, and its number tells nobody why. */
const CANNOT_ASK = /\bfailed to request quick Tunnel: Post\b/;
const JOINED_UP = /\bRegistered tunnel connection\b/;

type Needs = {
  programPath: string;
  /** What visitors get to see. It closes with the link. */
  door: VisitorsDoor;
  /** Why the link has nothing left to open; null while it has. */
  whyOver: () => Promise<ShareState | null>;
  /** Told of everything that the link goes through after "making-link", up to its end. */
  tell: (state: ShareState) => void;
};

/** Makes one link and watches over it. The answer closes it, and resolves when nobody can use it. */
export function openLink({ programPath, door, whyOver, tell }: Needs): () => Promise<void> {
  // All three have to be there before the address is worth giving away. They come in any order.
  const seen = { address: null as string | null, joinedUp: false, appAnswers: false };
  let closing: Promise<void> | null = null;

  const stop = startTheProgram({
    programPath,
    origin: door.origin,
    onLine: hear,
    onEnded: (detail) => end({ state: "could-not-make-one", detail }),
  });
  const heartbeat = setInterval(look, LOOK_EVERY_MS).unref();
  look();

  function hear(line: string): void {
    const ending = ENDINGS.find(({ words }) => words.test(line));
    if (ending) end({ state: ending.state });
    else if (CANNOT_ASK.test(line)) {
      end({ state: "could-not-make-one", detail: t("main.share.offline") });
    } else if (JOINED_UP.test(line)) see({ joinedUp: true });
    else see({ address: seen.address ?? readShareAddress(line) });
  }

  async function look(): Promise<void> {
    const ending = await whyOver();
    if (ending) end(ending);
    else see({ appAnswers: true });
  }

  function see(news: Partial<typeof seen>): void {
    if (closing) return;
    const { address, joinedUp, appAnswers } = Object.assign(seen, news);
    const isLive = address !== null && joinedUp && appAnswers;
    tell(isLive ? { state: "live", address } : { state: "making-link" });
  }

  function end(state: ShareState): void {
    if (closing) return;
    close();
    tell(state);
  }

  function close(): Promise<void> {
    clearInterval(heartbeat);
    closing ??= stop().finally(door.close);
    return closing;
  }

  return close;
}
