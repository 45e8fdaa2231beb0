/** Nobody types so fast. The widget does, when a program prints one question to it after the other. */
const MOST_A_SECOND = 1000;

/** Hands on what is typed into a terminal, and what the widget answers there, as one piece for each moment. */
export function createTyping(write: (data: string) => void) {
  let waiting = "";
  let second = 0;
  let pieces = 0;

  function send(): void {
    write(waiting);
    waiting = "";
  }

  return function type(data: string): void {
    const now = Math.floor(performance.now() / 1000);
    if (now !== second) pieces = 0;
    second = now;
    if (++pieces > MOST_A_SECOND) return;
    if (waiting === "") queueMicrotask(send);
    waiting += data;
  };
}
