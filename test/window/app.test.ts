/*
 * These tests run the whole window in a browser page against a core made of plain handlers, one
 * per channel. fakeCore builds that core, open draws the window on it, and the test then presses,
 * types or pushes events as a user and a core would. What comes out is checked on the page and in
 * the inputs that asked returns for a channel. later holds an answer back, so a test decides
 * whether it arrives before or after some other step. Handlers can be replaced on the core object
 * after the window is open, and the next question on that channel gets the new one.
 */
import { expect, test } from "vitest";
import type { KorvelProject } from "../../shared/contract/projects";
import { until } from "../until";
import { type FakeCore, nextFrame, noteQuestions, push, windowPage } from "./page";

const open = windowPage("test/window/app.page.tsx");

/**
 * The ids and paths come back in the expected questions below, for example { projectId: "1" } for
 * this project, so a change here has to be made there too.
 */
const bakery = { id: "1", name: "Bakery", localPath: "/home/ana/bakery" };
const choir = { id: "2", name: "Choir", localPath: "/home/ana/choir" };
const shop = { id: "3", name: "Shop", localPath: "/home/ana/shop" };

/** A core that keeps the project list in memory, and the questions that came to it. */
function fakeCore(stored: KorvelProject[], more: FakeCore = {}) {
  // Creating and removing put a new array in this variable instead of changing the old one, so the
  // list that a test passed in stays as it was. The handlers read the variable at each question
  // and therefore see the latest list.
  let projects = stored;
  const report = { updated: [], kept: [], skipped: [], refused: [], pointers: [] };
  // The handlers in more are spread last, so a test replaces an answer by naming the same channel.
  // Channels that it doesn't name keep the answers given here.
  return noteQuestions({
    "language:get": () => ({ choice: "en", language: "en", system: "en", platform: "linux" }),
    "vault:status": () => [{ provider: "github", connected: false }],
    "projects:list": () => projects,
    "projects:create": () => {
      // The input is not looked at: whatever folder was chosen, the new project is the shop with
      // id "3". Adding twice in one test would put that id in the list twice.
      projects = [...projects, shop];
      return shop;
    },
    "projects:remove": ({ id }: { id: string }) => {
      // An id that is not in the list removes nothing and is still answered with ok.
      projects = projects.filter((project) => project.id !== id);
      return { ok: true };
    },
    "projects:reset": () => {
      projects = [];
      return { ok: true };
    },
    "dialog:choose-folder": () => ({ path: shop.localPath }),
    "header-size:get": () => ({ small: false }),
    "scaffold:ensure": () => ({ ...report, added: ["README.md"] }),
    "history:start": () => ({ state: "started" }),
    "share:status": () => ({ state: "no-link" }),
    ...more,
  });
}

/** An answer that the test gives when it is time. */
function later<Answer>() {
  // The empty function is there so that the variable has a value for the type checker. A promise
  // runs its executor at once, so give is already the real resolve when later returns. A second
  // call of give changes nothing, because a promise settles once.
  let give: (answer: Answer) => void = () => {};
  const answer = new Promise<Answer>((resolve) => {
    give = resolve;
  });
  return { answer, give };
}

test("nothing is drawn before the owner's language is known, and another one is spoken at once", async () => {
  // Without a type argument the answer is unknown, so give takes any value, and null where just
  // the moment matters.
  const language = later();
  const { core, asked } = fakeCore([bakery], { "language:get": () => language.answer });
  const page = await open({ core });
  // The language question is still unanswered here, so anything found in the root was drawn too
  // early.
  expect(await page.locator("#root").innerHTML()).toBe("");

  language.give({ choice: "de", language: "de", system: "en", platform: "linux" });
  await page.getByRole("tab", { name: "Übersicht" }).waitFor();
  expect(await page.locator("html").getAttribute("lang")).toBe("de");
  // The list has been read once at this point. The push below must lead to a second reading, which
  // makes two, and that one may come after the new words are drawn, hence the until there.
  expect(asked("projects:list")).toHaveLength(1);

  await push(page, "language:changed", { language: "ja" });
  await page.getByRole("tab", { name: "ホーム" }).waitFor();
  await until(() => expect(asked("projects:list")).toHaveLength(2));
});

test("what another version of Korvel has left in the window's memory keeps nothing from opening", async () => {
  const page = await open(fakeCore([bakery]));
  const heading = page.getByRole("heading", { name: "Bakery" });
  await heading.waitFor();
  // The value is valid JSON and is written after a first good start. The reload is the start that
  // finds it, and the heading must show again all the same.
  await page.evaluate(() => localStorage.setItem("korvel.sessions", '{"sessions":[]}'));
  await page.reload();
  await heading.waitFor();
});

test("a chosen language stays chosen while the core stores it", async () => {
  // This promise never settles, so the window stays in the state between choosing and having
  // stored.
  const { core } = fakeCore([], { "language:set": () => new Promise(() => {}) });
  const page = await open({ core });
  await page.getByRole("button", { name: "Settings" }).click();
  const chooser = page.getByRole("dialog").getByRole("combobox");
  await chooser.selectOption("Deutsch");
  // Waiting for the disabled box comes first because selectOption sets the value in the page by
  // itself. Only after the window has drawn its storing state does the value tell what the window
  // made of the choice.
  await page.getByRole("combobox", { disabled: true }).waitFor();
  expect(await chooser.inputValue()).toBe("de");
});

test("in the colours of the computer's own a switch still shows whether it is on", async () => {
  // The handler for setting gives back whatever it was sent, so the switch really changes from on
  // to off when it is pressed.
  const { core } = fakeCore([], {
    "crash-reports:get": () => ({ on: true, active: false }),
    "crash-reports:set": ({ on }: { on: boolean }) => ({ on, active: false }),
  });
  const page = await open({ core, forcedColors: "active" });
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
  // Asking for a switch that is not disabled keeps the look of a switch that is still storing out
  // of both pictures. Otherwise they could differ for that reason alone.
  const whenOn = await page.getByRole("switch", { checked: true, disabled: false }).screenshot();
  await page.getByRole("switch").click();
  const whenOff = await page.getByRole("switch", { checked: false, disabled: false }).screenshot();
  // The two pictures are compared byte for byte. Equal pictures would mean that on and off cannot
  // be told apart in these colours.
  expect(whenOff.equals(whenOn)).toBe(false);
});

test("an update is taken once, however long Korvel needs to end", async () => {
  // The status goes on saying ready after the installation was asked for. A disabled button can
  // therefore not come from a changed status, it has to come from the press itself.
  const { core } = fakeCore([bakery], {
    "update:status": () => ({ current: "1.4.2", state: { kind: "ready", version: "1.5.0" } }),
    "update:install": () => ({ ok: true }),
  });
  const page = await open({ core });
  // Names match as parts of longer names unless exact is set, so without it "Update" would also
  // find "Update now".
  await page.getByRole("button", { name: "Update", exact: true }).click();
  await page.getByRole("button", { name: "Update", exact: true, disabled: true }).waitFor();
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
  await page.getByRole("button", { name: "Update now" }).click();
  await page.getByRole("button", { name: "Update now", disabled: true }).waitFor();
});

test("whoever wants an update later goes on by keyboard from where they were", async () => {
  const { core } = fakeCore([bakery], {
    "update:status": () => ({ current: "1.4.2", state: { kind: "ready", version: "1.5.0" } }),
  });
  const page = await open({ core });
  // In this test later is the button, and it hides the helper of the same name.
  const later = page.getByRole("button", { name: "Later" });
  await later.waitFor();
  const home = page.getByRole("tab", { name: "Home" });
  // The focus is put on a tab first. The click takes it to a button that then disappears, and
  // without help it would be left on the body of the page, from where Tab starts over.
  await home.focus();
  await later.click();
  await later.waitFor({ state: "detached" });
  expect(await home.evaluate((tab) => tab === document.activeElement)).toBe(true);
});

test("each project is equipped once in a run, and a late answer finds no other project's screen", async () => {
  const first = later();
  // The answer for the bakery is held, while the choir is answered at once with a state that
  // brings no note. A note seen in this test could therefore only come from the bakery's late
  // answer.
  const { core, asked } = fakeCore([bakery, choir], {
    "history:start": ({ projectId }: { projectId: string }) =>
      projectId === bakery.id ? first.answer : { state: "already-keeping" },
  });
  const page = await open({ core });
  const chooser = page.getByRole("combobox");
  const started = page.getByText("Korvel has started keeping a history");
  await page.getByRole("tab", { name: "Versions" }).click();
  await chooser.selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // The answer comes while the choir is on the screen. It must not be drawn there, and it must not
  // be kept for the return to the bakery either.
  first.give({ state: "started" });
  await chooser.selectOption("Bakery");
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  // A frame is let pass before counting. Counting at once could find zero simply because a wrong
  // note had not been drawn yet.
  await nextFrame(page);

  expect(await started.count()).toBe(0);
  // One entry per project, in the order in which they were opened. The return to the bakery must
  // not add a third.
  const each = [{ projectId: "1" }, { projectId: "2" }];
  expect(asked("history:start")).toEqual(each);
  expect(asked("scaffold:ensure")).toEqual(each);
});

test("the note of a started history goes with its project and does not come back", async () => {
  const page = await open({ core: fakeCore([bakery, choir]).core });
  const started = page.getByText("Korvel has started keeping a history");
  await page.getByRole("tab", { name: "Versions" }).click();
  await started.waitFor();
  await page.getByRole("combobox").selectOption("Choir");
  // Here both projects get the answer started, so the choir shows a note of its own. Going back to
  // the bakery then has to take that one away without bringing back the one seen first.
  await started.waitFor();
  await page.getByRole("combobox").selectOption("Bakery");
  await started.waitFor({ state: "detached" });
});

test("an add that ends after its dialog was left still opens the project", async () => {
  const added = later();
  const { core, asked } = fakeCore([bakery]);
  // The handler is picked up before it is replaced. If the new one looked it up on the core when
  // called, it would find itself and never end.
  const create = core["projects:create"];
  core["projects:create"] = async (input) => {
    // The project enters the list after this wait. Until then the window has an add under way and
    // no new project to show.
    await added.answer;
    return create?.(input);
  };
  const page = await open({ core });
  await page.getByRole("button", { name: "Add project" }).click();
  await page.getByRole("button", { name: "Choose folder…" }).click();
  await page.getByRole("button", { name: "Add", exact: true }).click();
  // Escape has to come while the add is still running, so the test waits for the words on the
  // button that show it.
  await page.getByRole("button", { name: "Adding…" }).waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("dialog").waitFor({ state: "detached" });

  added.give(null);
  await page.getByRole("heading", { name: "Shop" }).waitFor();
  // One reading at the start and one after the add make two.
  await until(() => expect(asked("projects:list")).toHaveLength(2));
  expect(await page.getByRole("heading", { level: 1 }).textContent()).toBe("Shop");
  // The shop is equipped like the project that was open from the start, although the dialog that
  // asked for it had gone. The ids are "1" and "3" because the list never held the choir.
  expect(asked("scaffold:ensure")).toEqual([{ projectId: "1" }, { projectId: "3" }]);
});

test("the palette leads to a section and removes projects, and the keyboard goes on in the next screen", async () => {
  const page = await open({ core: fakeCore([bakery, choir]).core });
  // The focus starts on a button outside the section. When main has it afterwards, it was the
  // palette that moved it there.
  await page.getByRole("button", { name: "Hide", exact: true }).focus();
  await page.keyboard.press("Control+K");
  await page.keyboard.type("notes");
  await page.keyboard.press("Enter");
  await page.locator("main:focus").waitFor();

  // The bakery is open first. Its removal leaves the choir, whose heading the second round waits
  // for, and after that round the list is empty.
  for (const name of ["Bakery", "Choir"]) {
    await page.getByRole("heading", { name }).waitFor();
    await page.keyboard.press("Control+K");
    await page.keyboard.type("remove");
    await page.keyboard.press("Enter");
    await page.getByRole("heading", { name: `Remove “${name}” from Korvel?` }).waitFor();
    // The palette stays away while a dialog is open.
    await page.keyboard.press("Control+K");
    // The count would be two if the palette had opened over the question about removing.
    expect(await page.getByRole("dialog").count()).toBe(1);
    await page.getByRole("button", { name: "Remove from Korvel" }).click();
  }
  await page.getByRole("heading", { name: "Where your app lives" }).waitFor();
  // With no project left the same keys open nothing.
  await page.keyboard.press("Control+K");
  expect(await page.getByRole("dialog").count()).toBe(0);

  // No element is named here on purpose: the presses go to wherever the focus was left after the
  // last removal. One Tab and two Enters must be enough to get a folder chosen, which the path in
  // the next line shows.
  for (const key of ["Tab", "Enter", "Enter"]) await page.keyboard.press(key);
  await page.getByText(shop.localPath).waitFor();
  await page.getByRole("button", { name: "Add", exact: true }).press("Enter");
  await page.getByRole("heading", { name: "Shop" }).waitFor();
  await page.locator("main:focus").waitFor();
});

test("unreadable connections can wait, an unreadable project list has to be cleared", async () => {
  const cleared = later();
  // Makes a handler that fails with the given message. The page is expected to show that message,
  // so the texts below have to agree with the ones given here.
  const unreadable = (message: string) => () => {
    throw new Error(message);
  };
  const { core } = fakeCore([], {
    "vault:status": unreadable("Vault at /v could not be read: decryption or parsing failed"),
  });
  // The working handler is kept aside, because the channel fails from the next line on and needs
  // it again after the clearing.
  const list = core["projects:list"];
  core["projects:list"] = unreadable("Project store at /p could not be read: invalid JSON");
  // Clearing swaps the failing handler for one that waits. The reset is thus answered at once
  // while the reading after it hangs until cleared is given, and the time between the two can be
  // looked at.
  core["projects:reset"] = async () => {
    core["projects:list"] = async (input) => {
      await cleared.answer;
      return list?.(input);
    };
    return { ok: true };
  };
  const page = await open({ core });

  await page.getByText("Vault at /v could not be read").waitFor();
  await page.getByRole("button", { name: "Carry on without them for now" }).click();
  const reason = page.getByText("Project store at /p could not be read: invalid JSON");
  await reason.waitFor();
  // Escape must not put the panel away. If it did, the button in the next step would not be found.
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Clear project list" }).click();
  // Until the list has been read again the panel stays as it is.
  await page.getByRole("button", { name: "Clearing…" }).waitFor();
  expect(await reason.isVisible()).toBe(true);
  cleared.give(null);
  await page.getByRole("heading", { name: "Where your app lives" }).waitFor();
  expect(await page.getByRole("dialog").count()).toBe(0);
  // The panel had the focus and is gone, so the focus has to land in the screen that follows.
  await page.locator("main:focus").waitFor();
});

test("where the keyring stays closed, that is what is told to be missing", async () => {
  // Without askAgain the answer is connected false and locked true, and with it connected true and
  // locked false. The first is what Settings has to tell apart from a provider that was never
  // connected.
  const { core } = fakeCore([bakery], {
    "vault:status": ({ askAgain }: { askAgain?: boolean }) => [
      { provider: "github", connected: askAgain === true, locked: !askAgain },
    ],
  });
  const page = await open({ core });
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Connections" }).click();
  await page.getByText("the keychain that protects them did not open").waitFor();
  expect(await page.getByText("Not connected").count()).toBe(0);
});

test("a list that became unreadable since is cleared in Settings", async () => {
  const { core } = fakeCore([bakery]);
  const page = await open({ core });
  // The first reading has to be over before the handler is replaced, otherwise the window would
  // start with the failure, which is a different case.
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  const list = core["projects:list"];
  core["projects:list"] = () => {
    throw new Error("Project store at /p could not be read: invalid JSON");
  };
  const reset = core["projects:reset"];
  // The working handler goes back in place before the reset runs. The window reads the list again
  // afterwards and gets the emptied one, which leads to the first screen.
  core["projects:reset"] = (input) => {
    if (list) core["projects:list"] = list;
    return reset?.(input);
  };
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByText("Project store at /p could not be read: invalid JSON").waitFor();
  await page.getByRole("button", { name: "Clear project list" }).click();
  await page.getByRole("heading", { name: "Where your app lives" }).waitFor();
});

test("a list that cannot be read again for a moment leaves the project open", async () => {
  const { core } = fakeCore([bakery]);
  const page = await open({ core });
  await page.getByRole("heading", { name: "Bakery" }).waitFor();
  const failed = later();
  core["projects:list"] = () => {
    // Given before the throw, this tells the test that the window has asked again. Without it the
    // checks below could run before the failure and prove nothing. Being called twice does no
    // harm, since both channels share this handler.
    failed.give(null);
    throw new Error("busy");
  };
  core["vault:status"] = core["projects:list"];
  await push(page, "language:changed", { language: "de" });
  await failed.answer;
  // The German name shows that the change of language went through although both readings failed.
  await page.getByRole("tab", { name: "Übersicht" }).waitFor();
  expect(await page.getByRole("heading", { name: "Bakery" }).isVisible()).toBe(true);
  expect(await page.getByRole("dialog").count()).toBe(0);
});

test("the mark of a live link belongs to the open project", async () => {
  // Two answers are held, one for each project, so the order of answers, events and changes of
  // project is in the hands of the test.
  const [ofBakery, ofChoir] = [later(), later()];
  const { core } = fakeCore([bakery, choir], {
    "share:status": ({ projectId }: { projectId: string }) =>
      (projectId === bakery.id ? ofBakery : ofChoir).answer,
  });
  const page = await open({ core });
  const mark = page.getByRole("tablist").getByRole("status");
  const live = { state: "live", address: "https://a.example" };
  await page.getByRole("combobox").selectOption("Choir");
  await page.getByRole("heading", { name: "Choir" }).waitFor();
  // The bakery is told to be live twice, by its late answer and by an event, while the choir is
  // open. Neither may put the mark on the choir.
  ofBakery.give(live);
  await push(page, "share:progress", { projectId: bakery.id, state: live });
  await nextFrame(page);
  expect(await mark.count()).toBe(0);

  await push(page, "share:progress", { projectId: choir.id, state: live });
  await mark.waitFor();
  // This answer is older than the event.
  ofChoir.give({ state: "no-link" });
  await nextFrame(page);
  expect(await mark.count()).toBe(1);
  // What was learned of the bakery while it was not open counts now that it is.
  await page.getByRole("combobox").selectOption("Bakery");
  await mark.waitFor();
  await push(page, "share:progress", { projectId: bakery.id, state: { state: "no-link" } });
  await mark.waitFor({ state: "detached" });
});

test("a pressed note link opens the notes, or tells why it does not", async () => {
  // One link leads to a note. Any other gives null, which means looked for and not found, except
  // "broken", which throws and means that nobody could look. The window has a different sentence
  // for each.
  const found = { "korvel-note:plan.md": "plan.md" } as Record<string, string>;
  const { core, asked } = fakeCore([bakery], {
    "docs:resolve": ({ linkText }: { linkText: string }) => {
      if (linkText === "broken") throw new Error("no");
      return { relativePath: found[linkText] ?? null };
    },
  });
  const page = await open({ core });
  const section = () => page.getByRole("tab", { selected: true }).textContent();
  // The function runs inside the page, so globalThis is the page's own and holds what app.page.tsx
  // put there. The link in the next helper is passed as an argument because such a function cannot
  // see variables of the test.
  const trouble = () => page.evaluate(() => globalThis.noteTrouble());
  const press = (link: string) => page.evaluate((text) => globalThis.pressNoteLink(text), link);
  // A link is looked up in the folder of the open project, so a project has to be open before the
  // first press.
  await page.getByRole("heading", { name: "Bakery" }).waitFor();

  await press("korvel-note:gone.md");
  await until(async () =>
    expect(await trouble()).toContain("could not find that note in your folder"),
  );
  await press("broken");
  await until(async () =>
    expect(await trouble()).toContain("could not check whether that note is still there"),
  );
  expect(await section()).toBe("Home");
  await press("korvel-note:plan.md");
  await until(async () => expect(await section()).toBe("Notes"));
  // The trouble of the link before must be gone once a link has worked.
  expect(await trouble()).toBeUndefined();
  expect(asked("docs:resolve").at(-1)).toEqual({
    path: bakery.localPath,
    linkText: "korvel-note:plan.md",
  });
});

test("the top folds and unfolds at the same key, also when its size cannot be stored", async () => {
  // fakeCore answers the question for the size but has no handler that would store one.
  const page = await open({ core: fakeCore([bakery]).core });
  const fold = page.getByRole("button", { name: "Fold the top of the window into one line" });
  await fold.press("Enter");
  await page.getByRole("button", { name: "Show everything at the top" }).waitFor();
  // This press goes to whatever has the focus. It unfolds the top only if the focus stayed on the
  // button whose name has just changed.
  await page.keyboard.press("Enter");
  await fold.waitFor();
  expect(await page.getByRole("heading", { name: "Bakery" }).isVisible()).toBe(true);
});

test("a top that was left folded is known before a project shows", async () => {
  const size = later();
  // The list waits until the size has been asked for. A window that asked for the size only after
  // it had the list would get neither, and the test would end in a timeout.
  const { core } = fakeCore([bakery], {
    "header-size:get": () => {
      size.give(null);
      return { small: true };
    },
    "projects:list": () => size.answer.then(() => [bakery]),
  });
  const page = await open({ core });
  await page.getByRole("tab", { name: "Home" }).waitFor();
  expect(await page.getByRole("heading", { name: "Bakery" }).count()).toBe(0);
});

test("the palette takes the place of an open menu", async () => {
  const { core } = fakeCore([bakery], { "header-size:get": () => ({ small: true }) });
  const page = await open({ core });
  const more = page.getByRole("button", { name: /^More/ });
  await more.press("Enter");
  // The focus on an entry shows that the menu is really open before the palette is called.
  await page.locator("[role=menuitem]:focus").waitFor();
  await page.keyboard.press("Control+K");
  await page.getByRole("dialog").waitFor();
  expect(await page.getByRole("menu").count()).toBe(0);
  await page.keyboard.press("Escape");
  // The menu that was open is gone by now, so the focus goes back to the button that opened it.
  // The and joins both conditions on one element.
  await more.and(page.locator(":focus")).waitFor();
});

test("a name that is cut short is told whole to the pointer", async () => {
  const name = "Bakery at the corner of the old town, with its opening hours and allergens";
  const page = await open({ core: fakeCore([{ ...bakery, name }, choir]).core });
  const chooser = page.getByRole("combobox");
  await chooser.hover();
  expect(await chooser.getAttribute("title")).toBe(name);
  await chooser.selectOption("Choir");
  // The pointer is taken elsewhere first, so that the next hover enters the chooser anew and its
  // name is measured again.
  await page.getByRole("heading", { name: "Choir" }).hover();
  await chooser.hover();
  expect(await chooser.getAttribute("title")).toBeNull();
});

test("each project keeps the width that its side panel was given", async () => {
  const page = await open({ core: fakeCore([bakery, choir]).core });
  const separator = page.getByRole("separator");
  // The width is read from what the separator tells assistive technology, in pixels as a number.
  const width = () => separator.getAttribute("aria-valuenow").then(Number);
  const stored = () => page.evaluate(() => localStorage.getItem("korvel.panel-width.1"));
  const box = await separator.boundingBox();
  // One pixel inside the separator, so that the press lands on it. A missing box would count as 0.
  const x = (box?.x ?? 0) + 1;
  expect(await width()).toBe(400);

  // Back where it began, nothing has changed.
  await page.mouse.move(x, 500);
  await page.mouse.down();
  // Moving left makes the panel wider: 400 and 50 are 450. The mouse is still down, so this is not
  // stored yet.
  await page.mouse.move(x - 50, 500);
  expect(await width()).toBe(450);
  await page.mouse.move(x, 500);
  await page.mouse.up();
  expect(await stored()).toBeNull();

  await page.mouse.down();
  // The pointer ends far above where it was pressed. The drag goes on regardless and counts just
  // the way sideways: 400 and 100 are 500.
  await page.mouse.move(x - 100, 20);
  await page.mouse.up();
  expect(await stored()).toBe("500");
  // One press of the arrow adds 32, so 500 becomes 532, and it is stored at once.
  await separator.press("ArrowLeft");
  expect([await width(), await stored()]).toEqual([532, "532"]);

  // A narrow window shows less of it and remembers it all the same.
  await page.setViewportSize({ width: 840, height: 600 });
  await until(async () => expect(await width()).toBe(360));
  // At 360 the panel is as wide as this window lets it be. The press cannot widen it and must not
  // write 360 over the stored 532 either.
  await separator.press("ArrowLeft");
  expect(await stored()).toBe("532");
  await page.setViewportSize({ width: 1440, height: 900 });
  await until(async () => expect(await width()).toBe(532));

  await page.getByRole("combobox").selectOption("Choir");
  await until(async () => expect(await width()).toBe(400));
  await page.getByRole("combobox").selectOption("Bakery");
  await until(async () => expect(await width()).toBe(532));
  await separator.dblclick();
  // A double click goes back to 400 and stores that as a value instead of removing the entry.
  expect([await width(), await stored()]).toEqual([400, "400"]);

  // It is drawn as wide as it is told to be, also at its widest.
  const widest = Number(await separator.getAttribute("aria-valuemax"));
  // One press for each 32 between 400 and the widest, rounded up. With a widest of 500 that would
  // be four presses, aiming at 528 and stopping at 500.
  for (let at = 400; at < widest; at += 32) await separator.press("ArrowLeft");
  expect(await width()).toBe(widest);
  expect((await page.getByRole("complementary").boundingBox())?.width).toBe(widest);
});
