import { expect, test } from "vitest";
import { startGithub } from "../../../test/github/github";
import { pollForToken, startDeviceFlow } from "./device-flow";
import { createHttpClient } from "./http-client";

const pending = { error: "authorization_pending" };
const granted = { access_token: "gho_new" };

async function approve(approvals: object[], intervalSeconds = 5) {
  const github = await startGithub({ approvals });
  const flow = {
    http: createHttpClient("github", { fetchImpl: fetch }),
    host: github.host,
    clientId: "korvel",
  };
  const waits: number[] = [];
  const token = pollForToken({
    ...flow,
    deviceCode: "device",
    intervalSeconds,
    maxAttempts: 4,
    sleep: async (ms) => void waits.push(ms / 1000),
  });
  return { github, flow, waits, token };
}

test.each([
  { approvals: [granted], waited: [] },
  { approvals: [pending, {}, granted], waited: [5, 5] },
  { approvals: [{ error: "slow_down", interval: 10 }, pending, granted], waited: [10, 10] },
  { approvals: [{ error: "slow_down" }, { error: "slow_down" }, granted], waited: [10, 15] },
  { approvals: [{ error: "slow_down", interval: 0 }, granted], waited: [1] },
])("$approvals: waits $waited", async ({ approvals, waited }) => {
  const { token, waits, github } = await approve(approvals);
  await expect(token).resolves.toBe("gho_new");
  expect(waits).toEqual(waited);
  expect(github.calls[0]?.body).toEqual({
    client_id: "korvel",
    device_code: "device",
    grant_type: "urn:ietf:params:oauth:grant-type:device_code",
  });
});

test.each([
  { said: "access_denied", sentence: "GitHub sign-in was cancelled. Nothing was connected." },
  {
    said: "expired_token",
    sentence: "The GitHub code expired before it was approved. Start again to get a new one.",
  },
  { said: "incorrect_client_credentials", sentence: "(incorrect_client_credentials)" },
  {
    said: "authorization_pending",
    sentence: "GitHub sign-in timed out waiting for approval. Start again to get a new code.",
  },
])("$said ends with its sentence", async ({ said, sentence }) => {
  const { token } = await approve([pending, { error: said }]);
  await expect(token).rejects.toThrow(sentence);
});

test.each([
  { interval: 0, intervalSeconds: 1 },
  { interval: undefined, intervalSeconds: 5 },
  { interval: 7, intervalSeconds: 7 },
])("an interval of $interval waits $intervalSeconds", async ({ interval, intervalSeconds }) => {
  const { flow, github } = await approve([granted]);
  github.state.code.interval = interval;
  await expect(startDeviceFlow(flow)).resolves.toMatchObject({ intervalSeconds });
  expect(github.calls.at(-1)?.body).toEqual({ client_id: "korvel", scope: "repo read:user" });
});

test("a Korvel that GitHub does not know says so", async () => {
  const { flow, github } = await approve([granted]);
  Object.assign(github.state.code, { error: "device_flow_disabled" });
  await expect(startDeviceFlow(flow)).rejects.toThrow("(device_flow_disabled)");
});
