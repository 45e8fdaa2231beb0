import { existsSync, readFileSync, symlinkSync } from "node:fs";
import type { IncomingMessage } from "node:http";
import { join } from "node:path";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { sharedShell, startShell } from "../../../test/desktop";
import { descendantsOf } from "../../../test/processes";
import { programsOnPath } from "../../../test/programs-on-path";
import { INTERNET, pages, startSite } from "../../../test/site";
import { standInWindow } from "../../../test/stand-in-window";
import { temporaryFolder } from "../../../test/temporary-folder";
import { PATIENCE_MS, until } from "../../../test/until";
import { openWebView } from "../../../test/web-view";
import type { ContentGuard, Shell } from "../shell";

/** As long as a site far away may take. */
const SLOW_MS = 500;
/**
 * The script may run before or after the page has loaded, and covers both. The final 1 keeps the
 * load event itself from becoming the result.
 */
const WHEN_LOADED = `new Promise((resolve) => {
  if (document.readyState === "complete") resolve();
  else addEventListener("load", resolve);
}).then(() => 1)`;

// One test changes PATH, and the tests after it must not inherit that.
afterEach(() => void vi.unstubAllEnvs());

/**
 * Tests that kill processes, change the environment or need a data folder of their own start
 * another shell, so they cannot disturb those that share this one.
 */
const shellOfFile = sharedShell({ paneSwitches: [INTERNET] });

function openView(shell: Shell, guard: Partial<ContentGuard> = {}, partition = "persist:owner") {
  const allows = () => true;
  // The guard allows everything unless a test says otherwise. Its own functions are spread last
  // and so replace these.
  const view = shell.webViews.create(standInWindow(() => {}).window, {
    partition,
    guard: {
      allowsNavigation: allows,
      allowsRedirect: allows,
      windowAsked: () => {},
      ...guard,
    },
    cancelWord: () => "Cancel",
  });
  // Registered before the test does anything with the view, so the view is closed even when an
  // expectation fails.
  onTestFinished(view.close);
  // The signal gives up on a script that never settles, so it fails with an error instead of
  // hanging.
  const run = (script: string) => view.run(script, AbortSignal.timeout(PATIENCE_MS));
  return { view, run };
}

/** Keeps what its visitors ask for. */
async function startLoggedSite(bodies: { [path: string]: string }) {
  const answer = pages(bodies);
  const asked: string[] = [];
  const { port, stop } = await startSite((request: IncomingMessage, response) => {
    // Browsers ask for this icon unbidden, which would make the lists unpredictable. An entry has
    // the form "host:port path", and splitting it at the space gives the path second.
    if (request.url !== "/favicon.ico") asked.push(`${request.headers.host} ${request.url}`);
    answer(request, response);
  });
  const at = (path: string, host = "localhost") => `http://${host}:${port}${path}`;
  return { at, asked, stop };
}

test("pages of this computer come from their server each time, whatever it says of them", async () => {
  const answer = pages({ "/": "<link rel=stylesheet href=/style.css>", "/style.css": "" });
  const asked: string[] = [];
  const { port } = await startSite((request, response) => {
    asked.push(`${request.headers.host?.split(":")[0]}${request.url}`);
    // Everything may be kept for an hour. That makes the difference visible between this computer,
    // where it must be ignored, and other hosts, where it holds.
    response.setHeader("cache-control", "max-age=3600");
    answer(request, response);
  });
  const { view, run } = openView(startShell({ paneSwitches: [INTERNET] }));
  for (const host of ["localhost", "localhost", "shop.test", "localhost", "shop.test"]) {
    await view.load(`http://${host}:${port}/`);
    // The stylesheet has to be asked for before the next load begins, or its requests could not be
    // counted reliably.
    await run(WHEN_LOADED);
  }
  const times = (address: string) => asked.filter((other) => other === address).length;
  // Three of the five loads are from localhost, and each fetches both page and stylesheet anew.
  // The two from shop.test share one request for the stylesheet, so keeping files still works
  // there.
  expect([times("localhost/"), times("localhost/style.css")]).toEqual([3, 3]);
  expect(times("shop.test/style.css")).toBe(1);
});

test("a page asks for windows and never gets one", async () => {
  const { at, asked } = await startLoggedSite({
    "/": `<a href=/link target=_blank>link</a>
      <form action=/form target=other><button>send</button></form>`,
  });
  const windowAsked = vi.fn();
  const { view, run } = openView(shellOfFile(), { windowAsked });
  await view.load(at("/"));

  await run(WHEN_LOADED);
  // Each entry is a script, the path it asks for and the kind of window expected. The `&& 1` gives
  // back a number instead of the window object. The form sends no fields, which leaves a bare "?"
  // behind its path.
  const ways = [
    ["document.querySelector('a').click()", "/link", "foreground-tab"],
    ["document.querySelector('button').click()", "/form?", "foreground-tab"],
    ["open('/tab') && 1", "/tab", "foreground-tab"],
    ["open('/small', '', 'width=300') && 1", "/small", "new-window"],
  ] as const;
  for (const [script] of ways) await run(script);
  await until(() => expect(windowAsked).toHaveBeenCalledTimes(ways.length));
  expect(windowAsked.mock.calls).toEqual(ways.map(([, path, how]) => [at(path), how]));
  expect(view.address()).toBe(at("/"));
  // The server has seen nothing but the first page. The wishes were told to `windowAsked` without
  // any of their addresses being loaded.
  expect(asked.map((line) => line.split(" ")[1])).toEqual(["/"]);
});

test("a link opens a window when the owner presses it with a key held, and not when the page does", async () => {
  const windowAsked = vi.fn();
  const { page, port, run, click } = await openWebView("<a id=held href=/held>held</a>", {
    windowAsked,
  });
  // The page's own clicks come first. If they counted like the owner's, `windowAsked` would be
  // called more than twice and with other entries at the front.
  for (const key of ["ctrlKey", "shiftKey"]) {
    await run(`held.dispatchEvent(new MouseEvent("click", { ${key}: true }))`);
  }
  // The held key decides the kind: Control asks for a tab in the background, Shift for a new
  // window.
  for (const key of ["Control", "Shift"]) {
    await page.keyboard.down(key);
    await click("#held");
    await page.keyboard.up(key);
  }
  await until(() => expect(windowAsked).toHaveBeenCalledTimes(2));
  const address = `http://localhost:${port}/held`;
  expect(windowAsked.mock.calls).toEqual([
    [address, "background-tab"],
    [address, "new-window"],
  ]);
});

test("only a page that arrived is a page, and a step in the history", async () => {
  const { at } = await startLoggedSite({ "/one": "", "/two": "" });
  const elsewhere = at("/", "elsewhere.test");
  // The same rule serves for direct visits and for redirects, so the two refused loads below
  // differ only in when the guard steps in.
  const isHere = (address: string) => address !== elsewhere;
  const { view, run } = openView(shellOfFile(), {
    allowsNavigation: isHere,
    allowsRedirect: isHere,
  });
  const told: string[] = [];
  view.onNavigated(() => told.push(view.address()));
  view.onLoadFailed(({ code }) => told.push(`${code} ${view.address()}`));
  const steps = () => [view.addressAt("back"), view.addressAt("forward")];
  const nowhere = "http://localhost:2/";

  await view.load(at("/one"));
  expect(steps()).toEqual([null, null]);
  await expect(view.load(elsewhere)).rejects.toThrow();
  // The server itself is allowed, but it sends the browser on to the forbidden address. The load
  // has to fail at that second step.
  await expect(view.load(at(`/leave?${elsewhere}`))).rejects.toThrow();
  await expect(view.load(nowhere)).rejects.toThrow("ERR_CONNECTION_REFUSED");
  // None of the three failed loads became a step, so back still leads to "/one".
  expect(steps()).toEqual([at("/one"), null]);
  await view.load(at("/two"));
  // A jump within the page loads nothing, yet it is a step of its own. The history is now "/one",
  // "/two", "/two#end", and two steps back end at "/one" with "/two" ahead.
  await view.load(at("/two#end"));
  await view.step("back");
  await view.step("back");
  expect(steps()).toEqual([null, at("/two")]);
  await view.reload();
  // Whoever waits for a page that is left hears of it on the next one.
  await expect(run("location = '/two'; new Promise(() => {})")).rejects.toThrow();
  expect(view.address()).toBe(at("/two"));

  // After the two loads that the guard refused, the view still names "/one". After the refused
  // connection it names the address that could not be reached. The reload is told like an arrival,
  // which is why "/one" comes twice in a row.
  expect(told).toEqual([
    at("/one"),
    `-3 ${at("/one")}`,
    `-3 ${at("/one")}`,
    `-2 ${nowhere}`,
    at("/two"),
    at("/two#end"),
    at("/two"),
    at("/one"),
    at("/one"),
    at("/two"),
  ]);
});

test("of loads that follow at once only the newest arrives", async () => {
  const { at } = await startLoggedSite({ "/one": "", "/two": "" });
  const { view } = openView(shellOfFile());
  // The newest address also occurs among the older loads, once directly before it. Those must
  // still be rejected, so it is the order of the calls that counts and not the address.
  for (const newest of [at("/one"), at("/two"), at("/one")]) {
    const loads = [at("/two"), at("/one"), newest].map(view.load);
    // Two rejections are expected in each round, and `Promise.all` would stop at the first.
    const ends = await Promise.allSettled(loads);
    expect(ends.map(({ status }) => status)).toEqual(["rejected", "rejected", "fulfilled"]);
    expect(view.address()).toBe(newest);
  }
});

test("a page that never came can be asked for again", async () => {
  const answer = pages({ "/": "<title>Here</title>" });
  const asked: string[] = [];
  const { port } = await startSite((request, response) => {
    const { url = "" } = request;
    asked.push(url);
    // The first two requests are left hanging without an answer, and the third is served.
    if (url === "/" && asked.length === 3) answer(request, response);
  });
  const { view } = openView(shellOfFile());
  const address = `http://localhost:${port}/`;
  for (const count of [1, 2]) {
    // A load that a later one replaces is rejected at some point. Nobody waits for it here, so the
    // rejection is swallowed lest it fail the test.
    view.load(address).catch(() => {});
    // The request must have reached the server before the next load replaces it, otherwise the
    // count would not get to three.
    await until(() => expect(asked).toHaveLength(count));
  }
  await view.load(address);
  expect(view.address()).toBe(address);
});

test("a page opens no other program", async () => {
  const opened = join(temporaryFolder(), "opened");
  const note = `echo "$1" >> ${opened}`;
  vi.stubEnv("PATH", programsOnPath({ "xdg-email": note, "xdg-open": note }).PATH);
  const { at } = await startLoggedSite({ "/": "<body>", "/next": "" });
  const allowsNavigation = vi.fn(() => true);
  const { view, run } = openView(startShell(), { allowsNavigation });
  await view.load(at("/"));
  await run(WHEN_LOADED);
  await run("location = 'mailto:anna@shop.test'; 1");
  await run(`document.body.append(
    Object.assign(document.createElement("iframe"), { src: "mailto:otto@shop.test" }))`);
  await view.load(at("/next"));
  // The guard is asked about the mail address that the page itself goes to, but not about the one
  // in the frame. Neither may start a program, even though this guard allows everything.
  expect(allowsNavigation.mock.calls).toEqual([
    [at("/")],
    ["mailto:anna@shop.test"],
    [at("/next")],
  ]);
  expect(existsSync(opened)).toBe(false);
});

test("the guard judges also what a service worker answers for", async () => {
  // `clients.claim()` makes the worker answer for the page that is already open, so no second load
  // is needed. Each answer first waits for "/slow", which takes 500 ms.
  const worker = `onactivate = (event) => event.waitUntil(clients.claim());
    const answer = async () => {
      await fetch("/slow");
      return new Response("from the worker");
    };
    onfetch = (event) => event.respondWith(answer());`;
  const { port } = await startSite(({ url }, response) => {
    const isWorker = url === "/worker.js";
    response.setHeader("content-type", isWorker ? "text/javascript" : "text/html");
    setTimeout(() => response.end(isWorker ? worker : ""), url === "/slow" ? SLOW_MS : 0);
  });
  const at = (path: string) => `http://localhost:${port}${path}`;
  const allowsNavigation = vi.fn((address: string) => address !== at("/closed"));
  const { view, run } = openView(shellOfFile(), { allowsNavigation });
  await view.load(at("/"));
  // The listener is set before the worker is registered, so the change cannot slip by unnoticed.
  await run(`new Promise((resolve) => {
    navigator.serviceWorker.oncontrollerchange = () => resolve();
    navigator.serviceWorker.register("/worker.js");
  })`);

  await view.load(at("/open"));
  await run(WHEN_LOADED);
  // The server answers this address with an empty body, so the text can only come from the worker.
  expect(await run("document.body.innerText")).toBe("from the worker");
  // The worker could answer this address without the page's server being asked, and still the load
  // must fail and leave "/open" in place.
  await expect(view.load(at("/closed"))).rejects.toThrow();
  expect(view.address()).toBe(at("/open"));
  expect(allowsNavigation.mock.calls).toEqual([[at("/")], [at("/open")], [at("/closed")]]);
});

test("what a page prints and asks for is told with the frame that did it", async () => {
  const { at } = await startLoggedSite({
    "/": `<iframe src=/near></iframe>
      <script>
        const frame = document.createElement("iframe");
        frame.src = location.href.replace("localhost", "far.test") + "far";
        document.body.append(frame);
        console.log("%s has %d cakes", "Anna", 2, { fresh: true, kinds: ["plum"] }, [1, null]);
        const work = "console.debug('at work'); fetch('" + location.href + "worker')";
        new Worker(URL.createObjectURL(new Blob([work])));
        fetch("/leave?/near");
        lost();
      </script>`,
    "/near": "<script>console.warn(new Error('near').message)</script>",
    "/far": `<script>console.error("far"); fetch("/nothing")</script>`,
  });
  const { view } = openView(shellOfFile());
  const printed: string[] = [];
  const asked = new Map<string, string[]>();
  const path = (address: string) => address.replace(/^http:..(localhost)?/, "").replace(/:\d+/, "");
  view.onConsoleMessage(({ level, text, frameAddress }) => {
    // An error's text may go on with the places in the code where it arose, and only its first
    // line is compared.
    printed.push(`${path(frameAddress)} ${level}: ${text.split("\n")[0]}`);
  });
  view.onRequest(({ id, method, address, isNavigation, frameAddress }) => {
    // A navigation is listed without an asker. That keeps the frame's own load, "GET /near 200",
    // apart from the fetch that ends at the same address, "/ GET /near 200".
    const asker = isNavigation ? "" : `${path(frameAddress)} `;
    // Entries with the same id are joined into one line. The redirect is expected as two lines,
    // 302 and 200, so each of its steps must have an id of its own.
    asked.set(id, [...(asked.get(id) ?? []), `${asker}${method} ${path(address)}`]);
  });
  view.onRequestEnd(({ id, status }) => asked.get(id)?.push(String(status)));
  await view.load(at("/"));
  await until(() => {
    // Frames and worker run side by side in no fixed order, hence the sorting. What the worker
    // prints and fetches counts as the page's.
    expect(printed.toSorted()).toEqual([
      "/ debug: at work",
      "/ error: Uncaught ReferenceError: lost is not defined",
      "/ log: Anna has 2 cakes {fresh: true, kinds: Array(1)} [1, null]",
      "/near warning: near",
      "far.test/far error: far",
    ]);
    expect([...asked.values()].map((line) => line.join(" ")).toSorted()).toEqual([
      "/ GET /favicon.ico 404",
      "/ GET /leave?/near 302",
      "/ GET /near 200",
      "/ GET /worker 404",
      "GET / 200",
      "GET /near 200",
      "GET far.test/far 200",
      "far.test/far GET far.test/nothing 404",
    ]);
  });
});

test("a page gets no permission, keeps no download, and leaves without a question", async () => {
  const { port } = await startSite(({ url }, response) => {
    response.setHeader("content-type", "text/html");
    if (url === "/cakes.csv") response.setHeader("content-disposition", "attachment");
    // Every page served here objects to being left, which would normally bring up a question.
    response.end("<script>onbeforeunload = (event) => event.preventDefault()</script>");
  });
  const address = `http://localhost:${port}/`;
  const { view, run } = openView(shellOfFile());
  const downloaded = vi.fn();
  view.onDownload(downloaded);
  await view.load(address);

  const names = ["geolocation", "notifications", "camera", "clipboard-read", "midi"];
  const states = `Promise.all(${JSON.stringify(names)}.map(async (name) => {
    return (await navigator.permissions.query({ name })).state;
  }))`;
  // The answer must be "denied" and not "prompt", so the page cannot even bring up a question.
  expect(await run(states)).toEqual(names.map(() => "denied"));

  // An answer that is a download brings no page, so the load is rejected. The address is told to
  // the listener instead.
  await expect(view.load(`${address}cakes.csv`)).rejects.toThrow();
  const csv = [`${address}cakes.csv`];
  await until(() => expect(downloaded.mock.calls).toEqual([csv]));
  // A question about leaving would hold this load up. That it arrives shows that the page's
  // objection was passed over.
  await view.load(`${address}next`);
  expect(view.address()).toBe(`${address}next`);
});

test("a press of the owner's lets a site download once, and no frame of another site", async () => {
  const save = `<script>
    const save = (cake) =>
      Object.assign(document.createElement("a"), { href: "/" + cake, download: "" }).click();
  </script>`;
  const { view, port, run, click } = await openWebView(
    `${save}<button onclick="save('pie'); save('pie')">Save</button><iframe id="other"></iframe>`,
    { others: { "/other": `${save}<script>save("tart")</script>`, "/pie": "", "/tart": "" } },
  );
  const downloaded = vi.fn();
  view.onDownload(downloaded);
  const loadOther = `new Promise((resolve) => {
    other.onload = () => resolve();
    other.src = "http://127.0.0.1:${port}/other";
  })`;
  // Neither the page's own attempt without a press nor the frame's may count, which is why both
  // save "tart": any of them would show up in the final set.
  await run(`save("tart"); ${loadOther}`);
  // Every press saves the pie twice but may add one download, so the count goes to 1 and then to
  // 2. In between the frame loads again, to show that the owner's press in the page does not serve
  // the frame.
  for (const times of [1, 2]) {
    await click("button");
    await until(() => expect(downloaded).toHaveBeenCalledTimes(times));
    if (times === 1) await run(loadOther);
  }
  expect(new Set(downloaded.mock.calls.flat())).toEqual(new Set([`http://localhost:${port}/pie`]));
});

test("a tab out of sight rests, and yet a picture can be taken of it", async () => {
  const { at } = await startLoggedSite({ "/": "" });
  const { view, run } = openView(shellOfFile());
  // The view gets a size but is never made visible. The picture must have this size all the same.
  view.setBounds({ x: 0, y: 0, width: 400, height: 300 });
  await view.load(at("/"));
  await until(async () => expect(await run("document.visibilityState")).toBe("hidden"));
  const picture = Buffer.from(await view.capture(AbortSignal.timeout(PATIENCE_MS)));
  // A PNG picture begins with its name and its size.
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([400, 300]);
  // Taking the picture may wake the page, but it has to go back to rest afterwards.
  await until(async () => expect(await run("document.visibilityState")).toBe("hidden"));
});

test.each([
  { what: "page's process", sign: "--type=renderer" },
  { what: "browser", sign: "--restore-last-session" },
])(
  "when the $what is killed, who waits is told, and the next load starts anew",
  async ({ sign }) => {
    const { at } = await startLoggedSite({ "/": "", "/next": "" });
    const { view, run } = openView(startShell());
    const failed = vi.fn();
    view.onLoadFailed(failed);
    await view.load(at("/"));

    // This script never ends by itself, so its promise can only be settled by the news that the
    // page or the browser is gone.
    const waiting = run("new Promise(() => {})");
    // The command line of a process tells which one it is. Only descendants of the test's own
    // process are looked at, so other browsers on the computer are left alone.
    const isMeant = (pid: number) => readFileSync(`/proc/${pid}/cmdline`, "utf8").includes(sign);
    for (const pid of descendantsOf(process).filter(isMeant)) process.kill(pid, "SIGKILL");
    await expect(waiting).rejects.toThrow(/gone|ended/);
    // One failure is told and no more, whichever process was killed. The view keeps its address
    // and does not claim to be loading.
    await until(() => expect(failed.mock.calls).toEqual([[{ code: -2, isMainFrame: true }]]));
    expect([view.address(), view.isLoading()]).toEqual([at("/"), false]);

    // The browser keeps a process ready for its next page, and that one was killed as well.
    await until(view.reload);
    await view.load(at("/next"));
    // The history outlives the killed process: "/" is still the step before "/next".
    expect(view.addressAt("back")).toBe(at("/"));
  },
);

test("sign-ins last as long as their partition", async () => {
  const { at } = await startLoggedSite({ "/": "" });
  const userData = temporaryFolder();
  // The cookie has no end date, so it would normally go when the browser quits. Stored beside it
  // is a value that normally stays.
  const signIn = "document.cookie = 'until=the end'; localStorage.setItem('name', 'Anna')";
  const signedIn = "[document.cookie, localStorage.getItem('name')]";

  const first = startShell({ userData });
  const visit = async (shell: Shell, partition: string, script: string) => {
    const { view, run } = openView(shell, {}, partition);
    await view.load(at("/"));
    return run(script);
  };
  await visit(first, "persist:owner", signIn);
  await visit(first, "assistant", signIn);
  first.app.quit();
  // The second shell uses the same folder, so the first must have finished with it.
  await first.hasQuit;
  // As a killed browser leaves it on a computer that has another name by now.
  symlinkSync("old-name-1", join(userData, "pane", "SingletonLock"));

  const second = startShell({ userData });
  // A partition with "persist:" in its name keeps even the cookie without an end date. The other
  // one starts empty, although it was signed in to the same site in the same shell.
  expect(await visit(second, "persist:owner", signedIn)).toEqual(["until=the end", "Anna"]);
  expect(await visit(second, "assistant", signedIn)).toEqual(["", null]);
});
