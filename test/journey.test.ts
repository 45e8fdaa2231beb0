/*
 * Plays one long story against the built application: a person starts with an empty folder, gets
 * an app, undoes a bad change, shares it, sends it to Dev and Live, and comes back the next day.
 * anasComputer starts the services she meets on this computer and hands their addresses to Korvel
 * through its environment. The test drives Korvel's window with Playwright, and looks into the app
 * that is shown there by the korvel command in her folder. Each step builds on the files, versions
 * and sign-ins of those before it, so their order matters.
 */
import { ok } from "node:assert/strict";
import { execFile } from "node:child_process";
import { mkdirSync, readFileSync } from "node:fs";
import { delimiter, join } from "node:path";
import { promisify } from "node:util";
import { expect, onTestFinished, test } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { PRINTED, standInCloudflared } from "./cloudflared";
import { startGithub } from "./github/github";
import { TOKEN } from "./github/team";
import { startNpmRegistry } from "./journey/npm-registry";
import { runSentApp } from "./journey/run-sent-app";
import { startKorvel } from "./korvel";
import { packNode, serveNodeSite } from "./node-site";
import { startPostgres } from "./postgres-cluster";
import { computerWithoutNode } from "./programs-on-path";
import { startRailway } from "./railway/railway";
import { startRailwayTool } from "./railway/railway-tool";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

/** Ana's computer has an assistant, an empty folder, and nothing that an app could run on. */
async function anasComputer() {
  // Everything of hers lies under this one home, so a second start of Korvel with the same home
  // finds what the first one left.
  const home = temporaryFolder();
  const folder = join(home, "Documents", "Bakery");
  mkdirSync(folder, { recursive: true });
  const nodeSite = await serveNodeSite(packNode(temporaryFolder()));
  onTestFinished(nodeSite.stop);
  const github = await startGithub({ approvals: [{ access_token: TOKEN }] });
  const cloudflared = await standInCloudflared();
  cloudflared.putInto(join(home, ".config", "Korvel", "share"));
  const railway = await startRailway();
  const tool = await startRailwayTool(railway.state);
  const npm = await startNpmRegistry();
  const programs = computerWithoutNode(home, {
    claude: `exec '${process.execPath}' '${join(root, "test", "journey", "claude.mjs")}'`,
    railway: `exec '${tool.path.split(delimiter)[0]}/railway' "$@"`,
    // The desktop's own window in which a folder is chosen.
    zenity: `echo '${folder}'`,
  });
  // The services are running before this is put together, because their addresses and ports are
  // known only then.
  const env = {
    ...programs,
    ...npm,
    ...(await startSecretService()).env,
    KORVEL_TEST_INTERNET: nodeSite.address,
    KORVEL_TEST_BUILD: JSON.stringify({ github: github.settings, railwayApi: railway.api }),
  };

  // The command lies inside her project, so it can be called only once the project has been set
  // up. It rejects if the program ends with an error, and herAppShows leaves that to until.
  const run = promisify(execFile);
  /** What the assistant's command answers. */
  const korvel = async (...args: string[]) =>
    (await run(join(folder, ".korvel", "bin", "korvel"), args)).stdout;
  return {
    folder,
    github: github.git,
    korvel,
    npm,
    railway: railway.state,
    links: cloudflared.runs,
    // A function and not a running application, since the story starts Korvel twice with the same
    // home and environment.
    openKorvel: () => startKorvel({ home, env }),
  };
}

test("Ana goes from an empty folder to an app that others use", async () => {
  const { folder, github, korvel, npm, railway, links, openKorvel } = await anasComputer();
  const firstDay = openKorvel();
  const page = await firstDay.window();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const open = (name: string) => page.getByRole("tab", { name, exact: true }).click();
  const told = (words: string) => page.getByText(words).first().waitFor();
  const herAppShows = (words: string) =>
    until(async () => expect(await korvel("read")).toContain(words));
  async function say(wish: string) {
    await page.getByRole("textbox", { name: "Session 1" }).focus();
    await page.keyboard.type(`${wish}\r`);
  }
  // The app measures its input from the corner of its own page, but the mouse counts from the
  // corner of the window, so the place of the pane is added. With a pane at 400, 80 and an input
  // at 20, 120 the click lands on 430, 210; the 10 moves it from the very corner into the input.
  async function pressInHerApp(selector: string) {
    const box = `document.querySelector("${selector}").getBoundingClientRect()`;
    const { x, y } = JSON.parse(await korvel("eval", `JSON.stringify(${box})`));
    const pane = await page.locator("html > div").boundingBox();
    await page.mouse.click((pane?.x ?? 0) + x + 10, (pane?.y ?? 0) + y + 10);
  }

  // She has an empty folder, and Korvel gets what an app runs on.
  await button("Start something new").click();
  // No real dialog opens: the zenity of this computer prints the Bakery folder at once.
  await button("Choose folder…").click();
  await button("Add").click();
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  await button("Set this up for me").click();
  await told("This computer has what your app needs.");

  // She says what she wants, and sees its first screen.
  await button("Start with Claude").click();
  await told("Welcome to Claude Code!");
  // claude.mjs goes by single words: "customers" here and "pink" further down choose what it does.
  // Another wording without them would change nothing in the project.
  await say("I want to keep a list of my customers");
  // The assistant prints this after it has installed, migrated and saved, so the app isn't started
  // half written.
  await told("That is done.");
  await button("Start my app").click();
  await herAppShows("My customers");

  // She uses it as others will, and sees what it keeps.
  await pressInHerApp("input");
  await page.keyboard.type("Ida Baker\r");
  await herAppShows("Ida Baker");
  await open("Your data");
  await button("customers").click();
  await page.getByRole("gridcell", { name: "Ida Baker" }).waitFor();

  // A wish goes wrong. She goes back, and no customer is lost.
  await say("Paint the page pink");
  // Waits for the page and not for "That is done.", which the first wish has already brought to
  // the window.
  await herAppShows("Pink!");
  await open("Versions");
  await button("Paint the page pink").waitFor();
  // The names are matched exactly, so "Go back" below finds the button that confirms and not one
  // more "Go back to this".
  await button("Go back to this").first().click();
  await button("Go back").click();
  // The name is in the database, which .gitignore keeps out of the versions by "*.db". Going back
  // therefore changes the page but leaves her customers.
  await herAppShows("Ida Baker");

  // She reads what her assistant has written down.
  await open("Notes");
  await button("docs/customers.md").click();
  await page.getByRole("heading", { name: "How customers are kept" }).waitFor();

  // Ben helps her from his own computer.
  await open("Versions");
  await button("Connect GitHub").click();
  await button("Sign in with GitHub").click();
  await button("Put it on GitHub").click();
  // Looked for inside the dialog, as the button that opened it has the same name.
  await page.getByRole("dialog").getByRole("button", { name: "Put it on GitHub" }).click();
  await told("main is what the whole team shares");
  // Ben's version is made from the page she went back to: "My customers" becomes "Our customers",
  // a text that can reach her app only through Sync.
  const bens = readFileSync(join(folder, "page.html"), "utf8").replaceAll("My", "Our");
  github.addVersion("ana/Bakery", { "page.html": bens });
  await button("Sync").click();
  await button("A teammate's work").waitFor();
  // The server reads page.html anew for each request, so a reload is enough to show his change and
  // the app needn't be started again.
  await korvel("reload");
  await herAppShows("Our customers");

  // A friend may have a look.
  await open("On the internet");
  await button("Make a temporary link").click();
  // The list stays empty until Korvel has started cloudflared, so ok throws and until asks again.
  // What it gives is that run, through which the test then speaks as the program.
  const link = await until(() => {
    const [started] = links;
    ok(started, "Nobody has asked for a link.");
    return started;
  });
  link.say(PRINTED.address + PRINTED.joinedUp);
  await told("https://warm-crust-early-oven.trycloudflare.com");

  // It goes to Dev, where she has a look, and from there to Live. Her own customers stay at home.
  const postgres = await startPostgres();
  onTestFinished(postgres.stop);
  // Set before she connects Railway, so that the places made there lead to a real database.
  railway.postgres.port = postgres.port;
  // The deployment is looked up at each call, so the same function serves Dev and later Live. Each
  // call installs, migrates and starts the app on a port of its own, with the one Postgres behind
  // it.
  const runWhatWasSent = () =>
    runSentApp(railway.deployments[0]?.folder ?? "", { ...npm, DATABASE_URL: postgres.address() });
  await button("Connect Railway").click();
  await page.getByLabel("Paste it here").fill("7b0e6a52-of-ana");
  await page.keyboard.press("Enter");
  await button("Set up Dev and Live").click();
  await button("Continue — set it up").click();
  await button("Send to Dev").click();
  await page.getByRole("cell", { name: "This computer → Dev" }).waitFor();
  const onDev = await (await fetch(await runWhatWasSent())).text();
  // Ben's heading shows that the code has come along, and the missing name that the rows of her
  // local database have not.
  expect(onDev).toContain("Our customers");
  expect(onDev).not.toContain("Ida Baker");
  await button("Send Dev's version to Live").click();
  await page.getByRole("cell", { name: "Dev → Live" }).waitFor();

  // The first customer signs up by herself.
  const live = await runWhatWasSent();
  // fetch follows the redirect that the app answers with, so when this resolves the row is written
  // and can be looked for.
  await fetch(live, { method: "POST", body: new URLSearchParams({ name: "Cleo Cook" }) });
  await open("Your data");
  await button("Live").click();
  await button("Open Live").click();
  await button("customers").click();
  await page.getByRole("gridcell", { name: "Cleo Cook" }).waitFor();

  // She likes German better. The next day all is as she left it.
  await button("Settings").click();
  await page.getByRole("dialog").getByRole("combobox").selectOption("Deutsch");
  await page.getByRole("dialog", { name: "Einstellungen" }).waitFor();
  // The first Korvel must be gone before the next one starts, as both use the same home.
  firstDay.process.kill();
  await firstDay.ended;
  const nextDay = await openKorvel().window();
  // The German name of the button is itself the check that her choice of language was kept.
  await nextDay.getByRole("button", { name: "App starten" }).click();
  await herAppShows("Ida Baker");
});
