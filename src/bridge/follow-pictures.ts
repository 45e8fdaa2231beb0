/** Where the shell answers with the pictures of the web views. */
const PICTURES = "https://pictures.invalid/";
/** The next one is asked for while one is being read. */
const AT_ONCE = 2;
const AGAIN_AFTER_MS = 250;

type Needs = { view: number; signal: AbortSignal; show: (picture: Blob) => void };

/** Fetches one picture of a web view after the other. An older one is never shown after a newer. */
export function followPictures({ view, signal, show }: Needs): void {
  let lastShown = 0;

  async function follow(): Promise<void> {
    const answer = await fetch(`${PICTURES}${view}`, { signal, cache: "no-store" });
    const number = Number(answer.headers.get("Picture-Number"));
    const picture = await answer.blob();
    if (number < lastShown) return;
    lastShown = number;
    show(picture);
  }

  async function goOn(): Promise<void> {
    while (!signal.aborted) {
      // The browser's part for requests may have ended, and is started anew.
      await follow().catch(() => new Promise((again) => setTimeout(again, AGAIN_AFTER_MS)));
    }
  }
  for (let times = 0; times < AT_ONCE; times++) void goOn();
}
