/** How long nothing at all may arrive. */
const PATIENCE_MS = 60_000;

/** Ends the request when the other side falls silent, and when the work is done or has failed. */
export async function patiently<Answer>(
  work: (signal: AbortSignal, heardFromIt: () => void) => Promise<Answer>,
): Promise<Answer> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), PATIENCE_MS);
  try {
    return await work(request.signal, () => timer.refresh());
  } finally {
    clearTimeout(timer);
    request.abort();
  }
}
