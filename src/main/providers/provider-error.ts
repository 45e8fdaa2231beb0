import type { ProviderId } from "../../../shared/contract/accounts";

/** Why a provider did not do what it was asked. The message is for the log, the hint for the owner. */
export class ProviderError extends Error {
  override name = "ProviderError";
  readonly provider: ProviderId;
  /** Null when no answer arrived. */
  readonly status: number | null;
  readonly #hint: () => string;

  constructor(
    message: string,
    why: { provider: ProviderId; status: number | null; hint: () => string; cause?: unknown },
  ) {
    super(message, { cause: why.cause });
    this.provider = why.provider;
    this.status = why.status;
    this.#hint = why.hint;
  }

  /** What the owner reads, in the language that they have by then. */
  get hint(): string {
    return this.#hint();
  }

  /** Whether the provider does not take the token that it was given. */
  get isRefusedToken(): boolean {
    return this.status === 401 || this.status === 403;
  }
}
