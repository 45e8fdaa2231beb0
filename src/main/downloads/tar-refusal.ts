export type TarFailure = "not-a-tar" | "unsafe-path" | "unsupported-entry" | "truncated";

/** Why an archive is not unpacked any further. */
export class TarRefusal extends Error {
  override name = "TarRefusal";

  constructor(
    readonly code: TarFailure,
    detail: string,
  ) {
    super(detail);
  }
}
