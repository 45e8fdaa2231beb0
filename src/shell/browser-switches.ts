type Needs = {
  platform: NodeJS.Platform;
  isRoot: boolean;
  /** What the caller adds, such as a debugging port for tests. */
  more: string[];
};

/** The sandbox does not work for root, and without the second switch the browser says so in a bar. */
export function switchesFor({ isRoot }: { isRoot: boolean }): string[] {
  return isRoot ? ["--no-sandbox", "--test-type"] : [];
}

/** How the browser is started. It keeps its sandbox and opens no port. */
export function browserSwitches({ platform, isRoot, more }: Needs): string[] {
  return [
    "--no-first-run",
    "--no-default-browser-check",
    "--hide-crash-restore-bubble",
    "--disable-background-networking",
    "--disable-component-update",
    "--disable-sync",
    // A program that prints would have to wait for a terminal that nobody sees.
    "--disable-background-timer-throttling",
    // The first error that a script makes, even unthrown, would cost reading all of the script again.
    "--js-flags=--no-enable-lazy-source-positions",
    // The profile holds no passwords, so opening it must not ask for the system's keyring.
    ...(platform === "darwin" ? ["--use-mock-keychain"] : []),
    ...(platform === "linux" ? ["--password-store=basic", "--class=Korvel"] : []),
    ...switchesFor({ isRoot }),
    ...more,
  ];
}
