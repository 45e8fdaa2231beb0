import { PassThrough } from "node:stream";
import { expect, onTestFinished, test, vi } from "vitest";
import { until } from "../../test/until";
import { createPipeClient } from "./pipe-client";

test("what a listener throws, at once or later, is logged and holds up nothing", async () => {
  const logged = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => logged.mockRestore());
  const input = new PassThrough();
  const { browser } = createPipeClient({ input, output: new PassThrough() });

  const heard = vi.fn();
  browser.on("Target.targetCrashed", () => new URL(""));
  browser.on("Target.targetCrashed", async () => new URL(""));
  browser.on("Target.targetCrashed", heard);
  const answer = browser.ask("Browser.getVersion");
  input.write('{"method":"Target.targetCrashed","params":{}}\0{"id":1,"result":"the answer"}\0');

  expect(await answer).toBe("the answer");
  expect(heard).toHaveBeenCalledTimes(1);
  await until(() => expect(logged).toHaveBeenCalledTimes(2));
});
