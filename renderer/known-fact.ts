/** A fact that the core tells: "unknown" when it could not be found out, undefined until it is told. */
export type Known<Fact> = Fact | "unknown" | undefined;
