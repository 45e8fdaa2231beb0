/*
 * Wraps a function that asks Railway, so that a refusal in Railway's own words reaches the owner
 * with a hint beside them.
 */
import { PROVIDER_LABEL } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { RailwayGraphQLError } from "./railway-client";

/** What Railway itself says is no sentence for the owner. */
export function explaining<Asked, Answer>(work: (asked: Asked) => Promise<Answer>) {
  return async (asked: Asked): Promise<Answer> => {
    try {
      // Without `await` a rejected promise would leave the `try` block and pass the `catch` by.
      return await work(asked);
    } catch (cause) {
      // Other failures, such as a lost network, go on unchanged.
      if (!(cause instanceof RailwayGraphQLError)) throw cause;
      const label = PROVIDER_LABEL.railway;
      const hint = t("main.provider.hint.other", { label });
      const said = cause.message;
      throw hintError(t("main.provider.hintWithTheirWords", { hint, label, said }), cause);
    }
  };
}
