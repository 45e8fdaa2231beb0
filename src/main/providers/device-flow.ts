import { setTimeout as pause } from "node:timers/promises";
import { z } from "zod";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { HttpClient } from "./http-client";

const SCOPE = "repo read:user";
const GRANT_TYPE = "urn:ietf:params:oauth:grant-type:device_code";
const USUAL_INTERVAL_SECONDS = 5;
const SLOWER_BY_SECONDS = 5;

/** GitHub may name none, or one of nothing at all. */
const intervalSchema = z.number().transform((seconds) => Math.max(1, seconds));

const grantSchema = z
  .object({
    device_code: z.string().min(1),
    user_code: z.string(),
    verification_uri: z.string(),
    interval: intervalSchema.default(USUAL_INTERVAL_SECONDS),
    expires_in: z.number(),
  })
  .transform((grant) => ({
    deviceCode: grant.device_code,
    userCode: grant.user_code,
    verificationUri: grant.verification_uri,
    intervalSeconds: grant.interval,
    expiresInSeconds: grant.expires_in,
  }));
export type Grant = z.infer<typeof grantSchema>;

const refusalSchema = z.object({ error: z.string() });
const approvalSchema = z
  .object({ access_token: z.string(), error: z.string(), interval: intervalSchema })
  .partial();

export type DeviceFlow = { http: HttpClient; host: string; clientId: string };

/** Asks GitHub for a code that the owner approves in a browser. */
export async function startDeviceFlow({ http, host, clientId }: DeviceFlow): Promise<Grant> {
  const grant = await http.json({
    url: `https://${host}/login/device/code`,
    answer: refusalSchema.or(grantSchema),
    method: "POST",
    body: { client_id: clientId, scope: SCOPE },
  });
  if ("error" in grant) throw misconfigured(grant.error);
  return grant;
}

type Poll = DeviceFlow & {
  deviceCode: string;
  intervalSeconds: number;
  maxAttempts: number;
  sleep?: (ms: number) => Promise<unknown>;
};

/** Asks until the owner has approved the code, and gives the token. */
export async function pollForToken({
  http,
  host,
  clientId,
  deviceCode,
  intervalSeconds,
  maxAttempts,
  sleep = pause,
}: Poll): Promise<string> {
  let wait = intervalSeconds;
  for (let attempt = 0; attempt < maxAttempts; attempt++) {
    const { access_token, error, interval } = await http.json({
      url: `https://${host}/login/oauth/access_token`,
      answer: approvalSchema,
      method: "POST",
      body: { client_id: clientId, device_code: deviceCode, grant_type: GRANT_TYPE },
    });
    if (access_token) return access_token;
    switch (error) {
      case "access_denied":
        throw hintError(t("main.github.signInCancelled"));
      case "expired_token":
        throw hintError(t("main.github.codeExpired"));
      case "slow_down":
        wait = interval ?? wait + SLOWER_BY_SECONDS;
        break;
      case "authorization_pending":
      case undefined:
        break;
      default:
        throw misconfigured(error);
    }
    await sleep(wait * 1000);
  }
  throw hintError(t("main.github.signInTimedOut"));
}

function misconfigured(error: string): Error {
  return hintError(t("main.github.signInMisconfigured", { error }));
}
