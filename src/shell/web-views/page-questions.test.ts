/*
 * A web page asks with `alert`, `confirm` or `prompt`, and its script stands still until the
 * answer comes. The tests answer in the window around it, where the question is an `alertdialog`,
 * and read in the page what the call returned.
 */
import { expect, test } from "vitest";
import { openWebView } from "../../../test/web-view";

/**
 * `said` starts as null, which differs from all answers awaited after a click.
 */
const PAGE = `<button id=remove onclick="said = confirm('Remove the cake?')">Remove</button>
  <button id=name onclick="said = prompt('Its name?', 'Pie')">Name</button>
  <script>said = null</script>`;

test("a page waits for the owner's answer, and the rest of the window does not", async () => {
  const { page, becomes, click, pressAll } = await openWebView(PAGE, { window: "<textarea>" });
  const question = page.getByRole("alertdialog");
  // Until then it covers what is clicked next.
  const isGone = () => question.waitFor({ state: "detached" });

  await click("#remove");
  await question.getByText("Remove the cake?").waitFor();
  await page.locator("body > textarea").fill("still here");
  await question.getByText("OK").click();
  await becomes("said", true);
  await isGone();

  await click("#remove");
  await question.waitFor();
  await pressAll("Escape");
  await becomes("said", false);
  await isGone();
  await click("#name");
  await question.waitFor();
  // The question begins with "Pie". That the page gets "Tart" and not "PieTart" shows that the
  // text stands selected.
  await page.keyboard.type("Tart");
  await pressAll("Enter");
  await becomes("said", "Tart");
  await isGone();
});

test.each([
  `<iframe src="javascript:top.said = confirm('Really?')">`,
  `<iframe srcdoc="<script>top.said = confirm('Really?')</script>">`,
])("%s asks in the name of the page around it", async (frame) => {
  const { page, port, run, becomes } = await openWebView("");
  // This is not awaited, since the frame's question can hold up the page until it is answered
  // below. Neither frame's address has a host, so `hostOf` gives nothing for it and the page's own
  // address is used.
  run(`document.body.innerHTML = ${JSON.stringify(frame)}`);
  const question = page.getByRole("alertdialog");
  await question.getByText(`localhost:${port}`).waitFor();
  await question.getByText("OK").click();
  await becomes("said", true);
});

test("a question waits also when the time is up for a script that has ended", async () => {
  const { view, page, becomes, click } = await openWebView(PAGE);
  const limit = new AbortController();
  await view.run("1", limit.signal);
  await click("#remove");
  const question = page.getByRole("alertdialog");
  await question.waitFor();
  // The script "1" ended long before, so its limit must no longer touch the question that is open
  // now.
  limit.abort();
  await question.getByText("OK").click();
  await becomes("said", true);
});

test("a question outlives a reload of the window", async () => {
  const { view, page, becomes, click } = await openWebView(PAGE);
  await click("#remove");
  const question = page.getByRole("alertdialog");
  await question.waitFor();
  // The reload clears the window but not the web page, which still waits in `confirm`. The open
  // question is kept outside the window and can be asked again.
  await page.reload();
  view.setBounds({ x: 0, y: 0, width: 500, height: 400 });
  await question.getByText("OK").click();
  await becomes("said", true);
});

test("what a hidden page asks is declined at once", async () => {
  const { view, run } = await openWebView(PAGE);
  view.setVisible(false);
  // Each call has to return before the next one runs, so one unanswered question would hold up
  // all. `alert` returns undefined, which arrives here as null.
  expect(await run("[alert('Done'), confirm('Really?'), prompt('Why?')]")).toEqual([
    null,
    false,
    null,
  ]);
});
