const TIMEOUT_MS = 5000;

/** Whether a person finds a page at the port, and not an answer for programs. Never fails. */
export async function showsPage(port: number): Promise<boolean> {
  try {
    const { status, headers, body } = await fetch(`http://localhost:${port}/`, {
      headers: { accept: "text/html" },
      redirect: "manual",
      signal: AbortSignal.timeout(TIMEOUT_MS),
    });
    await body?.cancel();
    const isPage = headers.get("content-type")?.includes("html") || headers.has("location");
    return Boolean(isPage) && status !== 404;
  } catch {
    return false;
  }
}
