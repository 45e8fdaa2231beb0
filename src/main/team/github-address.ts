/** Where a repository is on GitHub. */
export type GithubRemote = { owner: string; name: string };
export type GithubAddresses = ReturnType<typeof createGithubAddresses>;

const OWNER = "(?<owner>[A-Za-z0-9-]+)";
/** As short as possible, so that the ending is never part of it. */
const NAME = String.raw`(?<name>[\w.-]+?)`;

/** Tells the addresses of repositories on GitHub from all others, and writes them in one form. */
export function createGithubAddresses(host: string) {
  const web = `https://${host}`;
  const [start, sshStart] = [`${web}/`, `git@${host}:`].map((text) => text.replaceAll(".", "\\."));
  const httpsForm = new RegExp(`^${start}${OWNER}/${NAME}(?:\\.git)?/?$`);
  const sshForm = new RegExp(`^${sshStart}${OWNER}/${NAME}(?:\\.git)?$`);
  const anyRepository = new RegExp(`^${start}[^/]+/[^/]+/?$`);

  function parseGithubRemote(address: string): GithubRemote | null {
    const trimmed = address.trim();
    const { owner, name } = (httpsForm.exec(trimmed) ?? sshForm.exec(trimmed))?.groups ?? {};
    return owner && name ? { owner, name } : null;
  }

  return {
    web,
    parseGithubRemote,
    githubHttpsUrl: (owner: string, name: string) => `${web}/${owner}/${name}.git`,
    /** The only addresses that Korvel sends to. */
    isGithubHttps: (address: string) =>
      address.trim().startsWith("https://") && parseGithubRemote(address) !== null,
    /** Whether git may show the owner's token there. */
    mayHaveToken: (address: string) => anyRepository.test(address) && !hidesControls(address),
  };
}

/** Once decoded, a line break would begin a header or a question of its own. */
function hidesControls(address: string): boolean {
  try {
    return /\p{Cc}/u.test(decodeURIComponent(address));
  } catch {
    return true;
  }
}
