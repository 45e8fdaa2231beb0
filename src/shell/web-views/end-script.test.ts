import { test } from "vitest";
import { openWebView } from "../../../test/web-view";

test.each([
  { page: "whose script never rests", script: "for (;;);" },
  { page: "that asks one question after the other", script: "for (i = 0; i < 9; i++) alert(i)" },
  { page: "that never ends to ask", script: "for (;;) alert()" },
])("a page $page can be left", async ({ script }) => {
  const { view, run, becomes } = await openWebView("<script>isNew = true</script>");
  await run("isNew = false");
  run(script).catch(() => {});
  await view.reload();
  await becomes("isNew", true);
});
