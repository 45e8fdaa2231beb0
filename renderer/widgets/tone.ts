/** Running or fine; under way or waiting for the owner; failed; idle or absent. */
export type Tone = "good" | "attn" | "error" | "muted";
/** Also at rest, from which a visit wakes it. */
export type DotTone = Tone | "asleep";
