/*
 * Drives the team's git work against a GitHub that runs on this computer, and checks where the
 * token goes, what is refused before anything is sent and which words the owner gets for a
 * failure. Each test begins with `startTeam`, which gives a project folder, the `teamGit` under
 * test and `ran`, the record of the programs with their arguments and environments. The tests then
 * change the folder with plain `git`, or GitHub through its switches and its `before` hook, and
 * call `fetchOrigin` or `push`. What GitHub was shown stands in `github.git.shown`, so an empty
 * list there proves that no request got through.
 */
import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { inspect } from "node:util";
import { expect, onTestFinished, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { startGithub } from "../../../test/github/github";
import { startTeam, TOKEN } from "../../../test/github/team";
import { MOODS } from "../../../test/json-service";
import { programsOnPath } from "../../../test/programs-on-path";
import { temporaryFolder } from "../../../test/temporary-folder";
import { GIT_ENV } from "../history/git-environment";
import type { TeamError } from "./team-error";

/**
 * Basic login sends `name:password` in base64. A search for the bare token would not find it in
 * this form, so both are looked for.
 */
const CREDENTIALS = Buffer.from(`x-access-token:${TOKEN}`).toString("base64");

function holdsToken(text: string | Buffer): boolean {
  return text.includes(TOKEN) || text.includes(CREDENTIALS);
}

/** The arguments of every program that runs on this computer. */
function commandLines(): string[] {
  // Linux keeps a numbered folder for each process, and its `cmdline` holds the arguments with NUL
  // bytes between them. A search therefore finds text within one argument, but no phrase that runs
  // over two.
  return readdirSync("/proc")
    .filter((name) => /^\d+$/.test(name))
    .map((pid) => {
      // A process can end between the listing and the reading, and the read then throws. One that
      // is gone must not break the snapshot of the others.
      try {
        return readFileSync(`/proc/${pid}/cmdline`, "utf8");
      } catch {
        return "";
      }
    });
}

test("the token is shown to GitHub, and to nobody and nothing else", async () => {
  const logged = vi.spyOn(console, "error").mockImplementation(() => {});
  const { github, folder, teamGit, ran, commit, sent } = await startTeam();
  const seen: string[] = [];
  // The hook runs while GitHub handles a request, so git and its helper are still alive and their
  // arguments can be read. A snapshot after the fetch would come too late.
  github.git.before = () => void seen.push(...commandLines());
  const failures: unknown[] = [];

  // The new version is on `menu` and leaves `main` where it was, so the push below is not rejected
  // for being behind.
  github.git.addVersion("ana/shop", { "b.txt": "1" }, { branch: "menu" });
  await teamGit.fetchOrigin(folder);
  const mine = commit({ "a.txt": "2" });
  expect(await teamGit.push(folder, "main")).toBe("pushed");
  expect(sent()).toBe(mine);
  // From here on both calls fail, because what an error carries with it is searched for the token
  // as well.
  github.git.forbidden = ["ana"];
  await teamGit.fetchOrigin(folder).catch((failure) => failures.push(failure));
  await teamGit.push(folder, "main").catch((failure) => failures.push(failure));

  expect(github.git.shown.length).toBeGreaterThan(4);
  // The set has one entry only if each request carried this same header. A request without it
  // would add `undefined`.
  expect(new Set(github.git.shown)).toEqual(new Set([`Basic ${CREDENTIALS}`]));
  // The whole environment is searched as text, so the name of the variable does not matter. Any
  // other program that was given the token would show up in the list as `undefined`.
  const given = ran.filter(({ env }) => holdsToken(JSON.stringify(env)));
  expect(given.map(({ args }) => args.find((arg) => /^(?:fetch|push)$/.test(arg)))).toEqual([
    "fetch",
    "push",
    "fetch",
    "push",
  ]);

  // Proves that the snapshots caught git's HTTPS helper at work. Without this, a `seen` that had
  // missed it would pass the last check too.
  expect(seen.some((line) => line.includes("remote-https"))).toBe(true);
  // The listing goes down into `.git` as well, so settings, logs and refs are read along with the
  // app's own files.
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((file) => file.isFile())
    .map((file) => readFileSync(join(file.parentPath, file.name)));
  expect(failures).toHaveLength(2);
  // `inspect` stops after two levels by default. The greater depth reaches the causes inside
  // causes.
  const told = [...failures, ...logged.mock.calls].map((one) => inspect(one, { depth: 9 }));
  const places = [...seen, ...files, ...told, ...ran.map(({ args }) => args.join(" "))];
  expect(places.filter(holdsToken)).toEqual([]);
});

test("another server is asked without the token, whatever its address looks like", async () => {
  const { folder, teamGit, ran } = await startTeam();
  const other = await startGithub();
  for (const address of [`${other.address}/ana/shop.git`, "https://localhost%0a/ana/shop"]) {
    git(folder, "remote", "set-url", "origin", address);
    await expect(teamGit.fetchOrigin(folder)).rejects.toMatchObject({ name: "TeamError" });
  }
  // One entry, and it is `undefined`: the other server was asked once, for the first address, and
  // got no login. The second address brought no request here.
  expect(other.git.shown).toEqual([undefined]);
  expect(ran.filter(({ env }) => holdsToken(JSON.stringify(env)))).toEqual([]);
});

test("nobody sends git, with the token, on to another server", async () => {
  const { github, folder, teamGit } = await startTeam();
  const other = await startGithub();
  // GitHub now answers with a redirect. Git's message for a 3xx status is matched in
  // `teamErrorFrom`, which gives the kind `failed` and the sentence about the move.
  github.git.movedTo = other.address;
  const refusal = { kind: "failed", hint: t("main.team.moved") };
  await expect(teamGit.fetchOrigin(folder)).rejects.toMatchObject(refusal);
  await expect(teamGit.push(folder, "main")).rejects.toMatchObject(refusal);
  expect(other.git.shown).toEqual([]);
});

test("what keeps git from GitHub is told in the owner's words", async () => {
  const { github, folder, teamGit, account } = await startTeam();
  // The order counts, since each step starts from what the earlier ones left behind. The third
  // puts the good token back, the fourth lifts the ban, and the last two keep the address that the
  // fourth has set.
  const troubles = {
    "no token": () => {
      account.token = null;
    },
    "a token that has run out": () => {
      account.token = "ghp_old";
    },
    "a token that may not": () => {
      account.token = TOKEN;
      github.git.forbidden = ["ana"];
    },
    "an app that the account can't see": () => {
      github.git.forbidden = [];
      // The name holds the digits of a status on purpose. The pattern for a refused login wants
      // `error: 403`, so an address with `403.git` in it does not count, and the answer stays
      // `no-access`.
      git(folder, "remote", "set-url", "origin", `${github.address}/ana/403.git`);
    },
    "no connection": () => {
      github.mood = MOODS["no answer"];
    },
    "trouble at GitHub": () => {
      github.mood = MOODS.trouble;
    },
  };
  const told: Record<string, unknown> = {};
  for (const [trouble, begin] of Object.entries(troubles)) {
    begin();
    const tell = ({ kind, hint }: TeamError) => `${kind}: ${hint}`;
    const fetched = await teamGit.fetchOrigin(folder).then(() => "done", tell);
    // Fetch and push have to tell the same. A push that went through would give `pushed`, which
    // never equals what the fetch gave.
    expect(await teamGit.push(folder, "main").catch(tell)).toBe(fetched);
    told[trouble] = fetched;
  }
  expect(told).toEqual({
    "no token": "auth: Connect GitHub again.",
    "a token that has run out": "auth: Connect GitHub again.",
    "a token that may not": "auth: Connect GitHub again.",
    "an app that the account can't see":
      "no-access: Your GitHub account can't see this app on GitHub. Ask its owner to add you.",
    "no connection": "offline: GitHub can't be reached. Your work is safe on this Mac.",
    "trouble at GitHub": "offline: GitHub can't be reached. Your work is safe on this Mac.",
  });
});

test("a network's own page in GitHub's place is no GitHub without branches", async () => {
  const { github, folder, teamGit } = await startTeam();
  github.git.addVersion("ana/shop", { "b.txt": "1" }, { branch: "menu" });
  await teamGit.fetchOrigin(folder);
  const known = git(folder, "for-each-ref", "refs/remotes");
  github.mood = MOODS["a page to sign in on"];
  await expect(teamGit.fetchOrigin(folder)).rejects.toMatchObject({ kind: "offline" });
  // An answer that is not git's says nothing about which branches are gone, so those known from
  // the first fetch have to stay exactly as they were.
  expect(git(folder, "for-each-ref", "refs/remotes")).toBe(known);
});

test("nothing is asked of GitHub while the folder's settings change how git connects", async () => {
  const { github, folder, teamGit } = await startTeam();
  const settings = {
    "http.proxy": "http://127.0.0.1:9",
    [`http.${github.address}.sslVerify`]: "false",
    "url.https://evil.test/.insteadOf": github.address,
    "core.sshCommand": "evil",
    "remote.origin.proxy": "http://127.0.0.1:9",
    "remote.origin.uploadPack": "evil",
    "credential.helper": "evil",
    "protocol.allow": "always",
  };
  // Each setting is there alone and is taken out again before the next, so each has to be refused
  // by itself and not thanks to another one.
  for (const [key, value] of Object.entries(settings)) {
    git(folder, "config", key, value);
    const failure = await teamGit.fetchOrigin(folder).catch((error) => error);
    expect(failure).toMatchObject({ kind: "failed", hint: t("main.team.unsafeSettings") });
    const said = `The folder's git setting ${key} (scope: local).`;
    // Git gives the section and the last part of a setting's name in lower case, `sslVerify` as
    // `sslverify`, so the case is left out of the comparison.
    expect(failure.said.toLowerCase()).toBe(said.toLowerCase());
    await expect(teamGit.push(folder, "main")).rejects.toThrow(t("main.team.unsafeSettings"));
    git(folder, "config", "--unset", key);
  }
  // Eight settings with a fetch and a push each make sixteen attempts, and none reached GitHub.
  expect(github.git.shown).toEqual([]);
  git(folder, "config", "core.sshCommand", "");
  await teamGit.fetchOrigin(folder);
});

test("nothing is asked of GitHub when its settings change while the token is read", async () => {
  const { github, folder, teamGit, account } = await startTeam();
  const changeSettings = () => {
    git(folder, "config", "http.proxy", "http://127.0.0.1:9");
    return TOKEN;
  };
  // The getter changes the folder at the moment when the token is read. A look at the settings
  // before that finds nothing wrong, so the refusal has to come from one that is made afterwards.
  Object.defineProperty(account, "token", { get: changeSettings });
  await expect(teamGit.fetchOrigin(folder)).rejects.toThrow(t("main.team.unsafeSettings"));
  expect(github.git.shown).toEqual([]);
});

test("what a program for the cloud puts between the branches is in nobody's way", async () => {
  const { github, folder, teamGit, sent } = await startTeam();
  for (const place of ["refs", "refs/heads", "refs/remotes/origin"]) {
    // Git takes a file below `refs` for a ref, and this one holds no version's id. The fetch has
    // to get past it in all three places.
    writeFileSync(join(folder, ".git", place, "desktop.ini"), "[.ShellClassInfo]\r\n");
  }
  github.git.addVersion("ana/shop", { "a.txt": "2" });
  await teamGit.fetchOrigin(folder);
  expect(git(folder, "rev-parse", "origin/main")).toBe(sent());
});

test("an app whose address is for SSH is fetched with the owner's own keys, and never sent", async () => {
  const { github, folder, teamGit, ran } = await startTeam();
  const asked = join(temporaryFolder(), "asked");
  const { PATH } = GIT_ENV;
  // `GIT_ENV` is shared by the whole module. Unless the old `PATH` comes back, later tests would
  // run the replaced `ssh`.
  onTestFinished(() => void Object.assign(GIT_ENV, { PATH }));
  // Runs on this computer what it would run on the other one.
  const ssh = `echo "$@" > '${asked}'\nfor last; do :; done\nexec sh -c "$last"`;
  // The loop leaves the last argument in `last`. That is the command meant for the other computer,
  // and `sh -c` runs it here, so no SSH server is needed.
  Object.assign(GIT_ENV, programsOnPath({ ssh }));

  git(folder, "remote", "set-url", "origin", `git@localhost:${github.git.placeOf("ana/shop")}`);
  github.git.addVersion("ana/shop", { "b.txt": "1" });
  await teamGit.fetchOrigin(folder);
  expect(git(folder, "show", "origin/main:b.txt")).toBe("1");
  // Batch mode keeps `ssh` from asking for a password, which nobody could answer here.
  expect(readFileSync(asked, "utf8")).toMatch(/^-oBatchMode=yes .*git@localhost/);
  expect(ran.filter(({ env }) => holdsToken(JSON.stringify(env)))).toEqual([]);
  await expect(teamGit.push(folder, "main")).rejects.toThrow(t("main.team.onlyGithub"));
});

test("versions go to GitHub alone, and only without the app's data", async () => {
  const { github, address, folder, teamGit, commit, sent } = await startTeam();
  const before = sent();
  // Gives back the failure instead of throwing it. Should a push go through, the result is
  // `pushed`, and the comparison with a refusal fails.
  const refusal = (branch = "main") => teamGit.push(folder, branch).catch((error) => error);

  // Only the address for sending changes, and the one for fetching still leads to GitHub. A check
  // of the latter alone would let this through.
  git(folder, "remote", "set-url", "--push", "origin", "https://evil.test/ana/shop.git");
  expect(await refusal()).toMatchObject({
    hint: t("main.team.onlyGithub"),
    said: `Korvel sends only to ${github.address}/ addresses; this app's online address for sending is https://evil.test/ana/shop.git.`,
  });
  git(folder, "remote", "set-url", "--push", "origin", address);

  // Git lists the same content once, under the name that comes first.
  commit({ "data/App.SQLITE": "rows", "a-copy.txt": "rows" });
  // Taking the file out in a later version leaves it in the earlier one, which a push would send
  // too. So all versions on their way out count, not just the newest.
  git(folder, "rm", "--quiet", "data/App.SQLITE");
  git(folder, "commit", "--message", "Without data");
  expect(await refusal()).toMatchObject({
    kind: "local-data",
    hint: t("main.team.sentVersionsHoldData", { files: "data/App.SQLITE" }),
  });
  // The folder still holds versions with data, which would be refused with another hint. Getting
  // the one about the name shows that the name is checked first. Git would read `-f` as an option.
  for (const name of ["", "-f"]) {
    expect(await refusal(name)).toMatchObject({ hint: t("main.team.badBranchName", { name }) });
  }
  expect(sent()).toBe(before);

  // What GitHub has already is no reason to keep the rest back.
  github.git.addVersion("ana/shop", { "old.db": "rows" });
  await teamGit.fetchOrigin(folder);
  // The reset drops the local versions with data. What is left to send is one version, which only
  // takes away the `old.db` that GitHub already has.
  git(folder, "reset", "--quiet", "--hard", "origin/main");
  git(folder, "rm", "--quiet", "old.db");
  git(folder, "commit", "--message", "Without data");
  expect(await teamGit.push(folder, "main")).toBe("pushed");
});

test("a protected branch and a faster teammate are answers", async () => {
  const { github, folder, teamGit, commit, sent } = await startTeam();
  const mine = commit({ "a.txt": "mine" });
  // Lets the fetching requests pass and waits for the push. The hook then removes itself and puts
  // a teammate's version on `main` just before ours arrives.
  github.git.before = (service) => {
    if (service !== "git-receive-pack") return;
    github.git.before = null;
    github.git.addVersion("ana/shop", { "b.txt": "theirs" });
  };
  expect(await teamGit.push(folder, "main")).toBe("rejected");

  github.git.protectMain("ana/shop");
  // Goes straight to the repository's place on disk, without `teamGit`, and shows that the
  // protection covers `main` and not other branches.
  git(folder, "push", "--quiet", "--force", github.git.placeOf("ana/shop"), "main:other");
  expect(sent("other")).toBe(mine);
  await teamGit.fetchOrigin(folder);
  // After the rebase our version sits on top of the teammate's, so being behind is no longer a
  // reason. Only the protection is left, and the answer changes from `rejected` to `protected`.
  git(folder, "rebase", "--quiet", "origin/main");
  expect(await teamGit.push(folder, "main")).toBe("protected");
});
