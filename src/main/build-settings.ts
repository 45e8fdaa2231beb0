/** What whoever publishes Korvel sets before building it. A core built for a test brings its own. */
export const BUILD_SETTINGS = {
  /** Whether this copy was installed, and so keeps itself up to date. */
  isPackaged: false,
  github: {
    /** Of its pages, its sign-in and its git addresses. */
    host: "github.com",
    api: "https://api.github.com",
    /** Of Korvel's own entry there. Without one the owner can only paste a token. */
    clientId: "",
  },
  railwayApi: "https://backboard.railway.com/graphql/v2",
  /** The crash-report service's address for Korvel. Without one no report is sent. */
  crashReports: "",
  updates: {
    /**
     * A folder on the web, with a slash at its end. For each kind of computer it has a file such as
     * `linux-x64.json` with `version`, `file`, `digest` (the SHA-256 of that file) and `signature` (the
     * publisher's, of "version digest"). The file is a .tar.gz with one top folder: what `dist` holds,
     * `package.json`, and the packages that the core is not built into.
     */
    address: "",
    /** With which the publisher's signatures are checked, as PEM. */
    publicKey: "",
  },
  /**
   * The SHA-256 digest of each file of the `cloudflared` release that temporary links are made with. A
   * file without one is never fetched.
   */
  cloudflaredDigests: {
    "cloudflared-darwin-arm64.tgz": "",
    "cloudflared-darwin-amd64.tgz": "",
    "cloudflared-linux-amd64": "",
    "cloudflared-linux-arm64": "",
    "cloudflared-linux-armhf": "",
    "cloudflared-windows-amd64.exe": "",
    "cloudflared-windows-386.exe": "",
  },
};

export type BuildSettings = typeof BUILD_SETTINGS;
