import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { ProviderError } from "../providers/provider-error";
import { type RailwayClient, RailwayGraphQLError } from "./railway-client";

/** Tries the client's key, and tells whose account it belongs to where Railway says so. */
export async function connectRailway(client: RailwayClient): Promise<{ account: string | null }> {
  try {
    await client.projects();
  } catch (cause) {
    if (cause instanceof ProviderError && cause.isRefusedToken) {
      throw hintError(t("main.railway.keyRefused"), cause);
    }
    if (cause instanceof RailwayGraphQLError) {
      throw hintError(t("main.railway.keyRefusedSaid", { said: cause.message }), cause);
    }
    throw cause;
  }
  // A key of a whole workspace belongs to nobody.
  const me = await client.me().catch(() => null);
  return { account: me?.email ?? null };
}
