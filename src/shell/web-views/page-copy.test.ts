import { expect, test } from "vitest";
import { until } from "../../../test/until";
import { openWebView } from "../../../test/web-view";

const COPYING = `<button>Copy</button><script>
  copy = () => navigator.clipboard.writeText("Cake").then(() => "copied", ({ name }) => name);
  document.querySelector("button").onclick = async () => { outcome = await copy(); };
  addEventListener("copy", (event) => event.clipboardData.setData("text/plain", "the page's"));
  read = () => navigator.clipboard.readText().catch(({ name }) => name);
</script>`;

test("an app's own button copies for the owner after a press, and none reads", async () => {
  const { page, run, becomes, click, pressAll } = await openWebView(COPYING, {
    partition: "persist:test",
    window: '<input id="field">',
  });
  await click("button");
  await becomes("outcome", "copied");
  expect(await run("read()")).toBe("NotAllowedError");
  await until(async () => {
    await page.click("#field");
    await pressAll("Control+a", "Control+v");
    expect(await page.inputValue("#field")).toBe("Cake");
  });
});

test("the assistant's pages copy nothing", async () => {
  const { becomes, click } = await openWebView(COPYING);
  await click("button");
  await becomes("outcome", "NotAllowedError");
});
